# Sourced by flow.bash. Names for the tags of buttons that show only a picture, or a text that is on the screen twice.
# The headers named here have all tags of their screen or popup.

# most popups
close=3

# Scenes/Lobby/LobbyTags.h
match_tab=12 record_tab=14 rank_tab=16 friend_tab=20 watch_tab=22
friend_list=107 blocked_list=111
big_button=31 delete_button=46 # each tab has its own use for them
coin_button=77 gold_button=79 free_coin=61 advert_choice=44
my_info=53 single_play=54 settings=55 display=56 help=65 membership=68
display_popup=189 message_popup=200

# Scenes/Lobby: FriendTable.h, MyGiboListView.h, RankListView.h
play_friend=6
bookmark=10
first_title=400 second_title=401 third_title=402

# Popups/Account/Account.h, App/TitleScene.h
new_account=4 other_account=5 keep_account=7
agree_to_terms=4 privacy_page=6
name_field=10000 check_name=2 join=3
password_field=20000 log_in=5
new_password_field=10000
title_join=25

# Popups/Settings: FirstVisit.h, Help.h, Setting.h, DisplayOption.h
welcome_help=4 take_rank_test=4
next_page=5
music_off=24 effects_off=26 requests_from_everybody=33 requests_from_nobody=35
second_board=112 third_stones=123 korean=141 third_theme=173

# Popups/Setup/SinglePlay.h: arrows
next_lines=5 previous_level=6 next_color=9 next_handicap=11
next_handicap_for_two=7

# Popups/Friends: FriendSearch.h, FriendPlay.h, TitleMatch.h
add_friend=7 block=8 search=8
next_time=5 next_invited_color=7 invite=13
watch_title_match=5 join_queue=100

# Popups/Profile: MyInfo.h, AvatarChange.h, Changes.h, RankReverse.h
buy_stars=33 lucky_chance=37
use_person=7 avatar_page=400 avatar_next=40
next_flag=6 change_flag=7
nickname_field=100 change_nickname=4
stronger=6 change_rank=8
second_payment=6 take_back=10

# Popups/Shop: Exchange.h, MemberShop.h, BuyFame.h, Coupon.h
more_gold=6 exchange_for_coins=7 exchange_for_stars=9
join_lowest_grade=5 join_highest_grade=7
buy_second_title=101
coupon_field=10000

# Popups/Rewards: RewardAD.h, Roulette.h
advert_coins=4 advert_coupon=5 advert_wheel=6 advert_full_view=7
watch_daily=7 watch_timer=8 agree_to_adverts=5
spin=13 wheel=189900

# Answers of UI/Confirm.h
yes_remove_friend=22 yes_unblock=23 yes_exchange=31

# Scenes/Online: GameScene.h, GiboView.h, StudyBoard.h
place=8 preview=41
replay_estimate=7 replay_exit=11 replay_to_start=14 replay_forward=16 replay_auto=18 send_record=27
study_back=20003

# Scenes/Offline: AIGameScene.h, TogetherGameScene.h, JungsukScene.h
computer_place=7 computer_pass=11
black_place=13 white_place=15 count_button=21
joseki_place=39 joseki_drill=41
