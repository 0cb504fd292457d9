using Button = Zanra.UIControlButton.ID;

namespace Zanra;

/// <summary>A drive has been stopped by a defender; the driver gathers himself and dribbles on.</summary>
public sealed partial class DriveinCollide : CharacterBehaviour
{
    public string _defaultAnimationCategory = "driveincollide";
    public string _defaultAnimationName = Clip;

    private const string Clip = "dribble_stuck";

    private static readonly ActionClips s_clips = new() { Items = [Clip] };

    /// <summary>When the last drive was stopped, on the match clock.</summary>
    public float stopTime { get; private set; }

    public override ID charBehavID => ID.DriveinCollide;

    public override ActionClips clips => s_clips;

    public override void SetAnimationInventory(bool reset = false)
    {
        if (reset || !hasInventory)
        {
            FillInventory(new ActionClips { Items = [new(_defaultAnimationName, _defaultAnimationCategory)] });
        }
    }

    /// <summary>A drive that began right before the man who has stopped him would only be stopped again.</summary>
    public override ID MoveOf(Button button) => button == Button.RECTANGLE ? ID.None : base.MoveOf(button);

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => StartDriveInCollide();

    public override void ProcessMultiBehaviour() => StartDriveInCollide();

    public void StartDriveInCollide()
    {
        stopTime = GameTime.local;
        BeginReaction(state.yaw, animationInventory.name);
        state.vimorStyle = animationInventory.vimorStyle;
        state.collision = true;
        state.targetPosition = GetMoveStopPosition();
        SendState();
        ReportStyle(GetAnimLength(state.motionstate));
        NotifyStateChanged(false);
        animationInventory.Reset();

        // Who still holds the button of the shot that has been stopped wants another one.
        OnCircleInputChanged(circleInput);
    }

    public override void OnAnimEnd(string animState) => DribbleOrRunOn();
}
