# The code asks for texts by name. make_texts writes the names into a header of the shared state's module.
pkg_check_modules(FREETYPE REQUIRED IMPORTED_TARGET freetype2)
add_executable(make_texts ${CMAKE_SOURCE_DIR}/Tools/texts/Texts.cpp)
target_link_libraries(make_texts PRIVATE files PkgConfig::FREETYPE kestrune_warnings)
target_include_directories(make_texts PRIVATE ${KESTRUNE_HEADERS}/state ${KESTRUNE_HEADERS}/gamelogic)    # prices and limits that the texts tell

set(TEXT_TABLE ${CMAKE_SOURCE_DIR}/Assets/texts.tsv)
set(header ${KESTRUNE_HEADERS}/state/TextTable.h)
add_custom_command(OUTPUT ${header} COMMAND make_texts --names ${TEXT_TABLE} ${header}
  DEPENDS make_texts ${TEXT_TABLE} COMMENT "Naming the texts" VERBATIM)
add_custom_target(text_names DEPENDS ${header})
add_dependencies(state text_names)
