using Sideline;

namespace Zanra;

/// <summary>Holds the panel with the player's statistics, and finds its figures.</summary>
public partial class PresentConditionManager : Component
{
    public UIPresentCondition? ui { get => field.OrNull(); set; }

    public ZanraLobby2Game.PlayerResult? GetUserResult()
        => Viewer.Watched is { } player ? GameManager.Current.analyzer?.GetCharacterResult(player) : null;
}
