# The patterns of the move generator are drawn in text files. make_patterns turns them into sources of its module, and
# into the automata among the assets. Other tools read the drawings, too.
file(GLOB sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/Tools/patterns/*.cpp)
list(FILTER sources EXCLUDE REGEX /Main.cpp)
add_library(drawn_patterns STATIC ${sources})
target_link_libraries(drawn_patterns PRIVATE kestrune_warnings)
add_executable(make_patterns ${CMAKE_SOURCE_DIR}/Tools/patterns/Main.cpp)
target_link_libraries(make_patterns PRIVATE drawn_patterns ZLIB::ZLIB kestrune_warnings)

set(folder Classes/Lib/GameLogic/BadukAiEngine/patterns)
file(GLOB drawings CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR} ${CMAKE_SOURCE_DIR}/${folder}/*/*.pat)
set(made ${CMAKE_BINARY_DIR}/patterns)
set(sources ${made}/Databases.cpp)
foreach(drawing ${drawings})
  string(REGEX REPLACE ".*/([^/]+)/([^/]+)\\.pat" "\\1_\\2" name ${drawing})
  list(APPEND sources ${made}/${name}.cpp)
endforeach()
set(automata ${CMAKE_BINARY_DIR}/assets/ai_04.dat ${CMAKE_BINARY_DIR}/assets/ai_05.dat
             ${CMAKE_BINARY_DIR}/assets/ai_06.dat ${CMAKE_BINARY_DIR}/assets/ai_07.dat)
add_custom_command(OUTPUT ${sources} ${automata}
  COMMAND make_patterns ${folder}/names.txt ${made} ${CMAKE_BINARY_DIR}/assets ${drawings}
  DEPENDS make_patterns ${folder}/names.txt ${drawings} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
  COMMENT "Compiling the patterns of the move generator" VERBATIM)
target_sources(zavgo PRIVATE ${sources})

# How often each kind of move is played in random games
add_executable(make_playout_weights ${CMAKE_SOURCE_DIR}/Tools/playouts/Weights.cpp)
target_link_libraries(make_playout_weights PRIVATE ZLIB::ZLIB kestrune_warnings)
set(weights ${CMAKE_BINARY_DIR}/assets/ai_01.dat ${CMAKE_BINARY_DIR}/assets/ai_02.dat ${CMAKE_BINARY_DIR}/assets/ai_03.dat)
add_custom_command(OUTPUT ${weights} COMMAND make_playout_weights ${CMAKE_BINARY_DIR}/assets
  DEPENDS make_playout_weights COMMENT "Writing the weights of random games" VERBATIM)
add_custom_target(generator_tables DEPENDS ${automata} ${weights})
add_dependencies(zavgo generator_tables)

# The opening book holds hashes, which need the generator's keys.
set(books ${CMAKE_SOURCE_DIR}/Tools/books)
add_executable(make_opening_book ${books}/PackOpenings.cpp ${CMAKE_SOURCE_DIR}/${folder}/../board/Hash.cpp)
target_include_directories(make_opening_book PRIVATE ${CMAKE_SOURCE_DIR}/Tools ${CMAKE_SOURCE_DIR}/Classes/Lib/GameLogic)
target_link_libraries(make_opening_book PRIVATE kestrune_warnings)
add_custom_command(OUTPUT ${made}/Openings.cpp COMMAND make_opening_book ${folder}/openings.txt ${made}/Openings.cpp
  DEPENDS make_opening_book ${folder}/openings.txt WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
  COMMENT "Compiling the opening book" VERBATIM)
target_sources(zavgo PRIVATE ${made}/Openings.cpp)
