/// <summary>What can be done with a member of the user's club.</summary>
public sealed class ClubOfficeContext(MememberData member) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/ClubOffice.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public MememberData Member { get; } = member;

    public static Context? Example => UsersDataManager.instance.Club?.clubMememberList.LastOrDefault() is { } member
        ? new ClubOfficeContext(member)
        : null;
}
