using Sideline;

/// <summary>Fills the page with a list of characters.</summary>
public sealed class SignUpTour : Component
{
    private const int Listed = 16;

    public ZanraGame_CharacterManager Manager = null!;

    /// <summary>A place of a line-up that is taken, and one that is free.</summary>
    public GameBasePlayerSlot Own = null!;
    public GameBasePlayerSlot Free = null!;

    protected override void OnStart()
    {
        HeroDataManager.LoadWithoutLobby();
        List<CharacterData> characters = [.. CharacterDataManager.characterList.Take(Listed)];
        Manager.Show(characters);
        Manager.Choose(characters[0]);
        Own.SetData(characters[0]);
        Free.SetEmpty();
    }
}
