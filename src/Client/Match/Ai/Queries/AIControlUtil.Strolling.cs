using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What the computer's players do between two attacks.</content>
public static partial class AIControlUtil
{
    /// <summary>The cosine of the angle by which a stroller may be off his way before he corrects it.</summary>
    private const float OnCourse = 0.96f;

    /// <summary>
    /// Where a player's stick points when an attack is over: when he has seen how it ended he walks to where the next attack
    /// will find him, and turns round there.
    /// </summary>
    public static Vector3 Stroll(Character character)
    {
        GameState match = GameManager.Current.state;
        if (GameTime.local - match.time < SecondsOfRest(character, match.turn)
            || GameManager.Current.GetBehaviour<AttackReady>()?.NextPlaceOf(character) is not { } place)
        {
            return Vector3.Zero;
        }

        Vector3 way = (place.AsVector3() - character.position).YZero();
        if (way.Length() > (character.input.isMoving ? 0.25f : 0.7f))
        {
            // The stick knows few directions: whoever always took the nearest would tremble between two.
            Vector3 heading = character.input.move;
            return Vector3.Dot(heading, Vector3.Normalize(way)) > OnCourse ? heading : way;
        }

        CharacterState state = character.state;
        if (state.behaviour == ID.CharacterMove && !character.input.isMoving && state.yaw != place.W)
        {
            state.yaw = place.W;
            character.currentBehaviour?.OnMoveInputChanged(Vector3.Zero);
        }

        return Vector3.Zero;
    }

    /// <summary>Where a player is on his way to between two attacks; nowhere, when a person plays him.</summary>
    public static Vector3? StrollsTo(Character character)
        => character.isAI && GameManager.Instance is { isBetweenAttacks: true } match
            ? match.GetBehaviour<AttackReady>()?.NextPlaceOf(character)?.AsVector3()
            : null;

    /// <summary>Who has attacked looks after the ball a little longer. No two set out together.</summary>
    private static float SecondsOfRest(Character character, uint turn)
        => (character.IsAttackTeam() ? 0.7f : 0.3f) + ((character.charID + turn) % 5 * 0.15f);
}
