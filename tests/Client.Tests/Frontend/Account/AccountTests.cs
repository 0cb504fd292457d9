using Sideline;

public class AccountTests : AccountGame
{
    private const string Players = """
        {'nowdt':1000,'mark_list':[{'playerid':14},{'playerid':14},{'playerid':0}],
         'player_list':[
           {'id':2,'level':3,'exp':130,'skin':1102,'skill_slots':[{'id':18},{'id':0}],
            'fancy_slots':[{'id':10010}],'montoid':4},
           {'id':14,'level':1,'exp':0,'skin':0,'end_time':1000,'skill_slots':[],'fancy_slots':[]},
           {'id':999,'level':1,'exp':0,'skin':0,'skill_slots':[],'fancy_slots':[]}],
         'skin_list':[{'id':1102,'end_dt':44199,'attribute':2},{'id':1128,'end_dt':44200}]}
        """;

    [Fact]
    public void The_full_reply_gives_characters_skins_and_their_ends()
    {
        Assert.Throws<InvalidOperationException>(() => Account.IfHasThisHero(2));

        Account.GetCharacterInfo(Said(Players));

        Assert.Equal([2, 14, 999], Account.playerList.Select(character => character.characterID));
        Assert.Equal([18u], Account.GetPlayerById(2)!.equipSkills);
        Assert.Equal([1102, 1128, 1002, 1014], Account.skinList);
        Assert.Equal([14], Account.oftenUseList);
        Assert.Equal((4, 2), (Catalogue.GetCharacterDataByID(2)?.montoid, Catalogue.GetSkinDataByID(1128)?.attr));
        Assert.Equal(
            (true, false, true),
            (Account.IsCurrentUseSkin(1102), Account.IsCurrentUseSkin(1002), Account.IsCurrentUseSkin(1004)));
        Assert.Equal([1102, 1014], Account.GetSkinListNearEndTime());
        Assert.Equal(
            (true, false, false),
            (Account.IfHasThisHeroCompletely(2), Account.IfHasThisHero(14), Account.CheckSkinIsOutTime(1014)));
        Assert.Equal("10/120", Utile.GetPlayExpFloatNum(2));
        UsersDataManager.now_dt++;
        Assert.Equal(1014, Account.CheckSkinOutTime());
    }

    [Fact]
    public void A_broken_reply_keeps_what_came_before_the_fault()
    {
        Account.GetCharacterInfo(Said(Players.Replace("'id':14,'level':1", "'id':14,'level':'x'")));

        Assert.Equal([2], Account.playerList.Select(character => character.characterID));
    }

    [Fact]
    public void A_later_list_drops_strangers_and_sorts_skills_by_their_kind()
    {
        SkillDataManager.instance.LoadSkillData(Said("{'skills':[{'id':18}],'fancy_skills':[{'id':10010}]}"));

        Account.GetCharacterInfoByString(Said("""
            {'player_list':[{'id':999},{'id':5,'skill_slots':[{'id':10010},{'id':7}],'fancy_slots':[{'id':18}]}],
             'skin_list':[{'id':1102,'end_dt':5},{}]}
            """));

        CharacterData only = Assert.Single(Account.playerList);
        Assert.Equal((18u, 10010u), (only.equipSkills.Single(), only.equipFancySkills.Single()));
        Assert.Equal((0, 1), (only.skillSlotsList.Count, only.skillFancySlotsList.Count));
        Assert.Equal([1102, 1102], Account.skinList);
    }

    [Fact]
    public void Friends_who_stay_keep_what_the_client_noted()
    {
        Account.ParseFriendList(Said("[{'uid':1,'name':'Ann'},{'uid':2,'name':'Bo','frame':3}]"));
        Account.friendList[1].status = 2;

        Account.ParseFriendList(
            Said("[{'uid':3,'name':'Cy'},{'uid':2,'name':'Bob','frame':9},{'uid':3,'name':'Cyd'}]"));

        Assert.Equal(
            [("Bob", 2, 9), ("Cyd", 0, 0)],
            Account.friendList.Select(friend => (friend.name, friend.status, friend.frame)));
    }

    [Fact]
    public void Friends_are_listed_free_then_busy_then_by_when_they_left()
    {
        FriendData[] order =
        [
            new() { status = 1, level = 9 }, new() { status = 1, level = 2 }, new() { status = 2 },
            new() { status = 3, level = 50 },
            new() { pre_online_seconds = 5 }, new() { pre_online_seconds = 60, level = 4 },
            new() { pre_online_seconds = 60 },
        ];

        Assert.Equal(order, Enumerable.Reverse(order).Order());
    }

    [Fact]
    public void The_ladder_remembers_the_stage_before_the_last_change()
    {
        foreach (int stage in (int[])[21, 20, 20])
        {
            UsersDataManager.OnSuccessGetRankUser(Said($"{{'stage':{stage},'start_dt':1000000,'end_dt':1000999}}"));
        }

        Assert.Equal(
            (20, 21, 3),
            (UsersDataManager.stage, UsersDataManager.laststage, UsersDataManager.rankUser?.upgrade_total));
        Assert.True(DivisionDataManager.instance.CheckLadderTournament());
    }

    [Theory]
    [InlineData(7, 0, 12)]
    [InlineData(7, 9, 9)]
    [InlineData(7, 15, 12)]
    [InlineData(8, 9, 0)]
    public void Only_the_own_profile_sets_the_best_stage(int uid, int best, int kept)
    {
        Account.playUserData.uid = 7;

        GameUserInfoTool.Instance.OnSuccessGetInfo(
            Said(
                $"{{'uid':{uid},'stage':12,'max_stage':{best},"
                + "'usual_player_list':[{'playerid':14,'total':1,'rate':1}]}"));

        Assert.Equal(
            (kept, "C"), (Account.playUserData.max_stage, GameUserInfoTool.Instance.userData.oftenUsePosition));
    }

    [Fact]
    public void Rewards_are_merged_and_credited()
    {
        Account.playUserData.level = 1;
        Newtonsoft.Json.JsonReader reader = JsonUtil.Open("""
            [{'type':1,'value':120},{'type':26,'value':300},{'type':1,'value':200},
             {'type':2,'key':5,'param':60,'value':1},{'type':27,'key':5,'value':40},{'type':6}]
            """);

        RewardData.GetRewardsListToUsersData(reader, out List<RewardData> rewards);

        Assert.Equal([320, 300, 1, 40, -1], rewards.Select(reward => reward.RewardValue));
        Assert.Equal((320, 0, 3), (Account.playUserData.coin, Account.playUserData.cash, Account.playUserData.level));
        Assert.Equal((Now + 60, 2), (Account.skinDateDictionary[1005], Account.GetPlayerLevelById(5)));
        Assert.Equal("Coins\nBuys players and skills.\nFrom matches and new levels.", rewards[0].Des);
        Assert.Equal("Yours for 1 min.", rewards[2].Des);
        RewardData.GetRewardData(new(REWARDTYPE.CHARACTER, 5, 1));
        RewardData.GetRewardData(new(REWARDTYPE.CHARACTER, 5, 60, 1));
        Assert.True(Account.IfHasThisHeroCompletely(5));
    }

    [Fact]
    public void Another_player_gets_default_settings_but_those_of_the_machine_stay()
    {
        GlobalConfigureManager.OPEN_VIBRATION
            = GlobalConfigureManager.SET_PREROGATIVE = GlobalConfigureManager.SET_BGM = false;
        GlobalConfigureManager.BLOCK_CHAT_EMO = true;
        Ko.LocalUserData.SetActivityRedMask(20);
        Assert.Equal((1, 0, 2), (
            Preferences.Current.Get("SetVibrate", 9), Preferences.Current.Get("SetBGM", 9),
            Preferences.Current.Get("block_chat_emo", 9)));
        Assert.True(Ko.LocalUserData.CheckActivityRedMask(20));

        Account.ClearPublicData();

        Assert.True(
            GlobalConfigureManager.OPEN_VIBRATION && GlobalConfigureManager.SET_PREROGATIVE
                && GlobalConfigureManager.BLOCK_CHAT_EMO);
        Assert.False(GlobalConfigureManager.SET_BGM || Ko.LocalUserData.CheckActivityRedMask(20));
    }

    [Fact]
    public void The_next_player_sees_nothing_of_the_last_ones_club_runes_and_offers()
    {
        Ko_GameCustomMode.clubFriendDictionary[7] = new FriendData { uid = 7 };
        RuneDataManager.ownRuneList.Add(new RuneData { dataid = 1, pos = 1 });
        GamePromotionCtrl.promotionDtoList.Add(new GamePromotionDto { Show = 1 });
        GameProfitLoginCtrl.profitLoginList.Add(new ProfigLoginDto());

        Account.Clear();

        Assert.Equal((0, 0, true, 0), (
            Ko_GameCustomMode.clubFriendDictionary.Count, RuneDataManager.ownRuneList.Count,
            GamePromotionCtrl.CheckIfAllNotShow, GameProfitLoginCtrl.profitLoginList.Count));
    }

    [Fact]
    public void The_latest_three_servers_are_remembered()
    {
        UsersDataManager.sdkUID = "me";
        Preferences.Current.Set("me", "7,3,x,5,9");

        Ko.LocalUserData.SetLoginServerList(5);

        Assert.Equal("5,7,3", Preferences.Current.Get("me", ""));
    }

    [Theory]
    [InlineData(9, 9, false)]
    [InlineData(10, 3, false)]
    [InlineData(10, 4, true)]
    [InlineData(11, 4, false)]
    public void A_weak_network_is_announced_once(int answers, int slowAtFirst, bool isWeak)
    {
        PublicDataManager data = PublicDataManager.instance;
        Preferences.Current.Set(CommonData.IsShowWeakNetTipToday, 1);
        Preferences.Current.Set(CommonData.SetWeakNetTime, Calendar.Now.AddDays(-1).ToString());
        for (int i = 0; i < answers; i++)
        {
            data.AddLatency(i < slowAtFirst ? 100 : 99);
        }

        Assert.Equal((!isWeak, true), (data.IsShowWeakNetTip(), data.IsShowWeakNetTip()));
    }

    [Fact]
    public void Servers_are_ordered_and_asked_by_their_addresses()
    {
        List<GameServerData?> servers = [null, new() { id = 3 }, new() { id = 4, recemmend = true }, new() { id = 5 }];

        servers.Sort(new GameServerDataComparer());

        Assert.Equal([4, 5, 3, null], servers.Select(server => server?.id));
        Assert.Equal("http://h/p?a=1&c=2", PublicGameData.GetChannelServerUrl("h", "/p", "a", "1", "c", "2", "b"));
    }
}
