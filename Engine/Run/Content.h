#pragma once

namespace Engine {

// Opens the content that lies beside the program, and what the build has made of it: before anything of it is loaded.
void OpenContent();

}
