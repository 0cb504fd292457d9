using BackEnd;
using Sideline;
using Sideline.Tests;

/// <summary>What the user sees when the back end says no, or says nothing.</summary>
public sealed class ErrorReplyTests : OnlineLobby
{
    private readonly List<string> _calls = [];

    private static KoPOPWindowUI Box => KoPOPWindowUI.instance;

    [Theory]
    [InlineData(0, "data", false, true)]
    [InlineData(1, "", true, true)]
    [InlineData(2, "", true, false)]
    [InlineData(3, "", true, true)]
    [InlineData(4, "Why", false, true)]
    [InlineData(6, "", true, false)]
    [InlineData(7, "", false, true)]
    [InlineData(9, "", true, true)]
    [InlineData(-1, "", true, true)]
    public void EachCodeHasItsEffect(int code, string call, bool showsBox, bool staysConnected)
    {
        HqFuncSocket.instance.AddMatchSocketMsg(
            MatchStatusKey.CustomNotice, null, _ => _calls.Add("data"), null, _calls.Add);
        PushElement(PushKey.CustomNotice, $$"""{"err":"{{code}}","reason":"Why"}""");
        Assert.Equal(
            (call, showsBox, staysConnected),
            (string.Concat(_calls), Box.IsShown, HqFuncSocket.instance.IsConnected()));
        Assert.Equal(code == 3, Player.Seen("Buttons/Cancel") is not null);
        if (showsBox || code == 7)
        {
            Read("Why");
        }
    }

    [Theory]
    [InlineData("""[{"err":3,"reason":"a","ok_load":"b"},{"err":"x","reason":"c"}]""", 0, "c", "b")]
    [InlineData("""{"first":{"err":4,"reason":"a"}}""", 4, "a", "")]
    [InlineData("""{"lua_list":[]}""", 1, null, "")]
    [InlineData("""[{"ok_load":"b"},7]""", 1, null, "b")]
    [InlineData("<html>", 1, null, "")]
    public void LaterElementsWinAndWhatIsNoneIsItsOwnReason(string text, int code, string? reason, string ok)
        => Assert.Equal(new HqErrorResult(code, reason ?? text, ok, ""), HqErrorMsg.GetError(text));

    [Fact]
    public void AFullServerShowsTheLoginQueue()
    {
        new SceneObject("WIN", new SceneObject("Client")).Add<Canvas>();
        PushElement(PushKey.HeartReply, """{"err":5}""");
        Read("THE COURT IS FULL");
    }

    [Theory]
    [InlineData("/here", "fine")]
    [InlineData("/nowhere", "failed")]
    public void HostsAreAskedInTurnUntilOneAnswers(string second, string outcome)
    {
        using WebServer web = new();
        web.Files["/here/list"] = "fine"u8.ToArray();
        string host = $"{web.Address}".TrimEnd('/');
        HttpModule.GetHosts(
            [$"{host}/gone", host + second], "/list", ["a", "1", "b"], _calls.Add, _ => _calls.Add("failed"));
        Game.PlayUntil(() => _calls.Count > 0);
        Assert.Equal([outcome], _calls);
        Assert.Equal(["GET /gone/list?a=1", $"GET {second}/list?a=1"], web.Requests);
    }

    [Fact]
    public void ASecondLoginDuringAMatchAgainstTheComputerIsToldAtTheNextRefusal()
    {
        ZanraLobby2Game.Instance.gameMode = ZanraLobby2Game.GameMode.SINGLE_3ON3;
        MatchManager.SetIsActived(false);
        Game.Server.Connect().LogIn("Me");
        Game.Settle();
        Assert.False(Box.IsShown);
        HttpModule.instance.CheckIfTimeOut();
        Read("Your account has logged in somewhere else.");
        Game.Game.Play(0.5);
        User.Press(Key.Escape);

        // The next session has nothing to do with it.
        MatchManager.SetIsActived(true);
        HqFuncSocket.instance.InitConnect("127.0.0.1", Game.Server.Running.FunctionPort);
        HttpModule.instance.CheckIfTimeOut();
        Read("Your session has ended. Please log in again.");
    }

    [Fact]
    public void WhatTheBackEndSaysWaitsForTheBoxAndIsSaidOnce()
    {
        Box.ShowOk("First");
        for (int press = 0; press < 2; press++)
        {
            PushElement(PushKey.HeartReply, """{"err":1,"reason":"Second"}""");
        }

        PushElement(PushKey.HeartReply, """{"err":1,"reason":"Third"}""");
        foreach (string words in (string[])["First", "Second", "Third"])
        {
            User.WaitFor(() => Player.Words.Contains(words), words);
            Game.Game.Play(0.5);
            User.Press(Key.Escape);
        }

        Game.Game.Play(0.5);
        Assert.False(Box.IsShown);
    }

    [Fact]
    public void WhenEveryAttemptHasFailedTheUserCanTryAgain()
    {
        Game.Server.Stop();
        Game.PlayUntil(() => !HqFuncSocket.instance.IsConnected());
        Game.Game.Play(11);
        Assert.False(Box.IsShown);
        Box.ShowOk("Other news");
        Game.Game.Play(3);
        User.Click("Buttons/OnlyOk");
        Read("The server cannot be reached. Try again?");

        Game.Server.Restart();
        User.Click("Buttons/Ok");
        Game.PlayUntil(() => Game.Server.Peek(world => world.Players.Find(Uid) is not null));
    }

    [Fact]
    public void OneWebRequestsSuccessDoesNotHideAnothersFailure()
    {
        using WebServer web = new();
        web.Files["/good"] = "fine"u8.ToArray();
        HttpModule.instance.Get($"{web.Address}late", null, successCallback: _calls.Add);
        HttpModule.instance.Get($"{web.Address}good", null, successCallback: _calls.Add);
        Game.PlayUntil(() => _calls.Count == 1 && web.Requests.Count == 22);
        Game.Game.Play(10.1);
        Read("The connection was lost. Try again?");
        Assert.Equal(22, web.Requests.Count);

        web.Files["/late"] = "at last"u8.ToArray();
        User.Click("Buttons/Ok");
        Game.PlayUntil(() => _calls is ["fine", "at last"]);
    }

    [Theory]
    [InlineData("""[{"detail":{"err":0}}]""", "", null)]
    [InlineData("""[{"detail":{"err":"2","reason":"Deep"}}]""", "", "Deep")]
    [InlineData("""[{"err":4,"reason":"No"}]""", "Retry", "The connection was lost. Try again?")]
    [InlineData("{broken", "", "{broken")]
    public void AGameServersWebReplyIsUnpackedAndChecked(string reply, string failMethod, string? shown)
    {
        using WebServer web = new();
        byte[] packed = SilentBackEnd.Gzip(reply);
        web.Files["/Thing"] = [(byte)packed.Length, 0, .. packed, 1, 2, 3];
        PublicGameData.gameServerDataList
            = [new() { out_game_ip = "127.0.0.1", http_port = new Uri(web.Address).Port }];
        Script("function ServerData.currentServer() return import('PublicGameData').gameServerDataList[0] end");
        HttpModule.instance.Get("Thing?v=1", null, "", failMethod, _calls.Add);
        Game.PlayUntil(() => _calls.Count > 0 || Box.IsShown);
        Assert.Equal(["GET /Thing?v=1&language=1"], web.Requests);
        Assert.Equal(shown ?? reply, shown is null ? _calls[0] : Box.msgLabel.Text);
    }
}
