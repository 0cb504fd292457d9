/// <summary>The room in which a party gathers. Its script draws it.</summary>
[StandIn("The party room has no template and no script, and doesn't follow the queue.")]
public sealed class Ko_GameTeamReady : KoUIBehaviour
{
    public static Ko_GameTeamReady? instance;

    /// <summary>It is a custom room, with seats on both sides.</summary>
    public bool IsCustomMode;
    public TeamReadyCustomMode? customModePanel;

    public void HideReturnBtn() => TellScript("TeamReady_HideReturnBtn");

    public void ShowReturnBtn() => TellScript("TeamReady_ShowReturnBtn");

    public void FriendAgreeInvite(int uid) => TellScript("TeamReady_FriendAgreeInvite", uid);

    public void FriendRefuseInvite(int uid, string name) => TellScript("TeamReady_FriendRefuseInvite", uid, name);

    public void LeaveTeam() => UIContextMgr.Pop();

    internal static void TellScript(params object[] nameAndValues)
        => Quorra.Util.CallMethod("Game", "EventSendMessage", nameAndValues);
}
