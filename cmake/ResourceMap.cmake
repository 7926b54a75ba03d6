# Writes the map of built-in assets: a line "asset|folder" for each file of the content that the game loads by name, and
# one for each atlas; the scenery's pictures are large and stand for themselves. Run at each build: cmake -DCONTENT=... -DOUTPUT=... -P ResourceMap.cmake
file(GLOB_RECURSE files RELATIVE ${CONTENT} ${CONTENT}/*)
get_filename_component(generated ${OUTPUT} DIRECTORY)
file(GLOB generatedFiles RELATIVE ${generated} ${generated}/*/*)
list(APPEND files ${generatedFiles})
set(lines "")
foreach(file IN LISTS files)
  if(file MATCHES "^Atlas/([^/]+)/" AND NOT CMAKE_MATCH_1 STREQUAL "Scenery")
    list(APPEND lines "${CMAKE_MATCH_1}|Atlas")
  elseif(NOT file MATCHES "\\.(py|tsv|md)$|/generate/" AND file MATCHES "^((.+)/)?([^/]+)\\.[a-z0-9]+$")
    list(APPEND lines "${CMAKE_MATCH_3}|${CMAKE_MATCH_2}")
  endif()
endforeach()
list(REMOVE_DUPLICATES lines)
list(JOIN lines "\n" text)
file(CONFIGURE OUTPUT ${OUTPUT} CONTENT "${text}\n" @ONLY)  # touches the file only when it changes
