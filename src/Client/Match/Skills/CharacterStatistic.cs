namespace Zanra;

/// <summary>How well a player does things.</summary>
public partial class CharacterStatistic(Character character)
{
    public Character character { get; } = character;
}
