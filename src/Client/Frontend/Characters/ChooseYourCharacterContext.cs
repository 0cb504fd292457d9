/// <summary>The window in which the player chooses a character.</summary>
/// <param name="playerID">Who is chosen now.</param>
/// <param name="players">Who can be chosen.</param>
/// <param name="chosen">Gets the new choice.</param>
public sealed class ChooseYourCharacterContext(int playerID, List<CharacterData> players, Action<int> chosen)
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwiniii/ChooseYourCharacter.prefab", ["ZanraGame_Main/POP"]),
        IExample
{
    public static Context Example => new ChooseYourCharacterContext(2, CharacterDataManager.characterList, _ => { });

    public int PlayerID { get; } = playerID;

    public List<CharacterData> Players { get; } = players;

    public Action<int> Chosen { get; } = chosen;
}
