# The joseki book is written as text. make_joseki_book turns it into a source of the game logic.
set(books ${CMAKE_SOURCE_DIR}/Tools/books)
add_executable(make_joseki_book ${books}/PackJoseki.cpp ${books}/Shapes.cpp ${books}/MoveNames.cpp)
target_include_directories(make_joseki_book PRIVATE ${CMAKE_SOURCE_DIR}/Tools ${CMAKE_SOURCE_DIR}/Classes/Lib)
target_link_libraries(make_joseki_book PRIVATE kestrune_warnings)

set(texts ${CMAKE_SOURCE_DIR}/Assets/joseki/lines.txt ${CMAKE_SOURCE_DIR}/Assets/joseki/comments.tsv)
set(table ${CMAKE_BINARY_DIR}/JosekiTable.cpp)
add_custom_command(OUTPUT ${table} COMMAND make_joseki_book ${texts} ${table} DEPENDS make_joseki_book ${texts}
  COMMENT "Packing the joseki book" VERBATIM)
target_sources(gamelogic PRIVATE ${table})
