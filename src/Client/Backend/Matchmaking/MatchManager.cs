using Sideline;

/// <summary>Follows the back end's pushes from the queue to the ready room, for as long as the user is in the lobby.</summary>
[StandIn("queues, the ready check, parties and the lobby's notices")]
public sealed partial class MatchManager : View
{
    /// <summary>The user is in the lobby. Outside it the match channel is silent.</summary>
    public static bool isActived = true;

    private static MatchManager? instance_;

    public static MatchManager instance => instance_ = instance_.OrNull() ?? Scene.Find<MatchManager>() ?? Create();

    /// <summary>Switching off ends the manager, and the chat unless the user goes to watch a match.</summary>
    public static void SetIsActived(bool active)
    {
        isActived = active;
        if (active || instance_.OrNull() is not { } manager)
        {
            return;
        }

        manager.StopRoutines();
        if (!PublicMatchData.Watch_Mode)
        {
            HqChatSocket.CloseIfOpen();
        }

        manager.Object.DestroyNow();
        instance_ = null;
        LoadingBarUI.DestroyInstance();
        Localization.Destroy();
    }

    /// <summary>The lobby begins; scripts may hook in here.</summary>
    public static void Init()
    {
    }

    /// <summary>The connection stands again.</summary>
    public void ResetMatchStatus()
    {
    }

    /// <summary>Gets the back end's notices; scripts take its place.</summary>
    public void OnSuccessGetNotice(string data)
    {
    }

    private static MatchManager Create()
    {
        SceneObject home = new(nameof(MatchManager));
        home.Persist();
        return home.Add<MatchManager>();
    }
}
