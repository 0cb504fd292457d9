using Key = HqFuncSocket.MatchStatusKey;

public sealed class FunctionSocketTests : IDisposable
{
    private const string Success = """[{"err":0,"detail":{}}]""";

    private readonly ScriptGame _game = new();
    private readonly SilentBackEnd _backEnd;
    private readonly List<string> _calls = [];

    public FunctionSocketTests()
    {
        _backEnd = SilentBackEnd.OfFunctions(_game.Engine);
        MatchManager.isActived = false;
    }

    private static HqFuncSocket Socket => HqFuncSocket.instance;

    public void Dispose()
    {
        _backEnd.Dispose();
        _game.Dispose();
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void AReplyRunsItsRequestsCallbacksInOrderAndOnce()
    {
        Ask(retries: true, query: "a=\"\\\n", json: "{\"b\":1}");
        Assert.Equal(["""{"key":"2001","path":"/GetPlayers","query":"a=\"\\\n","params":{"b":1}}"""], _backEnd.Heard());
        _backEnd.Say(2002, Success);
        _backEnd.Say(2001, Success);
        _backEnd.Say(2001, Success);
        Assert.Equal(["before", Success, "after"], _calls);
    }

    [Fact]
    public void WhatWaitsForALineIsGivenUpWithIt()
    {
        MatchManager.isActived = true;
        Socket.InitConnect("127.0.0.1", 1);
        HttpModule.instance.GetPush(null);
        using SilentBackEnd next = SilentBackEnd.OfFunctions(_game.Engine);
        HttpModule.instance.GetPush(null);
        _game.Run(1);
        Assert.Single(next.Heard(), message => message.Contains("GetLuaInfo"));

        // Sent again on the next line, it would log in a second time there. Nobody keeps this one alive.
        MatchManager.isActived = false;
        using SilentBackEnd last = SilentBackEnd.OfFunctions(_game.Engine);
        _game.Run(HqFuncSocket.TIME_OUT_SECONDS + 1);
        Assert.DoesNotContain(last.Heard(), message => message.Contains("GetLuaInfo"));
    }

    [Theory]
    [InlineData("/login", 2007)]
    [InlineData("/SdkLogin", 2008)]
    [InlineData("/GetLuaInfo", 2211)]
    [InlineData("/Unheard", 2204)]
    public void AReplyWithoutACallbackGoesToTheScriptsUnderItsFunctionsNumber(string path, int number)
    {
        _game.Do($"EventManager.AddListener({number}, _G, function(_, text) got = text end)");
        Socket.FuncSendMsg(path, "", false, callAfter: () => _calls.Add($"{_game.Do("return got")}"));
        _backEnd.Say(2001, Success);
        Assert.Equal([Success], _calls);
    }

    [Fact]
    public void ScriptsFindEveryPushInTheSocketAndAmongItsFunctions()
    {
        foreach (Key push in Enum.GetValues<Key>())
        {
            string names = $"s.MatchStatusKey.{push}, s.FuncNetTag.{push}";
            Assert.Equal($"{push},{push}", _game.Say($"local s = import 'HqFuncSocket'; return {names}"));
            Assert.Equal((int)push, (int)Enum.Parse<HqFuncSocket.FuncNetTag>($"{push}"));
        }
    }

    [Fact]
    public void TagsWrapAndSkipThoseThatWait()
    {
        Ask(retries: false);
        HqFuncSocket.tagKey = 8998;
        Assert.Equal([8999u, 2000u, 2002u], [Socket.IncrTagKey(), Socket.IncrTagKey(), Socket.IncrTagKey()]);
    }

    [Fact]
    public void ALateRequestIsSentThreeTimesAndThenCostsTheConnection()
    {
        Ask(retries: true);
        Ask(retries: false);
        List<string> first = _backEnd.Heard();
        foreach (int again in (int[])[1, 2])
        {
            Assert.Empty(HeardIn(9.8));
            Assert.Equal([first[0]], HeardIn(0.3));
        }

        _backEnd.Say(2002, Success);
        Assert.InRange(SecondsUntilLost(), 5, 10.1);
        _backEnd.AcceptAgain();
        _backEnd.Say(2001, Success);
        Assert.Empty(_calls);
    }

    [Fact]
    public void ThreeUnansweredKeepAlivesCostTheConnectionButOnlyInTheLobby()
    {
        Assert.Empty(HeardIn(20));
        MatchManager.isActived = true;

        // Connecting anew must not double the routines.
        using SilentBackEnd second = SilentBackEnd.OfFunctions(_game.Engine);
        Assert.InRange(SecondsUntilLost(), 7.6, 10.1);
        Assert.Equal(["/InitConnect", "/InitConnect"], second.HeardRequests().Select(sent => sent.Split('?')[0]));
    }

    [Fact]
    public void AnAnswerToAKeepAliveClearsTheCountAndMayGiveThePing()
    {
        HeardIn(10);
        Socket.heartReply = 2;
        _backEnd.Say(1099, $$$"""[{"detail":{"tick":"{{{_game.Engine.Clock.Real - 3}}}"}}]""");
        Assert.Equal(0, Socket.heartReply);
        Assert.InRange(HqSocket.PING, 3, 9);
    }

    [Fact]
    public void HandlersOfAPushAreAddedReplacedAndRemoved()
    {
        HqSocket.CallBackData second = _ => _calls.Add("second");
        Socket.AddMatchSocketMsg(Key.CustomNotice, null, _ => _calls.Add("replaced"));
        Socket.AddMatchSocketMsg(Key.CustomNotice, null, _ => _calls.Add("first"));
        Socket.AddMatchSocketMsg(Key.CustomNotice, null, second, addCallBack: true);
        _backEnd.Say((int)Key.CustomNotice, Success);
        Socket.RemoveMatchSocketDic(Key.CustomNotice, null, second);
        _backEnd.AcceptAgain();
        _backEnd.Say((int)Key.CustomNotice, Success);
        Assert.Equal(["first", "second", "first"], _calls);
    }

    [Fact]
    public void WhatWasSaidJustBeforeTheLineEndedIsHeard()
    {
        Socket.AddMatchSocketMsg(Key.CustomNotice, null, _ => _calls.Add("heard"));
        _backEnd.Send(SilentBackEnd.Frame((int)Key.CustomNotice, Success));
        _backEnd.HangUp();
        _game.Engine.Step();
        Assert.Equal(["heard"], _calls);
    }

    [Fact]
    public void AFailingHandlerLosesOnlyItsOwnFrame()
    {
        Socket.AddMatchSocketMsg(Key.CustomNotice, null, _ => throw new InvalidOperationException("broken"));
        _backEnd.Say((int)Key.CustomNotice, Success);
        Assert.True(Socket.IsConnected());
        Assert.Contains("broken", Assert.Single(_game.Errors));
        _game.Errors.Clear();
    }

    [Fact]
    public void AFrameThatCannotBeReadBringsANewConnection()
    {
        _backEnd.Send(SilentBackEnd.Frame(2001, "not scrambled!", isPacked: false));

        // The gap between the two connections can be over before a frame is.
        _backEnd.PlayInRealTimeUntil(() => !Socket.IsConnected() || _backEnd.IsCalledAgain);
        _backEnd.AcceptAgain();
    }

    [Fact]
    public void ARequestWithoutAConnectionWaitsForOneAndForTheLobby()
    {
        Socket.SetReConnectStatus();
        HttpModule.instance.GetPush();
        _backEnd.AcceptAgain();
        Assert.Empty(HeardIn(1));
        MatchManager.isActived = true;
        Assert.Contains(HeardIn(0.25), sent => sent.Contains("/GetLuaInfo"));
    }

    [Fact]
    public void ALongTimeWithoutALineLeavesNoHeapOfQuestions()
    {
        MatchManager.isActived = true;
        UsersDataManager.instance.playUserData.sid = "session";
        Socket.Close();
        for (int frame = 0; frame < 5 * 60 * 60; frame++)
        {
            _game.Engine.Step();
        }

        Socket.RenewConnect();
        _backEnd.AcceptAgain();
        Assert.DoesNotContain(HeardIn(1), sent => sent.Contains("/GetNotice"));
        MatchManager.isActived = false;
        Assert.Contains(HeardIn(16), sent => sent.Contains("/GetNotice"));
    }

    [Fact]
    public void ALongMessageGoesOutWholeAndOneThatIsTooLongNotAtAll()
    {
        string text = new('x', 20_000);
        Socket.SendMsg(new string('x', 70_000));
        Socket.SendMsg(text);
        Assert.Equal([text], _backEnd.Heard());
    }

    private void Ask(bool retries, string query = "", string json = "") => Socket.FuncSendMsg(
        "/GetPlayers", query, retries, () => _calls.Add("before"), _calls.Add, () => _calls.Add("after"), _calls.Add,
        json);

    private List<string> HeardIn(double seconds)
        => [.. Enumerable.Range(0, (int)(seconds * 60)).SelectMany(_ => _backEnd.Heard())];

    private double SecondsUntilLost()
    {
        int frames = 0;
        for (; Socket.IsConnected() && frames < 60 * 60; frames++)
        {
            _game.Engine.Step();
        }

        return frames / 60.0;
    }
}
