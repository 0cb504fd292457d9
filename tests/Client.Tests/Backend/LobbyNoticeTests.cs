using BackEnd;

public sealed class LobbyNoticeTests : OnlineLobby
{
    [Fact]
    public void TheTopBarsNewsIsHandledOnceHoweverManyManagersThereWere()
    {
        Script("heard = 0 EventManager.AddListener('TopMain_MessageUpdate', _G, function() heard = heard + 1 end)");
        MatchManager.SetIsActived(false);
        MatchManager.SetIsActived(true);
        Manager.RegisterEvent();
        UsersDataManager.instance.friendList = [new() { uid = 7, name = "Gone" }, new() { uid = 8, name = "Old" }];
        Push(
            PushKey.TopMainUpdate,
            """{"new_friend":1,"new_mail":0,"del_uid":7,"deep":{"change_name_uid":8,"change_name":"New"}}""");
        Assert.Equal(
            (1.0, 1, 0), (Script("return heard"), UsersDataManager.newFriendCount, UsersDataManager.newMailCount));
        Assert.Equal("New", Assert.Single(UsersDataManager.instance.friendList).name);
        Assert.Equal((0, 0), (PublicGameData.del_uid, PublicGameData.change_name_uid));
        Push(PushKey.TopMainUpdate, """{"new_friend":0}""");
        Assert.Equal(0, UsersDataManager.newFriendCount);
    }

    [Fact]
    public void ANewFriendIsAnnouncedWhenTheListHoldsHim()
    {
        Peer ann = Game.Server.Join("Ann");
        Script("""
            EventManager.AddListener('Friend_GetAgreeFriend', _G, function(_, uid)
              isListed = import('UsersDataManager').instance:IsFriend(uid)
            end)
            """);
        Game.Server.Befriend(UsersDataManager.instance.playUserData.uid, ann.Uid);
        Game.PlayUntil(() => Script("return isListed") is true);
    }

    [Theory]
    [InlineData("""{"funcList":[{"tag":"12"},{"tag":"x"},{}]}""", "12 0")]
    [InlineData("""{"funcList":null}""", "")]
    [InlineData("""{"funcList":3}""", "99")]
    [InlineData("[]", "99")]
    public void TheClosedFeaturesAreReplacedOnlyByAList(string detail, string closed)
    {
        CommonData.FunTag = [99];
        Push(PushKey.TagUpdate, detail);
        Assert.Equal(closed, string.Join(' ', CommonData.FunTag));
    }

    [Theory]
    [InlineData("Buttons/Ok", "OnAcceptTeamMatch")]
    [InlineData("Buttons/Cancel", "OnRefuseTeamMatch")]
    public void ThePartysQuestionWhetherToPlayAgainIsAnsweredOnce(string button, string answer)
    {
        Script($"import('MatchManager').m_Hook_{answer} = function() isAnswered = true end");
        Push(PushKey.PopTeamMatch, """{"name":"Ann"}""");
        Read("Ann wants to play again. Are you in?");

        // Somebody else has declined meanwhile, and she starts anew.
        Push(PushKey.PopTeamMatch, """{"name":"Ann"}""");
        User.Click(button);
        Game.PlayUntil(() => Script("return isAnswered") is true);
        Game.Game.Play(1);
        Assert.False(KoPOPWindowUI.instance.IsShown);
    }

    [Fact]
    public void ASessionThatEndedDuringAPauseIsFoundOutOnResuming()
    {
        Game.Engine.SetPaused(true);
        Game.Server.Execute($"UPDATE accounts SET session_hash = NULL");
        Game.Engine.SetPaused(false);
        Read("Your session has ended. Please log in again.");
    }

    [Fact]
    public void ABanCountsDownAndCloses()
    {
        BeginPush(PushKey.InvalidMatch, """{"err":0,"detail":{"seconds":3}}""");
        Read("Whoever leaves match after match has to wait, and his party too. Time left: 00:03");
        Read("Whoever leaves match after match has to wait, and his party too. Time left: 00:00");
        Game.Game.Play(1.3);
        Assert.Null(Player.Seen("InvalidMatch"));
    }

    [Fact]
    public void AClubsNewsLiesBesideTheErrorCode()
    {
        Peer[] peers = Game.Server.Join(2);
        int club = Game.Server.FoundClub("Night Owls", peers[0]);
        Game.Server.Execute($"INSERT INTO club_members VALUES ({Uid}, {club}, 2, 0)");
        Game.Server.Execute($"UPDATE accounts SET exp = 1000 WHERE uid = {peers[1].Uid}");
        peers[1].Ask("ApplyGuild", $"guild_id={club}");
        Game.PlayUntil(() => UsersDataManager.IsShowClubApply);
        Game.Settle();
        Assert.Equal(
            (true, false, club),
            (UsersDataManager.IsShowClubApply, UsersDataManager.IsShowClubLog, UsersDataManager.instance.playUserData.guildID));
        peers[0].Ask("ChangeMemberPower", $"memberid={Uid}&type=0");
        Read("You are no longer a member of your club.");
        Assert.Equal(0, UsersDataManager.instance.playUserData.guildID);
    }

    [Fact]
    public void AScriptThatIsPutOnTheServerRunsInTheLobby()
    {
        File.WriteAllText(Path.Combine(Game.Server.Folder, "scripts", "fix.lua"), "isFixed = true");
        Game.Server.Clock.Advance(TimeSpan.FromSeconds(3));
        Game.PlayUntil(() => Script("return isFixed") is true);
    }
}
