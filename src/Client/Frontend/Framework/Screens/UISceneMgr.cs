using System.Collections;
using Quorra;
using Sideline;

/// <summary>
/// Switches between the scenes of the game. It is made when needed, and ends with a switch behind its view.
/// </summary>
public sealed class UISceneMgr : View
{
    private const string TemplatePath = "assets/zanralobby/res/prefab/popwin/popwinii/uiscenemgr.prefab";
    private const string ViewPath = "Assets/ZanraLobby/Res/Prefab/UIPanel/UILoading/UILoading.prefab";
    private const string SceneFolder = "assets/zanralobby/scene/";
    private const string SceneEnding = ".scene";
    private const double SecondsBetweenLooks = 0.05;

    /// <summary>The screens that the lobby may open with.</summary>
    private static readonly string[] s_firstScreens =
    [
        "assets/zanralobby/res/prefab/functionpanel/zanragame_title/ZanraGame_Title.prefab",
        "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameMain.prefab",
        "assets/zanralobby/res/prefab/functionpanel/gameresult/GameResult.prefab",
        "assets/zanralobby/res/prefab/functionpanel/gameresult/storygameresult.prefab",
    ];

    private static UISceneMgr? instance_;

    /// <summary>Told at the end of a switch behind the loading view.</summary>
    public LoadAsyncDone? LoadAsyncDoneHandle;

    /// <summary>What covers the screen between two scenes.</summary>
    public SceneLoading? sceneLoading;

    /// <summary>The scene that is being loaded behind the view.</summary>
    public string scene_name = "";

    private readonly List<string> listname = [];

    /// <summary>Called before the scene begins to load.</summary>
    public delegate void LoadPre();

    /// <summary>Called once, when the scene stands but is still covered.</summary>
    public delegate void Loading();

    /// <summary>Called when the player sees the scene.</summary>
    public delegate void LoadAfter();

    /// <summary>Called last of all.</summary>
    public delegate void LoadAsyncDone();

    public static UISceneMgr instance
    {
        get
        {
            if (instance_ == null)
            {
                instance_ = AssetBundleLoader.LoadPrefab(TemplatePath)?.Copy<UISceneMgr>()
                    ?? new SceneObject(nameof(UISceneMgr)).Add<UISceneMgr>();
                instance_.Init();
                instance_.Object.Persist();
            }

            return instance_;
        }
    }

    /// <summary>Whether there is no switcher at the moment.</summary>
    public static bool isEmpty => instance_ == null;

    /// <summary>Whether there is a scene of the lobby to switch to. If not, the player is told.</summary>
    public static bool IsBuilt(string name) => LobbyGuard.IsBuilt(SceneFolder + name + SceneEnding);

    /// <summary>Fetches the loading view, and rests.</summary>
    public void Init()
    {
        Object.Active = false;
        sceneLoading ??= AssetBundleLoader.LoadPrefab(ViewPath)?.Copy<SceneLoading>(Object);
        sceneLoading?.Object.Active = false;
    }

    /// <summary>Loads a scene in place of the others, or beside them, at the beginning of the next frame.</summary>
    public Sideline.SceneLoading LoadSceneWithBundlePath(string path, string name, bool isAdded = false)
    {
        listname.Clear();
        CleanUp();
        return Begin(path, isAdded, Pace.AtOnce);
    }

    /// <summary>
    /// Loads a scene in place of the others, or beside them, across frames and without a loading view.
    /// </summary>
    public Sideline.SceneLoading LoadSceneAsyncWithBundlePath(string path, string name, bool isAdded = false)
    {
        CleanUp();
        Object.Active = false;
        return Begin(path, isAdded, Pace.Gradual);
    }

    /// <summary>
    /// Switches to a scene of the lobby behind a loading view. The views of all screens go; the stack stays.
    /// </summary>
    public void LoadSceneAsync(
        string name,
        SceneLoading.LoadingType type,
        Loading? Asyc_Load_action = null,
        LoadAfter? Asyc_LoadDone_action = null,
        LoadPre? Asyc_LoadPre_action = null)
    {
        if (!IsBuilt(name))
        {
            return;
        }

        CleanUp();
        UIContextMgr.ClearAll();
        Object.Active = true;

        // Without a login there is no lobby to show the result in: it then has a plain scene of its own. So has the result
        // of a test match, which earns nothing.
        if (name == "gameResult" && UsersDataManager.instance.playUserData is { sid.Length: > 0 } && !TestMatch.IsPlayed)
        {
            HandleGameResult();
            LoadSceneWithBundlePath(SceneFolder + "gametempgomain", "gameTempGoMain");
            return;
        }

        if (name == "launch")
        {
            PublicGameData.isNotFirstLogin = false;
            PublicGameData.ClearServerList();
        }

        if (listname.LastOrDefault() != name)
        {
            Run(AsynchronousLoad(name, type, Asyc_Load_action, Asyc_LoadDone_action, Asyc_LoadPre_action));
        }
    }

    /// <summary>Has the scripts gather the result of the match, and puts its screen on the stack.</summary>
    public void HandleGameResult()
    {
        LuaManager?.CallLuaFunction("GameResultDataLoader.StartLoader");
        GetResultPanel(GameManager.Instance?.resultDataLoader);
    }

    /// <summary>Puts a result on the stack in place of an earlier one. The lobby shows it when it is entered.</summary>
    public void GetResultPanel(KoGameResultDataLoader? _resultDataLoader)
    {
        if (UIContextMgr.GetCurrentUIContext() is Ko_GameStoryResultContext or Ko_GameResultContext)
        {
            UIContextMgr.RemoveCurrentContxt();
        }

        UIContextMgr.PushNewContextOnPeek(CommonData.storyGameMode == ZanraLobby2Game.StoryGameMode.None
            ? new Ko_GameResultContext(_resultDataLoader)
            : new Ko_GameStoryResultContext(
                _resultDataLoader,
                ZanraGameStoryDataLoader.Stages.FirstOrDefault(stage => stage.ID == CommonData.storyID)));
    }

    /// <summary>Ends the switcher; the next switch has a new one.</summary>
    public void DestroySelef()
    {
        instance_ = instance_ == this ? null : instance_;
        Object.Destroy();
    }

    private static void CleanUp()
    {
        LuaManager?.PrepareSwitchSceneGC();
        Tween.All.KillAll();
    }

    private static Sideline.SceneLoading Begin(string path, bool isAdded, Pace pace)
        => isAdded ? Scene.Add(path + SceneEnding, pace) : Scene.Load(path + SceneEnding, pace);

    private static IEnumerator LoadUIGameAsset()
    {
        do
        {
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
        while (ZanraGame_Main.g_UIGameAsset is null);
    }

    private IEnumerator AsynchronousLoad(
        string name, SceneLoading.LoadingType type, Loading? loading, LoadAfter? after, LoadPre? pre)
    {
        listname.Add(name);
        int turn = listname.Count;
        sceneLoading?.SetLoadingType(type);
        sceneLoading?.Object.Active = true;
        sceneLoading?.SetProgress(0);
        scene_name = name;
        yield return null;

        pre?.Invoke();
        sceneLoading?.SetProgress(0.5f);
        Sideline.SceneLoading load = Begin(SceneFolder + name, isAdded: false, Pace.Gradual);
        yield return load;

        sceneLoading?.SetProgress(load.Progress / 1.2f);
        loading?.Invoke();
        yield return null;

        if (load.Error is null && scene_name.Equals("gameMain", StringComparison.OrdinalIgnoreCase))
        {
            yield return AwaitLobby();
        }

        sceneLoading?.Object.Active = listname.Count > turn;
        after?.Invoke();
        LoadAsyncDoneHandle?.Invoke();

        // The new scene or a callback may have begun another switch, which would end with this object.
        if (listname.Count <= turn)
        {
            DestroySelef();
        }
    }

    private IEnumerator AwaitLobby()
    {
        while (!Array.Exists(s_firstScreens, KoNoScenceWinMgr.noScenceMgr.ContainsKey))
        {
            yield return Wait.Seconds(SecondsBetweenLooks);
            if (listname.Count == 0)
            {
                // The first screen has come and has led on, as with the link to a match.
                yield break;
            }
        }

        sceneLoading?.SetProgress(0.9f);
        Util.CallMethod("Game", "FindTutorial");
        yield return LoadUIGameAsset();
        sceneLoading?.SetProgress(1);
    }
}
