using Sideline;

namespace Zanra;

/// <summary>A special move in which the player slips through gaps, and leaves a trail of himself.</summary>
public abstract class GhostRun : CharacterBehaviour
{
    /// <summary>The player's radius during the move, in metres.</summary>
    public const float fixedRadius = 0.1f;

    /// <summary>The player's radius before the move, in metres; none while it isn't running.</summary>
    private float? ordinaryRadius;

    protected bool isRunning => ordinaryRadius is not null;

    protected override void OnEnabled()
    {
        // An action is also enabled for a moment when it is given to its character.
        if (character.OrNull()?.currentBehaviour == this)
        {
            ordinaryRadius = character.radius;
            character.radius = fixedRadius;
            character.EnableMotionGhost(ID.None);
        }
    }

    protected override void OnDisabled()
    {
        if (ordinaryRadius is { } radius && character != null)
        {
            character.radius = radius;
            character.DisableMotionGhost();
        }

        ordinaryRadius = null;
    }
}
