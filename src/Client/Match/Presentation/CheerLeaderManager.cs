/*
 * Accepts state changes and display requests for the cheerleaders without acting on them: every
 * method here has an empty body, so arguments go unread and the order of calls makes no
 * difference.
 */
using Sideline;

namespace Zanra;

/// <summary>The cheerleaders beside the court.</summary>
[StandIn("There are no cheerleaders.")]
public partial class CheerLeaderManager : Component
{
    public void OnGameStateChanged(GameState state)
    {
    }

    public void OnBallStateChanged(BallState state)
    {
    }

    public void OnCharacterStateChanged(CharacterState state, Character character)
    {
    }

    public void SetCheerLeader(Character character)
    {
    }

    public void SetNameTag(bool active)
    {
    }

    public void SetHighlightScene()
    {
    }

    public void SetPositions()
    {
    }
}
