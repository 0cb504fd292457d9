using Sideline;

namespace Zanra;

/// <summary>Holds the panel with the player's statistics, and finds its figures.</summary>
public partial class PresentConditionManager : Component
{
    public UIPresentCondition? ui { get => field.OrNull(); set; }

    /// <summary>The figures of whom the user plays, or follows; in team control those of his whole team.</summary>
    public IEnumerable<ZanraLobby2Game.PlayerResult> GetUserResults()
        => Character.GetAll()
            .Where(each => Viewer.Watches(each) || (GameModeHelper.isTeamControl && each.isUsersOwn))
            .Select(GameManager.Current.analyzer.GetCharacterResult)
            .OfType<ZanraLobby2Game.PlayerResult>();
}
