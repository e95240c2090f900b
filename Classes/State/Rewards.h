#pragma once

#include "State/Records.h"

// Numbers about adverts and the wheel that the app and the server share

inline constexpr int kAdvertRow = 7;  // coins in the daily row, and stamps on the daily coupon card
inline constexpr int kWheelPrizes = 6;
inline constexpr int WHEEL_COINS = 10, WHEEL_GOLD = 1, WHEEL_STARS = 5, WHEEL_COUNTING_COINS = 3;  // four of the prizes
inline constexpr int kLastOfferedGrade = MEMBER_BRONZE;  // higher members get no daily offer
inline constexpr int kThemeTrialDays = 7;                // a new account may use all board themes

enum WHEEL_STEP { WHEEL_ADVERT_WATCHED = 1, WHEEL_STOPPED = 2 };
enum WHEEL_RESULT { WHEEL_DRAWN = 1, WHEEL_WON = 3, WHEEL_NONE_LEFT = -1, WHEEL_SHOW = -2 };
enum STAMP_RESULT { STAMP_COUPON = 1, STAMP_GIVEN = 2, STAMP_DAY_FULL = -1, STAMP_PAUSE = -2, STAMP_STATUS = -3 };
