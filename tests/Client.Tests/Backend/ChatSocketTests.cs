using Newtonsoft.Json.Linq;

public sealed class ChatSocketTests : IDisposable
{
    private const string Beat = """{"uid":"42","account_id":"S"}""";
    private const string AskForMissed = """{"type":"7","uid":"42"}""";

    private readonly ScriptGame _game = new();
    private readonly SilentBackEnd _backEnd;

    public ChatSocketTests()
    {
        UsersDataManager.instance.playUserData = new UserData { uid = 42, userName = "A\"n\\n", sid = "S" };
        _backEnd = new SilentBackEnd(_game.Engine, Chat, port => Chat.Open("127.0.0.1", port));
    }

    private static HqChatSocket Chat => HqChatSocket.instance;

    public void Dispose()
    {
        _backEnd.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void TheFifthHeartbeatWithoutAnAnswerCostsTheConnection()
    {
        List<string> heard = [];
        while (Chat.IsConnected() && _game.Engine.Clock.Real < 60)
        {
            heard.AddRange(_backEnd.Heard());
        }

        Assert.Equal([Beat, AskForMissed, Beat, Beat, Beat], heard);
        Assert.InRange(_game.Engine.Clock.Real, 19.9, 20.3);
        _backEnd.AcceptAgain();
    }

    [Fact]
    public void AllButSignsOfLifeReachTheScripts()
    {
        _game.Do("got = {} EventManager.AddListener('ChatChannel', _G, function(_, text) got[#got + 1] = text end)");
        _backEnd.Send([.. new[] { "ok", "", "你好" }.SelectMany(text => SilentBackEnd.Frame(1, text, isPacked: false))]);
        _backEnd.PlayInRealTimeUntil(() => _game.Say("return #got") != "0");
        Assert.Equal(("你好", 0), (_game.Say("return unpack(got)"), Chat.heartReply));
    }

    [Fact]
    public void AMessageIsCutThenTrimmedAndStaysJson()
    {
        JObject message = JObject.Parse(Chat.ChatTextHandle("  " + new string('x', 38), type: 3, power: 9));
        Assert.Equal(
            "uid type stage roomid iconid name level guild_id power account_id old_accountid mac_addr udid msg frame",
            string.Join(' ', message.Properties().Select(member => member.Name)));
        Assert.All(message.PropertyValues(), value => Assert.Equal(JTokenType.String, value.Type));
        Assert.Equal(
            (new string('x', 28), "A\"n\\n", "S"),
            ($"{message["msg"]}", $"{message["name"]}", $"{message["account_id"]}"));

        Chat.GetGuildOffLineMessageLine();
        Assert.Equal([Beat, AskForMissed], _backEnd.Heard());
    }
}
