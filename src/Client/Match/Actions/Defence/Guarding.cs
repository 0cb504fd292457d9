using System.Numerics;
using Sideline;
using Button = Zanra.UIControlButton.ID;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>What the defensive stances have in common: the steered and the automatic one, and standing stuck in it.</summary>
internal static class Guarding
{
    /// <summary>The special moves that block, in the order in which a defender in a stance tries them.</summary>
    public static ReadOnlySpan<ID> SpecialBlocks
        => [ID.BlockAndCatch, ID.VimorVolleyballBlocking, ID.VimorPowerBlock, ID.VimorExBlockAndCatch];

    /// <summary>
    /// Does what a defender can do at any moment of his guard: pick up a ball at his feet, steal, and jump for the ball.
    /// Answers whether something has begun.
    /// </summary>
    public static bool TryButtons(Character defender)
        => defender.skill.ProcessZanraTransition(ID.Pickup)
            || (defender.input.cross && defender.skill.AnswerButton(ID.Steal))
            || CharacterMove.CircleInputTransition(defender, GameManager.Current, Ball.Current);

    /// <summary>What a button begins out of every stance, or none.</summary>
    public static ID MoveOf(Button button, Character defender) => button switch
    {
        Button.CIRCLE => defender.skill.FirstOffered(CharacterMove.Jumps),
        Button.CROSS => defender.skill.FirstOffered(ID.Steal),
        _ => ID.None,
    };

    /// <summary>The nearest opponent within so many metres on the floor; of equals, the first.</summary>
    public static Character? NearestOpponent(Character defender, float range)
    {
        Character? nearest = null;
        float best = float.MaxValue;
        foreach (Character opponent in Character.GetAllByTeam(defender.opponentTeam))
        {
            float distance = VectorEx.DistanceYZero(defender.position, opponent.position);
            if (distance < best && distance <= range)
            {
                (nearest, best) = (opponent, distance);
            }
        }

        return nearest;
    }

    /// <summary>Makes an opponent the defender's man. Answers the man whom he leaves, if any.</summary>
    public static Character? TurnTo(Character defender, uint targetCharID)
    {
        Character? left = defender.m_uDefenceTargetID == targetCharID
            ? null
            : Character.GetByID(defender.m_uDefenceTargetID);
        if (left != null)
        {
            defender.mark.OrNull()?.MarkTargetList.Remove(left);
        }

        defender.m_uDefenceTargetID = targetCharID;
        return left;
    }

    /// <summary>Writes into a stance that has begun that the defender walks by his stick and watches his man.</summary>
    public static void Watch(Character defender, uint targetCharID, string clip)
    {
        CharacterState state = defender.state;
        Vector3 velocity = defender.input.move * defender.stat.GetMovementSpeed();
        defender.m_bZMoveCollide = false;
        state.velocity = velocity;
        state.targetVelocity = velocity;
        state.motionstate = clip;
        state.charanim = "";
        state.forceAnimPlay = false;
        state.lookTarget = state.markTarget = targetCharID;
        state.collision = true;
        state.packetindex = defender.packetindex;
    }

    /// <summary>Writes where the defender heads, and answers whether that is another place than his own.</summary>
    public static bool HeadFor(Character defender, Vector3 target)
    {
        CharacterState state = defender.state;
        Vector3 here = defender.position;
        defender.m_vDirection = VectorEx.Normalize(target - here);
        state.targetPosition = target;
        state.ClientDirectionVector = defender.m_vDirection;
        state.ServerStartPos = here;
        state.position = here;
        return defender.m_vDirection != Vector3.Zero;
    }

    /// <summary>Puts the way to the state's target in force.</summary>
    public static void SetOut(Character defender)
    {
        defender.m_vStart = defender.m_vCurPos = defender.position;
        defender.m_vDest = defender.state.targetPosition.OrZero();
        defender.m_bInter = true;
    }
}
