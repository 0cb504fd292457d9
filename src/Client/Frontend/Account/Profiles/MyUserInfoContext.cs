/// <summary>The card of an account.</summary>
/// <param name="profile">The account; none for a script that shows one by itself.</param>
public sealed class MyUserInfoContext(TeamUserData? profile = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/MyUserInfoPanel.prefab", ["ZanraGame_Main/POP"])
{
    public readonly TeamUserData? teamUserData = profile;

    /// <summary>Handed to the card's script.</summary>
    public readonly LuaTable? table;

    public MyUserInfoContext(LuaTable table)
        : this(LuaUtil.LuaTable2TeamUserData(table)) => this.table = table;

    /// <summary>The user's own.</summary>
    internal override void Visit() => MyUserInfo.ShowOf(UsersDataManager.instance.playUserData.uid);
}
