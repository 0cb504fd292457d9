using System.Collections;
using Newtonsoft.Json;
using Sideline;
using static ShareKit;

/// <summary>Sharing for scripts. The player hears of a share's success or failure; all else is only logged.</summary>
public sealed class ShareKitHelper : Component
{
    private const string TemplatePath = "assets/zanralobby/res/prefab/functionpanel/gameinit/ShareKitPlugin.prefab";

    private ShareKit? ssdk;

    public static ShareKitHelper? Instance { get; private set; }

    public static void Initialize()
    {
        if (Instance == null)
        {
            AssetBundleLoader.LoadPrefab(TemplatePath)?.Copy();
        }
    }

    public static void OnRestoreScene(string path, Hashtable? parameters) => Log.Info($"{path} {Json(parameters)}");

    public void AuthorizePlatform(int platform) => ssdk?.Authorize((Platform)platform);

    public void OnShare(string? imgPath, int platform, string? shareType, string? text, string? url)
    {
        Dictionary<string, object> content = [];
        foreach ((string key, string? value)
            in ((string, string?)[])[("imagePath", imgPath), ("text", text), ("url", url)])
        {
            if (!string.IsNullOrEmpty(value))
            {
                content[key] = value;
            }
        }

        content["shareType"] = shareType switch
        {
            ShareInfo.TYPE_LINK => ContentType.Link,
            ShareInfo.TYPE_TEXT => ContentType.Text,
            _ => ContentType.Image,
        };
        Log.Info("shareText:" + text);
        if ((Platform)platform == Platform.Line)
        {
            ssdk?.Share(Platform.Line, content);
        }
        else
        {
            ssdk?.ShowEditor((Platform)platform, content);
        }
    }

    public void TestShare() => ssdk?.ShowEditor(Platform.Twitter, new()
    {
        ["text"] = "this is a test string....",
        ["imageUrl"] = "https://example.com/picture.png",
        ["site"] = "Example",
        ["siteUrl"] = "https://example.com/",
        ["url"] = "https://example.com/",
        ["title"] = "test title",
        ["comment"] = "test description",
        ["shareType"] = ContentType.Image,
    });

    public void OnShareResultHandler(int request, State state, Platform platform, Hashtable result)
    {
        if (state == State.Fail)
        {
            LuaScriptMgr.Instance?.CallLuaFunction("CommonUlities.ShowUIPopWinOK", result["msg"]);
        }

        if (Succeeded(state, result, () => "share successfully - share result :" + Json(result)))
        {
            CommonFunc.ShowFloatEffect(Localization.Localize("Share_Succeeded"));
        }
    }

    public void OnAuthResultHandler(int request, State state, Platform platform, Hashtable result)
        => Succeeded(
            state,
            result,
            () => $"authorize success !Platform :{platform}{(result.Count > 0 ? "result:" + Names(result) : "")}");

    public void OnGetUserInfoResultHandler(int request, State state, Platform platform, Hashtable result) => Succeeded(
        state,
        result,
        () => $"get user info result :\n{Json(result)}\nAuthInfo:{Names(AuthInfo(platform))}"
            + $"\nGet userInfo success !Platform :{platform}");

    public void OnGetFriendsResultHandler(int request, State state, Platform platform, Hashtable result)
        => Succeeded(state, result, () => $"get friend list result :\n{Json(result)}");

    public void OnFollowFriendResultHandler(int request, State state, Platform platform, Hashtable result)
        => Succeeded(state, result, () => "Follow friend successfully !");

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        if (Instance == null)
        {
            Instance = this;
            Object.Persist();
        }
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        ssdk = Get<ShareKit>() ?? throw new InvalidOperationException($"{Object.Path} has no {nameof(ShareKit)}.");
        ssdk.authHandler = OnAuthResultHandler;
        ssdk.shareHandler = OnShareResultHandler;
        ssdk.showUserHandler = OnGetUserInfoResultHandler;
        ssdk.getFriendsHandler = OnGetFriendsResultHandler;
        ssdk.followFriendHandler = OnFollowFriendResultHandler;
        ssdk.restoreSceneHandler = OnRestoreScene;
    }

    private Hashtable? AuthInfo(Platform platform)
        => JsonConvert.DeserializeObject<Hashtable>(ssdk?.GetAuthInfo(platform) ?? "");

    private static string Json(Hashtable? table) => JsonConvert.SerializeObject(table);

    /// <summary>An authorisation holds the player's token, so the log gets only the names of its members.</summary>
    private static string Names(Hashtable? table) => JsonConvert.SerializeObject(table?.Keys);

    private static bool Succeeded(State state, Hashtable result, Func<string> success)
    {
        string? line = state switch
        {
            State.Success => success(),
            State.Fail => $"fail! throwable stack = {result["stack"]}; error msg = {result["msg"]}",
            State.Cancel => "cancel !",
            _ => null,
        };
        if (line is not null)
        {
            Log.Info(line);
        }

        return state == State.Success;
    }
}
