using System.Collections;
using Sideline;

/// <summary>
/// Reads the link that has opened the game, and keeps the room of one for watching until a script takes it.
/// </summary>
public sealed class SchemeMgr : Component
{
    private static SchemeMgr? ins;

    private string roomGuid = "";

    public SchemeMgr()
    {
        ins = this;
    }

    public static SchemeMgr? GetIns() => ins;

    /// <summary>Once, when the program starts.</summary>
    public static void OnRuntimeMethodLoad()
    {
        if (Scene.Find(nameof(SchemeMgr)) is null)
        {
            SchemeMgr links = new SceneObject(nameof(SchemeMgr)).Add<SchemeMgr>();
            links.OnGetScheme();
            links.Object.Persist();
        }
    }

    /// <summary>The room of a link such as "game://any/watch_game?guid=AB12", in small letters; else empty.</summary>
    public static string ParseRoomGuid(Uri link) => link.LocalPath == "/watch_game"
        && link.Query.Replace("?", "", StringComparison.Ordinal).ToLowerInvariant().Split(
            '=', StringSplitOptions.RemoveEmptyEntries)
            is ["guid", string guid, ..]
        ? guid
        : "";

    /// <summary>The link by which a game begins by watching a room's match.</summary>
    public static string WatchLink(string guid) => $"game://match/watch_game?guid={Uri.EscapeDataString(guid)}";

    public void OpenUrl(string url)
    {
        Log.Info("[OpenUrl] url: " + url);
        roomGuid = ParseRoomGuid(new Uri(url));
    }

    /// <summary>Hands the room out once.</summary>
    public string UseRoomGuid()
    {
        (string guid, roomGuid) = (roomGuid, "");
        return guid;
    }

    public void OnGetScheme()
    {
        Log.Info("[OnGetScheme] be called");
        if (DeviceObject.Activity.Call("getIntent") is not DeviceObject intent)
        {
            Log.Info("[OnGetScheme] intent is null");
        }
        else if (intent.Call("getData") is not DeviceObject link)
        {
            Log.Info("[OnGetScheme] uri is null");
        }
        else
        {
            OpenUrl($"{link.Call("toString")}");

            // So that the next gain of the focus does not read it again.
            intent.Call("setData", [null]);
        }
    }

    /// <inheritdoc/>
    protected override void OnFocus(bool focused)
    {
        if (focused)
        {
            Run(DelayOnGetScheme());
        }
    }

    private IEnumerator DelayOnGetScheme()
    {
        yield return Wait.Seconds(0.5);
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        OnGetScheme();
    }
}
