/*
 * Runs each selected test in a child process of this same program when more than one is selected.
 * A listener, registered before main, spawns the children one after the other, prints which failed
 * and ends the process before its own tests start.
 */
#include <cstdlib>
#include <gtest/gtest.h>
#include <iostream>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

// Tests count on fresh statics. CTest gives each a process of its own; so does this, when several are run by hand.
class EachAlone : public testing::EmptyTestEventListener {
    void OnTestProgramStart(const testing::UnitTest& program) override {
        // A child has one test to run, so it returns here and runs it; without this, children
        // would spawn children without end.
        if (program.test_to_run_count() < 2) return;
        std::string failed;
        for (int i = 0; i < program.total_test_suite_count(); i++) {
            const testing::TestSuite& suite = *program.GetTestSuite(i);
            for (int j = 0; j < suite.total_test_count(); j++) {
                const std::string name = std::string(suite.name()) + "." + suite.GetTestInfo(j)->name();
                if (suite.GetTestInfo(j)->should_run() && !Passes(name)) failed += "\n  " + name;
            }
        }
        std::cout << (failed.empty() ? "All have passed." : "These have failed:" + failed) << std::endl;
        // Leaves at once, so GoogleTest doesn't run the tests again here.
        std::_Exit(failed.empty() ? EXIT_SUCCESS : EXIT_FAILURE);
    }

    static bool Passes(const std::string& name) {
        std::string program = "/proc/self/exe", filter = "--gtest_filter=" + name;
        char* values[] = {program.data(), filter.data(), nullptr};
        pid_t process = 0;
        int status = 0;
        // A status of 0 means a normal exit with code 0; a crash by signal counts as failure, too.
        return posix_spawn(&process, program.c_str(), nullptr, nullptr, values, environ) == 0 &&
               waitpid(process, &status, 0) == process && status == 0;
    }
};

const bool isListening = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new EachAlone);
    return true;
}();

}
