# Programs that run while the app is built, and the files they make, all under build/assets.
set(ASSETS ${CMAKE_BINARY_DIR}/assets)

# --- Texts -----------------------------------------------------------------------------------------------------------
find_file(TEXT_FONT NotoSansCJK-Regular.ttc PATHS /usr/share/fonts PATH_SUFFIXES opentype/noto noto-cjk REQUIRED)

set(TEXT_FILES ${ASSETS}/xml/Language_kor.xml ${ASSETS}/xml/Language_chn.xml
               ${ASSETS}/xml/Language_jpn.xml ${ASSETS}/xml/Language_eng.xml)
add_custom_command(OUTPUT ${TEXT_FILES}
  COMMAND make_texts ${TEXT_TABLE} ${TEXT_FONT} ${ASSETS}/xml
  DEPENDS make_texts ${TEXT_TABLE} COMMENT "Writing the texts of four languages" VERBATIM)

add_custom_target(texts ALL DEPENDS ${TEXT_FILES})
add_dependencies(kestrune texts)

# --- Pictures --------------------------------------------------------------------------------------------------------
pkg_check_modules(DRAWING REQUIRED IMPORTED_TARGET librsvg-2.0 cairo libwebp libjpeg)
file(GLOB PICTURE_SOURCES CONFIGURE_DEPENDS ${CMAKE_CURRENT_SOURCE_DIR}/pictures/*.cpp)
add_executable(make_pictures ${PICTURE_SOURCES})
target_link_libraries(make_pictures PRIVATE PkgConfig::DRAWING Threads::Threads kestrune_warnings)

set(PICTURE_TABLES ${CMAKE_SOURCE_DIR}/Assets/pictures.tsv ${CMAKE_SOURCE_DIR}/Assets/palette.tsv)
set(PICTURES_DRAWN ${ASSETS}/.pictures)    # the program's list of what it has drawn
set(PICTURES_CHECKED ${CMAKE_CURRENT_BINARY_DIR}/pictures_checked)
add_custom_command(OUTPUT ${PICTURES_DRAWN}
  COMMAND make_pictures ${CMAKE_SOURCE_DIR}/Assets draw ${ASSETS}
  DEPENDS make_pictures ${PICTURE_TABLES} COMMENT "Drawing the pictures" VERBATIM)
file(GLOB_RECURSE PICTURE_USERS CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/Classes/*.cpp ${CMAKE_SOURCE_DIR}/Classes/*.h)
add_custom_command(OUTPUT ${PICTURES_CHECKED}
  COMMAND make_pictures ${CMAKE_SOURCE_DIR}/Assets check ${CMAKE_SOURCE_DIR}/Classes
  COMMAND ${CMAKE_COMMAND} -E touch ${PICTURES_CHECKED}
  DEPENDS make_pictures ${PICTURE_TABLES} ${PICTURE_USERS} COMMENT "Looking for pictures that the table lacks" VERBATIM)
add_custom_target(pictures ALL DEPENDS ${PICTURES_DRAWN} ${PICTURES_CHECKED})
add_dependencies(kestrune pictures)
add_test(NAME contrast COMMAND make_pictures ${CMAKE_SOURCE_DIR}/Assets contrast)

# --- Sounds ----------------------------------------------------------------------------------------------------------
find_program(SPEECH espeak-ng REQUIRED)
find_program(MP3_PACKER lame REQUIRED)
add_executable(make_sounds sounds/Sounds.cpp sounds/Synth.cpp)
target_link_libraries(make_sounds PRIVATE Threads::Threads kestrune_warnings)

# The program packs only the sounds that have changed.
set(VOICE_TABLE ${CMAKE_SOURCE_DIR}/Assets/voices.tsv)
set(SOUNDS_MADE ${ASSETS}/.sounds)    # if the folder is deleted, this file goes too, and the sounds are made again
add_custom_command(OUTPUT ${SOUNDS_MADE}
  COMMAND make_sounds ${VOICE_TABLE} ${ASSETS}/sound ${CMAKE_CURRENT_BINARY_DIR}/sounds
  COMMAND ${CMAKE_COMMAND} -E touch ${SOUNDS_MADE}
  DEPENDS make_sounds ${VOICE_TABLE} COMMENT "Making the sounds" VERBATIM)
add_custom_target(sounds ALL DEPENDS ${SOUNDS_MADE})
add_dependencies(kestrune sounds)
