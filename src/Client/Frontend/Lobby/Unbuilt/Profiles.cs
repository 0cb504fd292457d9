/// <summary>
/// Carries a team member's data to the account card, or null when the caller gives none.
/// </summary>
[StandIn("the card of an account")]
public sealed class MyUserInfoContext(TeamUserData? data = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/MyUserInfoPanel.prefab", ["ZanraGame_Main/POP"])
{
    public readonly TeamUserData? data = data;
}
