using Ko;
using Quorra;
using Sideline;
using Zanra.Engine;

public sealed class StartUpTests
{
    [Fact]
    public void The_generator_starts_every_service_and_a_second_one_nothing()
    {
        using PackedGame game = new PackedGame();
        File.WriteAllBytes(game.FileOf(Manifest.FileName), new Manifest([]).ToFile());
        new SceneObject("GlobalGenerator").Add<GlobalGenerator>();
        new SceneObject("Another").Add<GlobalGenerator>();
        game.Run(0.1);

        SceneObject home = Scene.Find("GameManager")!;
        Assert.Same(game.Engine.Scenes.Persistent, home.Scene);
        Assert.Same(home.Get<Quorra.ResourceManager>(), ResourceManager.Instance);
        Assert.Single(home.GetAllInChildren<Quorra.GameManager>());
        foreach (string name in (string[])["LuaScriptMgr", "PanelManager", "SoundManager", "TimeManager",
            "NetworkManager", "ThreadManager",
            "GameManager", "PoolManager", "UIContextManager", "KoPOPWINMgr"])
        {
            Assert.NotNull(AppFacade.Instance.GetManager<object>(name));
        }

        AppFacade.Instance.SendMessageCommand("UpdateMessage", "almost there");
        Assert.Equal("almost there", Scene.Find<AppView>()!.message);
    }

    [Fact]
    public void The_launcher_hands_over_and_the_title_loads_the_lobbys_texts()
    {
        using PackedGame game = new PackedGame()
            .Texts("assets/zanralobby/text/text", ("assets/zanralobby/text/text/1001.txt", "smile"),
                ("assets/zanralobby/text/text/Note.txt", "note"))
            .Text("assets/zanrashare/res/tables/LocalizedList.csv",
                "greeting,,Hello,你好,,\nshort,안녕\ngreeting,,Again,,,\n")
            .Text("Assets/ZanraGame/Res/Tables/StringTable_Ingame.csv", "bye,,Bye\\nnow,,,\n")
            .Text("Assets/ZanraShare/Res/Tables/LocalizedString.csv", "key,KOR,ENG,CHN,TWN,JPN\nbye,,,,,[r]じゃ\\rね\n")
            .Text(Config.RecordFile.Folder + "CharacterExp.bytes", "\0\0")
            .Text(Config.RecordFile.Folder + "UserExp.bytes", "\0\0")
            .Text(Config.RecordFile.Folder + "ExpPotion.bytes", "\0\0")
            .Text(LuaTarget.AssetOf("Boot"), "CSEvent = { OnGameEnter = function() end }")
            .Text(LuaTarget.AssetOf("Logic/Game"), "")
            .Start();
        game.Engine.ProblemFound += _ => { };
        new SceneObject("Launcher").Add<GameLauncher>();
        game.Run(0.1);
        Assert.Equal((EnumLauncherStatus.Done, EnumLauncherResult.Succeeded, 1),
            (Launcher.Inst.Status, Launcher.Inst.Result, Launcher.Inst.PreloadResourceProgress));

        bool isDone = false;
        Quorra.GameManager.Instance!.OnResourceInited(() => isDone = true);
        Assert.True(isDone);
        Assert.Equal(["1001"], PublicDataManager.AllEmojiIDs);
        Assert.Equal("note", AssetBundleLoader.LoadTextAsset("anywhere/", "NOTE.txt")?.Text);
        Assert.Equal(("Hello", "じゃ\nね", "short"),
            (Localization.Localize("greeting"), Localization.Localize("bye"), Localization.Localize("short")));
        LocalUserData.language = Language.CHN;
        Assert.Equal(("你好", "Bye\nnow"), (Localization.Localize("greeting"), Localization.Localize("bye")));
        LocalUserData.language = Language.KOR;
        Assert.Equal("안녕", Localization.Localize("short"));
        Assert.Null(Localization.Localize(null));
        PublicDataManager.LocalTextData.Clear();
    }

    [Fact]
    public void A_message_reaches_its_command_or_else_its_views()
    {
        using Engine engine = new();
        Listener view = new();
        Facade.Controller.Register(view, ["news", "more"]);
        AppFacade.Instance.SendMessageCommand("news", 1);
        AppFacade.Instance.RegisterCommand("news", typeof(Noting));
        AppFacade.Instance.SendMessageCommand("news", 2);
        AppFacade.Instance.RemoveCommand("news");
        Facade.Controller.Remove(view, ["news"]);
        AppFacade.Instance.SendMessageCommand("news", 3);
        AppFacade.Instance.SendMessageCommand("more", 4);
        Facade.Controller.Remove(view, ["more"]);
        Assert.Equal([1, 4], view.Heard);
        Assert.Equal(2, Noting.Last);
    }

    private sealed class Listener : IView
    {
        public List<object?> Heard { get; } = [];

        public void OnMessage(FacadeMessage message) => Heard.Add(message.Body);
    }

    private sealed class Noting : ControllerCommand
    {
        public static object? Last { get; private set; }

        public override void Execute(FacadeMessage message) => Last = message.Body;
    }
}
