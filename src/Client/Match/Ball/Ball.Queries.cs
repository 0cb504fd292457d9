using System.Numerics;

namespace Zanra;

/// <content>Who has the ball, and where it will be.</content>
public sealed partial class Ball
{
    public Vector3 position => Transform.Position;

    /// <summary>Who holds the ball.</summary>
    public Character? owner => state.behaviour == BallBehaviour.ID.OWNED ? lastOwner : null;

    /// <summary>Whom the record in force speaks of, whether or not he still holds the ball.</summary>
    public Character? lastOwner => Character.GetByID(state.charID);

    public Character? passSender
        => state.behaviour is BallBehaviour.ID.PASS or BallBehaviour.ID.OWNED ? lastOwner : null;

    public Character? passReceiver
        => state.behaviour == BallBehaviour.ID.PASS ? Character.GetByID(state.passReceiver) : null;

    /// <summary>Whether an action lets the ball go as a shot.</summary>
    public static bool CheckShootBehavior(CharacterBehaviour.ID charBehaviour) => charBehaviour is
        CharacterBehaviour.ID.Shoot
        or CharacterBehaviour.ID.Layup
        or CharacterBehaviour.ID.TollanDrill
        or CharacterBehaviour.ID.Dunk
        or CharacterBehaviour.ID.AlleyoopDunk
        or CharacterBehaviour.ID.TabDunk
        or CharacterBehaviour.ID.VimorTabDunk
        or CharacterBehaviour.ID.TipIn
        or CharacterBehaviour.ID.PostupFadeaway
        or CharacterBehaviour.ID.HookShot
        or CharacterBehaviour.ID.DoubleClutch
        or CharacterBehaviour.ID.DriveinJumpShot
        or CharacterBehaviour.ID.DriveinLayup
        or CharacterBehaviour.ID.JumpShotQuick
        or CharacterBehaviour.ID.JumpShotSide
        or CharacterBehaviour.ID.ThreePointFreeThrow
        or CharacterBehaviour.ID.Fadeaway
        or CharacterBehaviour.ID.ThreePointFadeaway
        or CharacterBehaviour.ID.BackstepFastFadeaway
        or CharacterBehaviour.ID.VimorManualThreepointshot
        or CharacterBehaviour.ID.FocusThreepointShot
        or CharacterBehaviour.ID.QuickNearShot
        or CharacterBehaviour.ID.SelectHookShot
        or CharacterBehaviour.ID.Chipout
        or CharacterBehaviour.ID.AlleyoopPass;

    /// <summary>Whether the ball belonged to nobody at the last frame.</summary>
    public bool IsLooseBall() => looseball;

    public bool IsLooseBall(float time) => state.IsLooseBall(time, looseball);

    public bool IsOwner(uint charID) => state.behaviour == BallBehaviour.ID.OWNED && state.charID == charID;

    /// <summary>The record by which a character holds the ball, or is the next to hold it.</summary>
    public BallState? GetOwnedballState(uint charID)
    {
        BallState? held = state.behaviour == BallBehaviour.ID.OWNED ? state : nextState;
        return held is { behaviour: BallBehaviour.ID.OWNED } && held.charID == charID ? held : null;
    }

    /// <summary>The earliest known record of a behaviour, past ones first.</summary>
    public BallState? Find(BallBehaviour.ID id)
    {
        if (prevState?.behaviour == id)
        {
            return prevState;
        }

        if (state.behaviour == id)
        {
            return state;
        }

        foreach (BallState next in nextStates)
        {
            if (next.behaviour == id)
            {
                return next;
            }
        }

        return null;
    }

    /// <summary>The shot that is in the air, or else the next one.</summary>
    public BallState? GetShootBallState()
    {
        if (state.behaviour == BallBehaviour.ID.SHOOT)
        {
            return state;
        }

        foreach (BallState next in nextStates)
        {
            if (next.behaviour == BallBehaviour.ID.SHOOT)
            {
                return next;
            }
        }

        return null;
    }

    /// <summary>Whether the ball has met the rim for the last time on its flight.</summary>
    public bool IsRimHit()
        => BallAnimation.Find(state.animation)?.FindEventLast(BallAnimation.Event.RimCollision) is { } rim
            && GameTime.local >= state.time + rim.time;

    public BallBehaviour GetBallControl(BallBehaviour.ID id) => controls[id];

    public PassBallControl GetPassBallControl() => (PassBallControl)controls[BallBehaviour.ID.PASS];

    /// <summary>Where the ball will be at a match time, and by which record.</summary>
    public Vector3 PredictPosition(float time, out BallState ballState)
    {
        if (nextState is { } next && time > next.time
            && controls.TryGetValue(next.behaviour, out BallBehaviour? control))
        {
            ballState = next;
            return control.GetPosition(next, time);
        }

        ballState = state;
        return curControl.GetPosition(state, time);
    }

    /// <summary>
    /// Where the ball will be at a match time; with <paramref name="isPhysics"/> if nobody touches it.
    /// </summary>
    public Vector3 PredictPosition(float time, bool isPhysics)
        => isPhysics ? predictPath.GetPosition(time - GameTime.local) : PredictPosition(time, out _);

    /// <summary>
    /// As <see cref="PredictPosition(float, bool)"/>, content with a path that was worked out before.
    /// </summary>
    public Vector3 PredictPosition2(float time, bool isPhysics)
        => isPhysics && predictPath.GetPositionIfCached(time - GameTime.local, out Vector3 cached)
            ? cached
            : PredictPosition(time, isPhysics);
}
