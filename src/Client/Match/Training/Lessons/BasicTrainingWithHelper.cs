using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>A lesson in which the helper begins with the ball, and may take it from place to place.</summary>
public abstract class BasicTrainingWithHelper : BasicTrainingBehaviour
{
    /// <summary>Where the helper can stand.</summary>
    public Vector3[] helperPositions = [];
    public int helperIndex;

    private Vector3 HelpersPlace => helperPositions[helperIndex];

    /// <summary>Has the helper fetch the ball.</summary>
    public void CollectBallByHelper()
    {
        helperMode = HelperMode.Pickup;
        BrainOf(helper)?.OnPickup();
    }

    /// <summary>Lets a user who has the ball give it back.</summary>
    public virtual void PickupByUser(string key)
    {
        if (UserHasBall)
        {
            Join(helper, isTheSame: true);
            ShowDialogue(key);
            helperMode = HelperMode.Stay;
        }
    }

    /// <summary>Says something while the helper has the ball, and leaves the pupil in peace for a while otherwise.</summary>
    public void HoldOnShowDescriptionByHelper(string key)
    {
        if (helper?.state.behaviour is ID.Dribble or ID.Keep)
        {
            ShowDialogue(key);
        }
        else
        {
            basicTrainingManager?.ResetTime();
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        helperMode = HelperMode.Stay;
        PlaceHelper(RimYaw(HelpersPlace));
    }

    /// <summary>Whoever the ball got away from, a pupil who waits for it would wait for ever.</summary>
    protected override void OnFrame()
    {
        if (isBallFree)
        {
            CollectBallByHelper();
        }
    }

    /// <summary>Puts the helper to his place, with the ball at his feet.</summary>
    protected void PlaceHelper(float yaw)
    {
        SetHelperPosition(HelpersPlace, yaw);
        SetBallPosition(HelpersPlace);
    }

    /// <summary>Begins an attempt at one of the helper's places; the last is only for the lesson's beginning.</summary>
    protected void BeginElsewhere()
    {
        SetUserPosition();
        helperIndex = Chance.Play.Range(0, Math.Max(1, helperPositions.Length - 1));
        helperMode = HelperMode.Stay;
        PlaceHelper(startHelperYaw);
    }

    /// <summary>Has the helper go to another of his places.</summary>
    protected void SendHelperOn()
    {
        helperIndex = RandomEx.SelectNewIndex(helperPositions, helperIndex);
        helperMode = HelperMode.Move;
        BrainOf(helper)?.OnMove(HelpersPlace);
    }

    protected bool HelperHasArrived() => helper is { } walker && HasArrived(walker, HelpersPlace);
}
