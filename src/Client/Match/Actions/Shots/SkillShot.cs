using System.Numerics;

namespace Zanra;

/// <summary>
/// A shot that can't be faked: once begun it plays to its end, and is rolled shortly before the ball leaves the hand.
/// </summary>
public abstract class SkillShot : CharacterBehaviour
{
    protected abstract override DeferredShot deferredShot { get; }

    /// <summary>Every shot brings the next clip of its category into use.</summary>
    protected virtual bool rotatesClips => hasInventory;

    /// <summary>Where the ball leaves the hand in the shot that the state plays.</summary>
    protected Vector3 releasePoint => PointOf(state, ShotPoint.Hand);

    /// <summary>Where the shooter leaves the floor in the shot that the state plays.</summary>
    protected Vector3 jumpPoint => PointOf(state, ShotPoint.Jump);

    /// <summary>Where the shooter is when the ball leaves his hand.</summary>
    protected Vector3 rootAtRelease => RootAt(state, CharAnimEvents.ballOut);

    public override void ProcessSingleBehaviour() => StartShot();

    public override void ProcessMultiBehaviour() => StartShot();

    /// <summary>Chooses the clip, and writes what the state says alone and online alike.</summary>
    protected abstract void BeginShot();

    /// <summary>Plays the shot that has begun where this client decides it.</summary>
    protected virtual void PlayAlone()
    {
        Resolve(state);
        Announce();
    }

    /// <summary>Plays the shot that has begun, and tells the match server what it needs to decide it.</summary>
    protected virtual void PlayOnline()
    {
        state.isLongPass = character.IsThreePoint();
        AnnounceShot(releasePoint, jumpPoint);
    }

    protected void StartShot()
    {
        BeginShot();
        if (GameModeHelper.singlePlay)
        {
            PlayAlone();
        }
        else
        {
            PlayOnline();
        }

        if (rotatesClips)
        {
            animationInventory.Reset();
        }
    }

    /// <summary>Begins the inventory's present clip from the floor, facing the rim.</summary>
    protected void BeginFacingRim() => BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position));

    /// <summary>As <see cref="PlayOnline"/>, but leaves the sending to the character.</summary>
    protected void AnnounceShotInAir()
    {
        state.isLongPass = character.IsThreePoint();
        DescribeShot(releasePoint, jumpPoint);
        character.CharacterStopNow();
        NoteBallOut(animationInventory.ballOutTime);
        Announce();
    }

    /// <summary>Takes out of the state what the action before may have left there.</summary>
    protected void ClearRequests()
    {
        state.cancel = false;
        state.forceAnimPlay = false;
        state.giveMeTheBall = false;
    }
}
