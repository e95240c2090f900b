#pragma once
#include <string>

// The app's life. Leaving and entering the foreground always alternate. A minimised window stays in the foreground.
class Application {
public:
    virtual ~Application() = default;
    virtual bool applicationDidFinishLaunching() = 0;
    virtual void applicationDidEnterBackground() {}
    virtual void applicationWillEnterForeground() {}
    int run();  // launches, then Director::run()
    void setBackground(bool background);
    static Application* current();

private:
    bool m_background = false;
};

// Opens an address in the system's browser, as one argument and never through a shell. Only http and https.
bool OpenUrl(const std::string& address);
