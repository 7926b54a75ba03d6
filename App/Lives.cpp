#include "App/Lives.h"

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

namespace Game {

static int RunLife(const std::function<int()>& life) {
    std::fflush(nullptr);
    pid_t parent = getpid(), child = fork();
    if (child < 0) {
        std::perror("can't start the game's process");
        return EXIT_FAILURE;
    }
    if (child == 0) {
        // Once its parent has ended, nobody waits for it. SIGTERM lets it save; a closed terminal's SIGHUP would not.
        prctl(PR_SET_PDEATHSIG, SIGTERM);
        std::signal(SIGHUP, SIG_IGN);
        std::signal(SIGPIPE, SIG_IGN);  // who read the log may be gone before the last save is written
        if (getppid() != parent) std::exit(EXIT_FAILURE);
        std::exit(life());
    }
    int status = 0;
    while (waitpid(child, &status, 0) < 0) {
    }
    if (!WIFSIGNALED(status)) return WEXITSTATUS(status);
    std::fprintf(stderr, "the game crashed: %s\n", strsignal(WTERMSIG(status)));
    return 128 + WTERMSIG(status);
}

int RunLives(const std::function<int()>& life) {
    int status = restartStatus;
    while (status == restartStatus) status = RunLife(life);
    return status;
}

}
