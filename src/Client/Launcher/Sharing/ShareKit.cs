using System.Collections;
using Sideline;

/// <summary>Asks the device to share something on a social platform, and tells in the next frame how it went.</summary>
public sealed class ShareKit : Component
{
    public ResultHandler? authHandler;
    public ResultHandler? shareHandler;
    public ResultHandler? showUserHandler;
    public ResultHandler? getFriendsHandler;
    public ResultHandler? followFriendHandler;
    public Action<string, Hashtable?>? restoreSceneHandler;

    private static readonly DeviceObject s_kit = new(DeviceCalls.Sharing);

    private int _lastRequest;

    public delegate void ResultHandler(int request, State state, Platform platform, Hashtable result);

    public enum Platform
    {
        Twitter = 11,
        Line = 42,
    }

    public enum State
    {
        Success = 1,
        Fail = 2,
        Cancel = 3,
    }

    public enum ContentType
    {
        Text = 1,
        Image = 2,
        Link = 4,
    }

    public void Authorize(Platform platform) => Ask("authorize", platform, null, authHandler);

    /// <summary>Shares at once.</summary>
    public void Share(Platform platform, Dictionary<string, object> content)
        => Ask("share", platform, content, shareHandler);

    /// <summary>Lets the player edit what he shares.</summary>
    public void ShowEditor(Platform platform, Dictionary<string, object> content)
        => Ask("showEditor", platform, content, shareHandler);

    /// <summary>What is kept of the player's authorisation, as JSON.</summary>
    public string GetAuthInfo(Platform platform) => $"{s_kit.CallStatic("getAuthInfo", platform)}";

    private void Ask(string method, Platform platform, Dictionary<string, object>? content, ResultHandler? handler)
    {
        int request = ++_lastRequest;
        object? refusal = s_kit.CallStatic(method, platform, content);
        Hashtable result = refusal is null ? [] : new() { ["msg"] = refusal, ["stack"] = "" };
        Engine.Current.Post(
            () => handler?.Invoke(request, refusal is null ? State.Success : State.Fail, platform, result));
    }
}
