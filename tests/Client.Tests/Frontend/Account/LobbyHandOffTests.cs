using static ZanraLobby2Game;

public class LobbyHandOffTests : AccountGame
{
    private static List<CharacterInfo> Players => ZanraLobby2Game.Instance.characters;

    [Fact]
    public void The_user_brings_his_level_runes_and_skin_and_the_computer_its_skills_and_habits()
    {
        (Account.playUserData.uid, Account.playUserData.userName, Account.playUserData.level) = (7, "Ann", 4);
        Account.playerList.Add(new() { characterID = 2, level = 30 });
        AIAttributeCSVReader.instance.ReadAIAttributeData(
            $"titles\n14,{string.Join(',', Enumerable.Range(1, 26))},1\n");
        SkinData second = Catalogue.GetSkinDataByID(1102)!;
        second.skinAddAttributeList = [new() { type = 12, value = 5 }];
        CommonData.c_crestlist = [new() { id = 1, value = 2 }, new() { id = 13, value = 50 }];
        (PublicMatchData.Watch_Mode, PublicGameData.RegularEnemyId) = (true, 7);

        Utile.LobbyGameComputerDataSaveReady();
        Utile.LobbyGameDataAddComputerMyself([second, Catalogue.GetFirstSkinData(14)!], "[3]");
        Utile.LobbyGameDataAddComputerAISelf([Catalogue.GetFirstSkinData(4)!]);

        Assert.Equal(
            [
                ("Ann", CharacterType.USER_ORIGINAL, 0u),
                ("Moss", CharacterType.AI_ORIGINAL, 0u),
                ("Sesame", CharacterType.AI_ORIGINAL, 1u),
            ],
            Players.Select(player => (player.nickName, player.type, player.team)));
        StatData plain = HeroDataManager.RatingsOf(2, 30);
        Assert.Equal((plain.dunknLayup + 2, plain.run + 5), (Players[0].stat?.dunknLayup, Players[0].stat?.run));
        Assert.Equal((30u, 4u, 3), (Players[0].level, Players[1].level, Players[1].mentor_list.Single()));
        Assert.Equal((1, 26), (Players[1].aiProb?.screen, Players[1].aiProb?.pass));
        Assert.Contains(18u, Players[1].skills!);
        Assert.Empty(CommonData.c_crestlist);
        Assert.Equal((false, 0), (PublicMatchData.Watch_Mode, PublicGameData.RegularEnemyId));
        PublicDataManager told = PublicDataManager.instance;
        Assert.Equal((2, 14, 0, 102), (told.battlePlayer1, told.battlePlayer2, told.battlePlayer3, told.skinid));
    }

    [Fact]
    public void The_team_of_another_account_has_its_own_levels()
    {
        PublicGameData.RegularEnemyId = 7;

        Utile.LobbyGameDataAddComputerAISelf(
            [Catalogue.GetFirstSkinData(4)!, Catalogue.GetFirstSkinData(5)!], [new() { playerid = 5, level = 12 }]);

        Assert.Equal([1u, 12u], Players.Select(player => player.level));
    }

    [Fact]
    public void A_score_weighs_deeds_by_position()
        => Assert.Equal(
            5 + (2 * 3f) + 4.2f + (4 * 1.1f),
            Utile.GetMvpScore(new() { charID = 14, total_score = 7, three_score = 1, rebound = 4 }),
            precision: 4);
}
