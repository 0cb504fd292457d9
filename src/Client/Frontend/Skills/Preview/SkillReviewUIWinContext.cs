/// <summary>The window that lists what a character can learn, to look at it.</summary>
/// <param name="heroID">The character.</param>
public sealed class SkillReviewUIWinContext(int heroID) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/SkillReviewUIWin.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context? Example => UsersDataManager.instance.playerList is [CharacterData first, ..]
        ? new SkillReviewUIWinContext(first.characterID)
        : null;

    public readonly int heroID = heroID;
}
