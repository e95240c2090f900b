# The folders of the counting engine in the order of a count. A source is told which headers come after its own folder, and
# those refuse to be included.
set(earlier "")
foreach(inner queries points clusters eyes shapes life races result engine)
  string(TOUPPER ${inner} name)
  if(earlier)
    set_property(SOURCE ${earlier} APPEND PROPERTY COMPILE_DEFINITIONS BEFORE_${name})
  endif()
  file(GLOB sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/Classes/Lib/GameLogic/Counting/${inner}/*.cpp)
  list(APPEND earlier ${sources})
endforeach()
