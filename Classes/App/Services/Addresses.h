#pragma once

// Pages that the app opens in the browser
inline constexpr const char* kStorePage = "https://kestrune.example/store";
inline constexpr const char* kTermsPage = "https://kestrune.example/terms";
inline constexpr const char* kPrivacyPage = "https://kestrune.example/privacy";
inline constexpr const char* kGamesAppPage = "https://kestrune.example/games-app";
