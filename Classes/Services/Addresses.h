#pragma once

// The login server's address, unless the Java part names another
inline constexpr const char* kLoginServer = "127.0.0.1";

// Pages that the app opens in the browser
inline constexpr const char* kStorePage = "https://kestrune.example/store";
inline constexpr const char* kTermsPage = "https://kestrune.example/palvora_terms/";
inline constexpr const char* kTermsPageKorean = "https://kestrune.example/palvora/";
inline constexpr const char* kPrivacyPage = "https://kestrune.example/privacy";
inline constexpr const char* kPrivacyPageKorean = "https://kestrune.example/ko/privacy";
inline constexpr const char* kCommunityPage = "https://kestrune.example/badukboard";
inline constexpr const char* kGamesAppPage = "https://kestrune.example/games-app";
