using Sideline;

/// <summary>Lists characters, and shows the chosen one as a figure and in figures.</summary>
public sealed class ZanraGame_CharacterManager : Component
{
    /// <summary>The list, with one slot that is copied for everybody.</summary>
    public Place grid = null!;
    public CharacterDataSlot slot = null!;
    public CharacterDataInfo dataInfo = null!;
    public CharacterView heroView = null!;

    public static ZanraGame_CharacterManager? instance { get => field.OrNull(); private set; }

    /// <summary>Whom the account has.</summary>
    public List<CharacterData> playerList => UsersDataManager.instance.playerList;

    public void Show(IReadOnlyList<CharacterData> characters)
        => Utile.AddGridChild(grid, slot, characters, (character, cell) => cell.SetData(character));

    public void SetSelectObjDisappear()
        => grid.Object.GetAllInChildren<CharacterDataSlot>(inactiveToo: true).ForEach(cell => cell.SetSelectObjDisappear());

    internal void Choose(CharacterData character)
    {
        SetSelectObjDisappear();
        dataInfo.SetData(character);
        heroView.LoadCharacter(character.characterID);
    }

    /// <inheritdoc/>
    protected override void OnCreated() => instance = this;

    /// <inheritdoc/>
    protected override void OnDestroyed() => instance = ReferenceEquals(instance, this) ? null : instance;
}
