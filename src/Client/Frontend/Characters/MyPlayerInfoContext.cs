/// <summary>The window with a character's story.</summary>
/// <param name="charid">The character; 0 for whom the player looks at.</param>
/// <param name="characterView">The script that shows him on the screen below, if one does.</param>
public sealed class MyPlayerInfoContext(int charid = 0, LuaTable? characterView = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/MyPlayerInfo.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context Example => new MyPlayerInfoContext(2);

    public int charid { get; } = charid > 0 ? charid : Ko_GameMyCharacters.charID;

    public LuaTable? characterView { get; } = characterView;
}
