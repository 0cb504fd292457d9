using System.Collections;
using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>An action that the user is taught on the court, in a lesson or in a step of the tutorial.</summary>
public abstract class TaughtAction : Component
{
    /// <summary>What a borrowed player is doing.</summary>
    public enum HelperMode
    {
        Stay = 0,
        Move = 1,
        ShootReady = 2,
        Marked = 3,
        Pickup = 4,
        DriveinReady = 5,
        Drivein = 6,
        Defence = 7,
    }

    /// <summary>The action; none for the break between two of them.</summary>
    public abstract ID charBehavID { get; }

    protected static Character? user => Character.user;

    protected static Ball ball => Ball.Current;

    protected static GameState state => GameManager.Current.state;

    private static bool HoldsBall => user is { } pupil && ball.IsOwner(pupil.charID);

    /// <summary>The way from the user to the ring.</summary>
    protected static float rimYaw => user is null ? 0 : RimYaw(user.position);

    /// <summary>Runs while the action is taught.</summary>
    public virtual IEnumerator OnEnableSequence()
    {
        yield break;
    }

    /// <summary>Has the trainer say something that only makes sense with the ball in one's hands.</summary>
    public void SayToHolder(string key)
    {
        if (HoldsBall)
        {
            Say(key);
        }
    }

    /// <summary>Has the trainer say something to a pupil who has yet to get the ball.</summary>
    public void SayToOthers(string key)
    {
        if (!HoldsBall)
        {
            Say(key);
        }
    }

    public void SetActiveUser(bool value) => user?.Object.Active = value;

    public void SetActiveBall(bool value) => ball.Object.Active = value;

    protected override void OnCreated() => Enabled = false;

    protected abstract void Say(string key);

    /// <summary>Whether a shot is of the kind that is taught.</summary>
    protected virtual bool IsTaught(BallState shot)
        => CharacterBehaviourEx.GetActionType(shot.charBehaviour) == CharacterBehaviourEx.GetActionType(charBehavID);

    /// <summary>Whether a shot touches nothing but the net.</summary>
    protected static bool IsClean(BallState shot)
        => BallAnimation.Find(shot.animation)?.GetParabolaCollisionEvent()?.name == BallAnimation.Event.GoalIn;

    /// <summary>The way from a place to the ring.</summary>
    protected static float RimYaw(Vector3 position) => VectorEx.Yaw(Stage.Current.ToRim(position));

    /// <summary>Has somebody always succeed, always fail, or neither.</summary>
    protected static void SetChances(Character? character, CharacterStatuesEffect.DefaultMode mode)
        => character?.stat.statuesEffect.Set(mode, 0);
}
