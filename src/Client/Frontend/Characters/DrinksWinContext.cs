/// <summary>The window in which a character drinks.</summary>
/// <param name="heroID">The character.</param>
public sealed class DrinksWinContext(int heroID) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/DrinksWin.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context? Example => UsersDataManager.instance.playerList is [CharacterData first, ..]
        ? new DrinksWinContext(first.characterID)
        : null;

    public readonly int heroID = heroID;
}
