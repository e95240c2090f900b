/*
 * Takes the app from launch through the Director's loop to its exit status, tells it about going
 * to the background and back, and opens web addresses.
 */
#include "Application.h"

#include <SDL.h>

#include <algorithm>
#include <cctype>

#include "Director.h"
#include "Script.h"

static Application* g_application = nullptr;

Application* Application::current() { return g_application; }

int Application::run() {
    g_application = this;
    const int status = applicationDidFinishLaunching() ? Director::get().run() : 1;
    g_application = nullptr;
    return status;
}

void Application::setBackground(bool background) {
    // The hooks run only on a change, so a state reported twice does not call them twice.
    if (background == m_background) return;
    m_background = background;
    if (background)
        applicationDidEnterBackground();
    else
        applicationWillEnterForeground();
}

bool OpenUrl(const std::string& address) {
    std::string scheme = address.substr(0, address.find("://"));
    std::transform(scheme.begin(), scheme.end(), scheme.begin(), [](unsigned char c) { return std::tolower(c); });
    // Refuses blanks and control characters; bytes above 127 pass.
    const bool printable =
        std::all_of(address.begin(), address.end(), [](unsigned char c) { return c > 32 && c != 127; });
    // Without "://", scheme is the whole address, which the equal sizes reveal, so a bare "http"
    // is refused.
    if ((scheme != "http" && scheme != "https") || scheme.size() == address.size() || !printable) return false;
    if (Script::Active()) {
        Script::Log("url " + address);
        return true;
    }
    return SDL_OpenURL(address.c_str()) == 0;  // runs the system's opener with the address as its one argument
}
