#pragma once
// Sounds and music, which are played in the same way. A missing or damaged file gives -1. OnEnd() functions are called
// on the main thread, in the next frame. Without a sound device everything works silently, and takes the same time.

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
void UncacheAll();
int Playing();
int Maximum();       // how many can play at once
void Step();         // calls the OnEnd() functions of ended sounds; the director calls it once a frame
void CloseDevice();  // after a long silence, or when it was removed; the next sound opens it again
void End();

}  // namespace Audio
