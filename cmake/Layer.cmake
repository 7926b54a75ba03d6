# layer(NAME USES ... PRECOMPILE ...): one folder of the house as an object library.
# It publishes a folder of the build that holds one link to its own sources, so that a layer can include only itself
# and what it names: `#include "Scripts/..."` inside Engine/ doesn't compile.
function(layer NAME)
  cmake_parse_arguments(ARG "" "" "USES;PRECOMPILE" ${ARGN})
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${NAME}/*.cpp)
  list(FILTER sources EXCLUDE REGEX "/main\\.cpp$")
  add_library(${NAME} OBJECT ${sources})
  publish_layer(${NAME})
  target_link_libraries(${NAME} PUBLIC ${ARG_USES})
  target_precompile_headers(${NAME} PRIVATE ${CMAKE_SOURCE_DIR}/cmake/Precompiled.h ${ARG_PRECOMPILE})
endfunction()

function(publish_layer NAME)
  set(published ${CMAKE_BINARY_DIR}/layers/${NAME})
  file(MAKE_DIRECTORY ${published})
  file(CREATE_LINK ${CMAKE_SOURCE_DIR}/${NAME} ${published}/${NAME} SYMBOLIC)
  target_include_directories(${NAME} PUBLIC ${published})
endfunction()
