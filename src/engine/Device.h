// What the program knows about the device it runs on.
#pragma once

namespace engine {

enum class Language { English = 0, Other = 1, Polish = 14 };

/// The language of the user's environment; English when it names none.
Language getDeviceLanguage();

} // namespace engine
