# A module is one folder and one static library. Its headers are included as "<Folder>/<Header>.h" and are visible only
# to modules that link it, so an include against their order does not compile.

set(KESTRUNE_HEADERS ${CMAKE_BINARY_DIR}/include)

# module(<name> <folder> [USES <module or library>...] [PRIVATE_USES ...] [ONLY <file without ending>...]
#      [EXCEPT <file without ending>...] [FOLDERS <folder in it, or a pattern of them>...] [HEADERS_ONLY])
function(module name folder)
  cmake_parse_arguments(ARG "HEADERS_ONLY" "" "USES;PRIVATE_USES;ONLY;EXCEPT;FOLDERS" ${ARGN})
  set(dir ${CMAKE_SOURCE_DIR}/${folder})
  get_filename_component(leaf ${dir} NAME)
  file(GLOB sources CONFIGURE_DEPENDS ${dir}/*.cpp)
  foreach(inner ${ARG_FOLDERS})
    file(GLOB more CONFIGURE_DEPENDS ${dir}/${inner}/*.cpp)
    list(APPEND sources ${more})
  endforeach()
  foreach(source ${sources})
    get_filename_component(base ${source} NAME_WE)
    if((ARG_ONLY AND NOT base IN_LIST ARG_ONLY) OR base IN_LIST ARG_EXCEPT)
      list(REMOVE_ITEM sources ${source})
    endif()
  endforeach()

  set(shown ${KESTRUNE_HEADERS}/${name})
  file(MAKE_DIRECTORY ${shown})
  if(ARG_ONLY)
    file(MAKE_DIRECTORY ${shown}/${leaf})
    foreach(base ${ARG_ONLY})
      file(CREATE_LINK ${dir}/${base}.h ${shown}/${leaf}/${base}.h SYMBOLIC)
    endforeach()
  else()
    file(CREATE_LINK ${dir} ${shown}/${leaf} SYMBOLIC)
  endif()

  if(sources AND NOT ARG_HEADERS_ONLY)
    add_library(${name} STATIC ${sources})
    target_include_directories(${name} PUBLIC ${shown})
    target_link_libraries(${name} PUBLIC ${ARG_USES} PRIVATE ${ARG_PRIVATE_USES} kestrune_warnings)
  else()
    add_library(${name} INTERFACE)
    target_include_directories(${name} INTERFACE ${shown})
    target_link_libraries(${name} INTERFACE ${ARG_USES})
  endif()
endfunction()

# module_tests(<folder under Tests> [USES <module or library>...] [SHARES <number>]): one GoogleTest program
# test_<folder> and its CTest entry. With SHARES there are that many entries, which divide the tests between them and
# can run side by side.
function(module_tests folder)
  cmake_parse_arguments(ARG "" "SHARES" "USES" ${ARGN})
  file(GLOB sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/Tests/${folder}/*.cpp)
  if(NOT sources)
    return()
  endif()
  add_executable(test_${folder} ${sources})
  target_link_libraries(test_${folder} PRIVATE ${ARG_USES} GTest::gtest_main kestrune_warnings)
  target_include_directories(test_${folder} PRIVATE ${CMAKE_SOURCE_DIR}/Tests ${CMAKE_SOURCE_DIR}/Tools)
  if(NOT folder MATCHES "gamelogic|generator")
    target_compile_options(test_${folder} PRIVATE -O0)    # optimising them takes longer than running them
  endif()
  set(shares 1)
  if(ARG_SHARES)
    set(shares ${ARG_SHARES})
  endif()
  foreach(share RANGE 1 ${shares})
    set(name ${folder})
    if(ARG_SHARES)
      string(APPEND name -${share})
    endif()
    math(EXPR index "${share} - 1")
    add_test(NAME ${name} COMMAND test_${folder} WORKING_DIRECTORY ${CMAKE_BINARY_DIR})
    # a separate home, so that tests do not read the settings of the developer's own app
    set_tests_properties(${name} PROPERTIES
      ENVIRONMENT "SDL_VIDEODRIVER=dummy;SDL_AUDIODRIVER=dummy;KESTRUNE_HOME=${CMAKE_BINARY_DIR}/test-home;\
GTEST_TOTAL_SHARDS=${shares};GTEST_SHARD_INDEX=${index}")
  endforeach()
endfunction()
