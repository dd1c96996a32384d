# What ctest runs of a build, and ./test with it.
cmake_host_system_information(RESULT cores QUERY NUMBER_OF_LOGICAL_CORES)

add_test(NAME assets COMMAND node assets/build.mjs WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
set_tests_properties(assets PROPERTIES FIXTURES_SETUP assets)

# Everything runs without a display and without a sound card, and in English unless ENVIRONMENT says otherwise.
function(add_check name)
  cmake_parse_arguments(PARSE_ARGV 1 check "" "CORES" "RUN;ENVIRONMENT")
  add_test(NAME ${name} COMMAND ${check_RUN})
  set(environment SDL_VIDEODRIVER=dummy SDL_AUDIODRIVER=dummy LC_ALL=en_US.UTF-8 ${check_ENVIRONMENT})
  # Given a display, SDL starts D-Bus, which leaks a block that the sanitizers would report.
  set_tests_properties(${name} PROPERTIES ENVIRONMENT "${environment}" ENVIRONMENT_MODIFICATION DISPLAY=unset:
                                          FIXTURES_REQUIRED assets)
  if(check_CORES)
    set_tests_properties(${name} PROPERTIES PROCESSORS ${check_CORES})
  endif()
endfunction()

# Shares the tests of a program among all cores. Further arguments are its environment.
function(add_shared_check name program)
  math(EXPR last "${cores} - 1")
  foreach(share RANGE ${last})
    add_check(${name}.${share} RUN ${program} --gtest_brief=1
              ENVIRONMENT GTEST_TOTAL_SHARDS=${cores} GTEST_SHARD_INDEX=${share} ${ARGN})
  endforeach()
endfunction()

add_check(unit_tests RUN unit_tests --gtest_brief=1)
add_shared_check(screen_tests screen_tests)
if(JNI_FOUND)
  add_check(java_tests RUN java_tests --gtest_brief=1)
endif()

if(SANITIZE)
  add_check(soak RUN soak --matches 20)
  add_check(touch_play RUN touch_play --matches 8 --missions 8 --online 2 CORES ${cores})
else()
  add_test(NAME set_up COMMAND ${CMAKE_CURRENT_SOURCE_DIR}/scripts/set-up-test)
  add_check(soak RUN soak --matches 200)
  add_check(touch_play RUN touch_play --matches 200 --missions 160 --online 16 CORES ${cores})

  set(polish LC_ALL=pl_PL.UTF-8)
  add_shared_check(card_sheets_english card_sheets)
  add_shared_check(card_sheets_polish card_sheets ${polish})
  add_shared_check(screen_sheets_english screen_sheets DISPLAY_SIZE=1280x720)
  add_shared_check(screen_sheets_polish screen_sheets DISPLAY_SIZE=1200x800 ${polish})
  add_shared_check(screen_sheets_english_large screen_sheets DISPLAY_SIZE=1280x720 LARGE_PICTURES=1)
  add_shared_check(screen_sheets_polish_large screen_sheets DISPLAY_SIZE=2340x1080 LARGE_PICTURES=1 ${polish})
endif()
