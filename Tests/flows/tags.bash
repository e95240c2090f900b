# Sourced by flow.bash. Names for the tags of buttons that show only a picture, or a text that is on the screen twice.

# Reads the enums of the app's headers: CRankListView_kFirstButton=400. Leaves out a tag if it cannot tell its number.
eval "$(find "$(dirname "${BASH_SOURCE[0]}")/../../Classes" -name '*.h' -exec perl -0777 -ne '
    s|//.*||g;
    while (/\benum (?:class (\w+))?[^;{]*\{(.*?)\}|\bconstexpr int (\w+ = \d+)|\b(?:class|struct) (\w+)[^;{(]*\{/gs) {
        $class = $1 // $4 // $class;
        my $next = 0;
        for (split /,/, $2 // $3 // "") {
            $next = /^\s*(\w+)(?: = (\d+))?\s*$/ ? $2 // $next : undef;
            print "${class}_$1=", $next++, "\n" if defined $next;
        }
    }' {} +)"

# tags CLASS NAME=TAG...    a tag of that class, or an expression that begins with one
tags() {
    local class=$1 tag
    shift
    for tag; do declare -gi "${tag/=/=${class}_}"; done
}

close=3 # of most popups

# The lobby. Each tab has its own use for the big button and the delete button.
tags LobbyTags match_tab=kMatchTab record_tab=kRecordTab rank_tab=kRankTab friend_tab=kFriendTab watch_tab=kWatchTab \
    friend_list=kFriendLists blocked_list=kFriendLists+4 big_button=kBigButton delete_button=kDeleteButton \
    coin_button=kCoins gold_button=kCoins+2 free_coin=kFreeCoin advert_choice=kAdvertChoice my_info=kMyInfo \
    single_play=kSinglePlay settings=kSettings display=kDisplay help=kHelp membership=kMember \
    display_popup=kDisplayOptions message_popup=kMessage
tags CFriendTable play_friend=kPlayButton
tags CMyGiboListView bookmark=kBookmarkButton
tags CRankListView first_title=kFirstButton second_title=kFirstButton+1 third_title=kFirstButton+2

# Accounts
tags CTitleScene title_join=kJoinButton
tags CUI_Synchronize new_account=kNewAccount other_account=kOtherAccount keep_account=kKeepAccount
tags CUI_ClausePopup agree_to_terms=kAgree privacy_page=kPrivacyPage
name_field=10000 check_name=2 join=3
password_field=20000 log_in=5
new_password_field=10000

# Settings and help
tags CUI_FirstPopup welcome_help=kHelp
tags CUI_Cert_Sys take_rank_test=kTest
tags CUI_HelpPopup next_page=kNext
tags CUI_SettingPopup music_off=kMusicOn+1 effects_off=kEffectsOn+1 requests_from_everybody=kFriendOption \
    requests_from_nobody=kFriendOption+2
tags CUI_DisplayOption second_board=kBoard+1 third_stones=kStones+2 korean=kLanguage third_theme=kTheme+2

# Arrows that choose a game without the server
tags CUI_AIPopup next_lines=kLines+1 previous_level=kLevel next_color=kColor+1 next_handicap=kHandicap+1
tags CUI_TogetherPopup next_handicap_for_two=kHandicap+1

# Friends and title matches
tags CUI_Resist_Friend add_friend=kAdd block=kBlock
tags CUI_Register_Search search=kSearch
tags CUI_FriendPlay next_time=kTime+1 next_invited_color=kColor+1 invite=kPlay
tags CUI_TitleMatchPopup watch_title_match=kWatch
tags CUI_vsRequestPopup join_queue=kReserve

# The profile
tags CUI_MyInfo buy_stars=kStars lucky_chance=kLuckyChance
tags CUI_CheckAvatarChange use_person=kUsePerson
tags CUI_AvatarChange avatar_page=kStandingPage avatar_next=kNext
tags CUI_Change_Flag next_flag=kRight change_flag=kChange
tags CUI_NickChangePopup nickname_field=kField change_nickname=kChange
tags CUI_RankChangePopup stronger=kStronger change_rank=kChange
tags CUI_RankReverse second_payment=kFirstPayment+1 take_back=kTakeBack

# The shop
tags CUI_CoinChangePopup more_gold=kPlus exchange_for_coins=kExchange
tags CUI_StarChangePopup exchange_for_stars=kExchange
tags CUI_BuyFamePopup buy_second_title=kFirstTitle+1
tags CUI_CouponPopup coupon_field=kField
join_lowest_grade=5 join_highest_grade=7

# Adverts and rewards
tags CUI_SelectADPopup advert_coins=kCoins advert_coupon=kCoupon advert_wheel=kWheel advert_full_view=kFullView
tags CUI_GameReWardAD watch_daily=kWatchDaily watch_timer=kWatchTimer spin=kSpin
tags CUI_OpeningADPopup agree_to_adverts=kAgree
tags CRoulettePopup wheel=kTag

tags Answer yes_remove_friend=RemoveFriend yes_unblock=Unblock yes_exchange=GoldToCoins

# Games, replays and studies
tags CGameScene place=kPlaceButton preview=kPreview
tags CGiboView replay_estimate=kJudge replay_exit=kExit replay_to_start=kControls replay_forward=kControls+2 \
    replay_auto=kControls+4 send_record=kSend
tags CStudyBoard study_back=kControls+1
tags CAIGameScene computer_place=kPlace computer_pass=kPass computer_result=kResult
tags CTogetherGameScene black_place=kBlackPlace white_place=kWhitePlace count_button=kCount
tags CJungsukScene joseki_place=kPlace joseki_drill=kOffer
