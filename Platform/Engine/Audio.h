#pragma once
// Sounds and music: both are played alike. A missing or damaged file gives -1. Ends of sounds are told on the main
// thread in the next frame. Without a sound device everything works, silently, and sounds last as long as they would.

#include <functional>
#include <string>

namespace Audio {

int play(const std::string& file, bool loop = false, float volume = 1);  // id, or -1
void stop(int id);
void stopAll();
void pause(int id);
void resume(int id);
void setVolume(int id, float volume);
void pauseAll();
void resumeAll();  // those that pauseAll() stopped
void onEnd(int id, std::function<void(int id, const std::string& file)> call);
void preload(const std::string& file);
void uncache(const std::string& file);
void uncacheAll();
int playing();
int maximum();       // 32
void step();         // tells of ended sounds; the director calls it once a frame
void closeDevice();  // in a long silence, and when it has gone; the next sound opens it anew
void end();

}  // namespace Audio
