/// <summary>The window with a character's ratings at his first and at his last level.</summary>
/// <param name="type">2 if the id is a character's, else it is a look's.</param>
/// <param name="id">Whose ratings.</param>
public sealed class KoHeroAttributeUIWinContext(int type = 2, int id = 2) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/CharacterAttributeUiWin.prefab", ["ZanraGame_Main/POP"])
{
    public int type { get; } = type;

    public int id { get; } = id;
}
