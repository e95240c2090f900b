#pragma once

#include <string>

// What the app asks of its Java part. A missing class or method makes a call do nothing. Main thread only.

void ConnectBridge();  // once at the start: from then on answers of the Java part arrive

// Device and account
void GetMainHostAddress();  // to Config().login.main_server; without an answer the address there stays
void GetSubHostAddress();
void AndroidAPILevel();  // answered later: Config().line.api_level
void GetMyIpAddress();   // answered later: Config().login.device_address
int Get_State();         // of the phone: 0 when nobody calls, -1 without an answer
void GotoReview();       // the store's review page

void GoogleApiClientBuilder(int kind);
void FirstGoogleLogin();  // answered later: Account().sign_in_key
void GoogleLogin();       // tries the same once more
void GoogleLogout();      // and forgets the account id
bool GetGoogleServiceApp();
void Rewarded_SoundOnOff(bool on);  // the sound of adverts

// Adverts. A reward that was earned is told to the game server.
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

// Purchases: the outcome lies in Purchase(), and what was bought among the receipts
void BuyItem_Item(const std::string& product_id);
void Convert_JsonData();           // takes order, package, product and token out of the purchase text
void Convert_JsonData_OneStore();  // takes order and product out of the second store's, which has a "key:value" a line
