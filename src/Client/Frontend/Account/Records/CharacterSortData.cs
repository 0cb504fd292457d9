/// <summary>What decides the place of a character in a list.</summary>
public sealed class CharacterSortData
{
    public bool hasThisHero;

    /// <summary>His place among those marked as often used; -1 when he is not marked.</summary>
    public int markIndex = -1;

    /// <summary>His wins and losses.</summary>
    public LobbyPlayerData? lpd;

    /// <summary>His record in the catalogue.</summary>
    public CharacterData? cd;
}
