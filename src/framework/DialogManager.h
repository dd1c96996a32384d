// The open dialogs of one screen.
#pragma once

#include <functional>
#include <vector>

namespace zelvane {

class Dialog;
class Scene;

/// Stacks dialogs over a screen in the order of their opening, those from outside above all others. A dialog
/// stays on the stack until it has slid out and reported its result; until then no other one with its tag can
/// be opened.
class DialogManager {
public:
    using Listener = std::function<void(int dialogTag)>;

    explicit DialogManager(Scene* scene) : scene(scene) {}
    DialogManager(const DialogManager&) = delete;
    DialogManager& operator=(const DialogManager&) = delete;

    // Opening and closing
    /// Does nothing when a dialog with the same tag is still there, or for null.
    void showDialog(Dialog* dialog, std::function<void()> shown = nullptr);
    /// Does nothing when there is no such dialog or when it is on its way out.
    void hideDialog(int tag);
    /// Hides the uppermost dialog; false when there is none.
    bool hideLastDialog();
    /// Those from outside stay.
    void hideAllDialogs(const std::vector<int>& tagsToKeep = {});

    // What is open; dialogs that are sliding out still count.
    Dialog* getByTag(int tag) const;
    bool isDialogVisible(int tag) const { return getByTag(tag) != nullptr; }
    /// From the lowest to the uppermost.
    const std::vector<Dialog*>& getDialogs() const { return dialogs; }
    int getDialogsCount() const { return static_cast<int>(dialogs.size()); }
    /// Such a dialog lies above all others.
    bool hasDialogFromOutside() const;
    /// The uppermost one, or null.
    Dialog* getLastDialog() const { return dialogs.empty() ? nullptr : dialogs.back(); }

    // Told of every dialog that is shown or starts to close
    void setOnShowDialogListener(Listener listener) { onShowDialog = std::move(listener); }
    void setOnCloseDialogListener(Listener listener) { onCloseDialog = std::move(listener); }

private:
    void remove(Dialog* dialog);
    void recountZIndexes();

    Scene* scene;
    /// From the lowest to the uppermost. The screen holds them as its children.
    std::vector<Dialog*> dialogs;
    Listener onShowDialog;
    Listener onCloseDialog;
};

} // namespace zelvane
