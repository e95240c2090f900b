#pragma once

// The tags of the lobby's nodes. Other files and scripts find the nodes by them.
struct LobbyTags {
    enum Tag {
        kGround = 1,
        kTabPicture = 2,
        kRain = 3,  // to 6
        kTitleBar = 9,
        kLogo = 10,
        kMatchTab = 12,
        kRecordTab = 14,
        kRankTab = 16,
        kFriendTab = 20,
        kWatchTab = 22,
        kMatchPanel = 24,
        kBigButton = 31,
        kDeleteButton = 46,
        kMyInfo = 53,
        kSinglePlay = 54,
        kSettings = 55,
        kDisplay = 56,
        kFreeCoin = 61,
        kStarHelp = 63,
        kHelp = 65,
        kDownload = 66,
        kMember = 68,
        kRankGauge = 76,
        kCoins = 77,  // to 80
        kUserLine = 81,
        kFirstVisit = 82,
        kSubTabs = 96,       // holds the buttons of one of the next four rows
        kRecordLists = 97,   // to 101
        kFriendLists = 107,  // and 111
        kWatchKinds = 113,   // 113, 115 and 117
        kRankings = 119,     // to 122
        kFriendQuestion = 131,
        kGameRequest = 136,
        kClock = 145,
        kNotice = 153,
        kSoloMenu = kNotice,
        kLoading = 156,
        kRemoveQuestion = 159,
        kComputerSetup = kRemoveQuestion,
        kRankTest = 161,
        kGameAnswer = 164,
        kFriendAnswer = 165,
        kNoticeText = 173,
        kNoticeBar = 174,
        kQuitQuestion = 175,
        kTogetherSetup = 176,
        kVoteResult = 184,
        kAddFriend = 187,       // its search has the next tag
        kDisplayOptions = 189,  // the question whether to buy a theme has the next tag
        kTitleQueue = 191,
        kTitleMatch = 192,
        kDeleteQuestion = 193,
        kMessage = 200
    };
    enum ShopTag {  // popups of profile and shop
        kGoldShop = 84,
        kExchangeQuestion = 88,
        kProfile = 89,
        kItem = 91,
        kRankItem = 92,
        kNicknameItem = 93,
        kBuyQuestion = 131,
        kRankReverse = 152,
        kFlagChoice = 163,
        kLuckyChance = 171,
        kCoupon = 179,
        kOwnDetails = 183,
        kAvatarEditor = 185,
        kAvatars = 186,
        kAnimals = 194
    };
    enum AdvertTag {
        kMakerLogo = 43,
        kAdvertChoice = 44,
        kGameTime = 45,
        kCoinAdvert = 46,
        kCouponAdvert = 48,
        kOffer = 195,
        kReview = 196
    };
};
