#pragma once

#include <string>

// What the app asks of its Java part. A missing class or method makes a call do nothing. Main thread only.

void ConnectBridge();  // once at the start: from then on answers of the Java part arrive

// Device and account
void GetMainHostAddress();  // fills Config().login.main_server; without an answer the address there stays
void GetSubHostAddress();
void AndroidAPILevel();  // answered later: Config().connection.api_level
void GetMyIpAddress();   // answered later: Config().login.device_address
int Get_State();         // the phone's call state: 0 when there is no call, -1 without an answer
void GotoReview();       // the store's review page

void GoogleApiClientBuilder(int kind);
void FirstGoogleLogin();  // answered later: Account().sign_in_key
void GoogleLogin();       // as FirstGoogleLogin(), for every further attempt
void GoogleLogout();      // and forgets the account id
bool GetGoogleServiceApp();
void Rewarded_SoundOnOff(bool on);  // the sound of adverts

// Adverts. An earned reward is reported to the game server.
void Banner_FullSizeLoad();
void Banner_FullSizeView();
void AdmobShow_banner(int show);  // members see none
void ShowRewardAdFullView();
void Rewarded_View();
void GameAfter_Rewarded_View();
void TimerRewarded_View();
void FaceBookAD_View();
void CouponAD_View();
void RouletteAD_View();
void NativeADOn();  // the advert in a notice
void NativeADOff();

// Purchases: Purchase() holds the outcome. A successful one also leaves a receipt (Receipts.h).
void BuyItem_Item(const std::string& product_id);
void Convert_JsonData();  // takes order, package, product and token out of the purchase text
