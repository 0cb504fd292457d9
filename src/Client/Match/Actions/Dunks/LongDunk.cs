using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>A special move that carries a ball handler from outside the lane all the way to a dunk.</summary>
public abstract class LongDunk : CharacterBehaviour
{
    /// <summary>Metres from the rim at which the move can begin.</summary>
    public const float MIN_RANGE = 3.5f;
    public const float MAX_RANGE = 5;

    protected const string Clip = "overdribbleanddunk";

    /// <summary>The user's dunk goes in, and he feels it in his hands.</summary>
    public bool dunkSuccessEffect;

    private bool _goalIn;

    public override float farthestStart => MAX_RANGE;

    public override bool CanBehaviour()
        => server && ownsBall && gameManager.state.behaviour != GameBehaviour.ID.BallClear
            && distanceBetweenCharacterAndRim is >= MIN_RANGE and <= MAX_RANGE
            && !Stage.Current.IsBehideRim(position);

    public override void ProcessSingleBehaviour()
    {
        BeginDunk();
        Resolve(state);
        NotifyStateChanged(false);
        animationInventory.Reset();
        dunkSuccessEffect = _goalIn && character == Character.user;
    }

    public override void ProcessMultiBehaviour()
    {
        BeginDunk();
        UIStatisticInfo.Text($"{state.motionstate}   ", CalculateProbability());
        AnnounceAndAwaitEcho();
    }

    public override void Resolve(CharacterState record)
    {
        record.shootpercent = CalculateProbability();
        _goalIn = RollGoal(record.shootpercent);
        ShowChance(record.motionstate, record.shootpercent);
        RequestDunk(record, _goalIn, record.shootpercent);
    }

    public override Vec3? GetRootAnimScale()
        => animationInventory.CalcScaleValue(rim.Position, new Vector3(2), AnimationInventory.ScaleOption.YZ, true);

    public override void OnAnimEvent(string evt)
    {
        if (evt == CharAnimEvents.ballOut && server && dunkSuccessEffect)
        {
            ShakeHands();
        }
    }

    /// <summary>Sets the inventory's category, and answers the clip to play.</summary>
    protected abstract string ChooseClip();

    private void BeginDunk()
    {
        dunkSuccessEffect = false;
        string clip = ChooseClip();
        BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position), clip);
        state.vimorStyle = animationInventory.vimorStyle;
        state.rootAnimScale = GetRootAnimScale();
        state.collision = false;
    }
}
