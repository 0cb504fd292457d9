using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Standing, whatever was going on.</content>
public sealed partial class Character
{
    /// <summary>A record that has the player stand where he is, with the ball if it is his.</summary>
    public CharacterState Standing(ID? action = null)
    {
        Vector3 place = position.YZero();
        string dribble = Known.IsRightHanded ? Dribble.RightHandClip : Dribble.LeftHandClip;
        return new CharacterState
        {
            behaviour = action ?? (OwnsBall ? ID.Dribble : ID.CharacterMove),
            turn = GameManager.Current.state.turn,
            time = GameTime.local,
            packetindex = packetindex,
            motionstate = action == ID.Keep ? "keep" : OwnsBall ? dribble : "Move",
            position = place,
            targetPosition = place,
            ServerStartPos = place,
            ServerDestPos = place,
            velocity = Vector3.Zero,
            targetVelocity = Vector3.Zero,
            yaw = yaw,
            collision = true,
        };
    }

    /// <summary>Ends whatever the player does, here only.</summary>
    public void Stand()
    {
        m_OldBehaviorID = ID.None;
        state = Standing();
        CharacterStopNow();
        NotifyStateChanged(dontNotify: true);
    }

    /// <summary>The line was down: what the authority had been asked, or was about to say, never comes.</summary>
    public void ForgetQuestions()
    {
        isFreeze = false;
        m_bIsFreeze = false;
        stat.m_bOnServerMarkCheck = false;
        foreach (CharacterBehaviour action in charBehavs.Values)
        {
            action.ForgetQuestion();
        }

        if (server)
        {
            Stand();
            if (OwnsBall)
            {
                // He dribbles now, which the others must know.
                SendDribblePacket(bForce: true);
            }
        }
    }
}
