using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Where a character goes when his action is over.</content>
public abstract partial class CharacterBehaviour
{
    /// <summary>Seconds that an action may wait after its clip, for a late ball say, before it is ended.</summary>
    protected virtual float endGrace => 0.1f;

    /// <summary>
    /// The action goes on by right after a clip that doesn't loop: it is a stance, or waits for something.
    /// </summary>
    protected virtual bool outlastsClip => false;

    /// <summary>
    /// Tells the action that its clip has ended. If nothing comes of that, he holds the ball or runs on.
    /// </summary>
    internal void EndClip(string animState)
    {
        float began = state.time;
        OnAnimEnd(animState);
        AnswerKeptPress();
        if (IsLeftOver(animState, began) && server && !outlastsClip && !animator.loop && Object.ActiveInScene)
        {
            Run(EndLeftOver(animState, began));
        }
    }

    /// <summary>
    /// Who has the ball holds it, anybody else runs on. Use it wherever a ball holder could end up running free.
    /// </summary>
    protected bool KeepOrRunOn() => Try(ownsBall ? ID.Keep : ID.CharacterMove);

    /// <summary>Who has the ball dribbles on, anybody else runs on.</summary>
    protected bool DribbleOrRunOn() => Try(ownsBall ? ID.Dribble : ID.CharacterMove);

    /// <summary>Lets a character that is played elsewhere run on with the ball until its next state arrives.</summary>
    protected void RunOnWithBall(string clip)
    {
        state.behaviour = ID.Dribble;
        state.time = GameTime.local;
        state.lookTarget = 0;
        state.markTarget = 0;
        state.charanim = "";
        state.motionstate = clip;
        character.SetCharacterState(state);
    }

    private bool IsLeftOver(string clip, float began)
        => character.currentBehaviour == this && state.motionstate == clip && state.time == began;

    private IEnumerator EndLeftOver(string clip, float began)
    {
        yield return Wait.Seconds(endGrace);

        // The door is shut while the character is frozen.
        while (IsLeftOver(clip, began) && server && !KeepOrRunOn())
        {
            yield return null;
        }
    }
}
