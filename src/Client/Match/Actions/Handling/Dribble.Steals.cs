namespace Zanra;

/// <content>Losing the ball.</content>
public sealed partial class Dribble
{
    /// <summary>
    /// Lets a character who believes to have the ball notice that it is gone: robbed, he is dazed; otherwise he runs
    /// on.
    /// </summary>
    /// <returns>Whether it is gone.</returns>
    public static bool ReactFromSteal(Character character)
    {
        BallState ball = Ball.Current.state;
        if (Ball.Current.IsOwner(character.charID))
        {
            return false;
        }

        Character? taker = Character.GetByID(ball.charID);
        Stun.Mode? daze = taker == null
            ? null
            : GameModeHelper.singlePlay ? DazeOf(ball.charBehaviour) : DazeOf(character);
        if (daze is { } mode && character.skill.GetZanraBehaviour<Stun>() is { } stun)
        {
            stun.StartStun(taker, false, mode, true);
            ForgetSteal(character);
        }
        else
        {
            character.skill.ProcessZanraTransition(ID.CharacterMove);
        }

        return true;
    }

    private static Stun.Mode? DazeOf(ID steal) => steal switch
    {
        ID.Steal or ID.MoveSteal or ID.VimorDashSteal => Stun.Mode.Defalut,
        ID.StealAndCatch => Stun.Mode.StealAndCatch,
        _ => null,
    };

    /// <summary>What the match server has told of the steal.</summary>
    private static Stun.Mode? DazeOf(Character robbed)
        => robbed.m_Steal ? Stun.Mode.Defalut
            : robbed.m_StealCatch ? Stun.Mode.StealAndCatch
            : robbed.m_MoveSteal ? Stun.Mode.Defalut
            : null;

    /// <summary>Each flag tells of one steal; the first that is set has just been answered.</summary>
    private static void ForgetSteal(Character robbed)
    {
        if (robbed.m_Steal)
        {
            robbed.m_Steal = false;
        }
        else if (robbed.m_StealCatch)
        {
            robbed.m_StealCatch = false;
        }
        else
        {
            robbed.m_MoveSteal = false;
        }
    }
}
