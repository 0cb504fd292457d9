using System.Text.Json.Nodes;
using BackEnd;
using Sideline;

/// <summary>A user who is logged in, with the scripts running, before the lobby's empty layers.</summary>
public abstract class OnlineLobby : IDisposable
{
    protected OnlineLobby()
    {
        User = new Player(Game.Game);
        LuaScriptMgr.Current.Start();
        Ko.LocalUserData.language = Ko.Language.ENG;
        SceneObject lobby = new("ZanraGame_Main");
        foreach ((int order, string layer) in ((string[])["BP", "POP", "POP2", "EffectPool"]).Index())
        {
            new SceneObject(layer, lobby).Add<Canvas>(canvas => canvas.Order = order);
        }

        KoGameMainUIStart.Instance = new SceneObject("Start") { Active = false }.Add<KoGameMainUIStart>();
        KoGameMainUIStart.Instance.EffectPool = lobby.Find("EffectPool")?.Add<FloatingEffectPool>();
        Uid = Game.LogIn();
    }

    protected static MatchManager Manager => MatchManager.instance;

    protected OnlineGame Game { get; } = new();

    protected Player User { get; }

    protected int Uid { get; }

    public void Dispose()
    {
        Problem[] problems = [.. Game.Game.Problems];
        Game.Dispose();
        Assert.Empty(problems);
    }

    protected static object? Script(string code) => LuaScriptMgr.Current.DoString(code)?[0];

    /// <summary>Has the back end push a detail, and plays until it is handled.</summary>
    protected void Push(PushKey key, string detail) => PushElement(key, $$"""{"err":0,"detail":{{detail}}}""");

    protected void PushElement(PushKey key, string element)
    {
        BeginPush(key, element);
        bool isThrough = false;
        HttpModule.instance.GetPush(callBack: _ => isThrough = true);
        Game.PlayUntil(() => isThrough || !HqFuncSocket.instance.IsConnected());
    }

    /// <summary>Has the back end push an element, which nobody has waited for yet.</summary>
    protected void BeginPush(PushKey key, string element) => Game.Server.Peek(world =>
    {
        world.Players.Find(Uid)?.Push(key, new WholeElement(Assert.IsType<JsonObject>(JsonNode.Parse(element))));
        return true;
    });

    protected void Read(string words) => Game.PlayUntil(() => Player.Words.Contains(words), words);
}
