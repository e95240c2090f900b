#pragma once
// Sounds and music: both are played alike. A missing or damaged file gives -1. Ends of sounds are told on the main
// thread in the next frame. Without a sound device everything works, silently, and sounds last as long as they would.

#include <functional>
#include <string>

namespace Audio {

int Play(const std::string& file, bool loop = false, float volume = 1);  // id, or -1
void Stop(int id);
void StopAll();
void Pause(int id);
void Resume(int id);
void SetVolume(int id, float volume);
void PauseAll();
void ResumeAll();  // those that PauseAll() stopped
void OnEnd(int id, std::function<void(int id, const std::string& file)> call);
void Preload(const std::string& file);
void Uncache(const std::string& file);
void UncacheAll();
int Playing();
int Maximum();       // how many can play at once
void Step();         // tells of ended sounds; the director calls it once a frame
void CloseDevice();  // in a long silence, and when it has gone; the next sound opens it anew
void End();

}  // namespace Audio
