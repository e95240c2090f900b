# The folders of the counting engine, in the order in which a count goes through them. A header cannot be included by
# sources of earlier folders: they are compiled with BEFORE_<its folder>, which the header refuses.
set(earlier "")
foreach(inner queries points clusters eyes shapes life races result engine)
  string(TOUPPER ${inner} name)
  if(earlier)
    set_property(SOURCE ${earlier} APPEND PROPERTY COMPILE_DEFINITIONS BEFORE_${name})
  endif()
  file(GLOB sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/Classes/Lib/GameLogic/Counting/${inner}/*.cpp)
  list(APPEND earlier ${sources})
endforeach()
