using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// A ball handler swerves around his defender, to the side that the stick shows, and dunks. Until the "cancel" event of
/// its animation it can become a pass.
/// </summary>
public class OverdribbleAndDunk : LongDunk
{
    /// <summary>The one model that leaves a trail of itself in this move.</summary>
    private const int GhostModel = 58;

    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.cancel, CharAnimEvents.ballOut, CharAnimEvents.ghostOn, CharAnimEvents.ghostOff],
        Items = [Clip],
    };

    /// <summary>Where the stick pointed when the pass was asked for.</summary>
    public Vector3 cancelInputDirection;

    /// <summary>The clip of the running dunk.</summary>
    protected string animationClipName = Clip;

    private bool _isCancelInputReceived;

    public enum Direction
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    public override ID charBehavID => ID.OverdribbleAndDunk;

    public override ActionClips clips => s_clips;

    public override bool Initialize()
    {
        onExitDelegate -= OnBehaviourChange;
        onExitDelegate += OnBehaviourChange;
        return base.Initialize();
    }

    public override void ProcessMultiBehaviour()
    {
        base.ProcessMultiBehaviour();
        if (charBehavID == ID.OverdribbleAndDunk)
        {
            DisableVimorInputForSeconds(GetAnimLength(animationClipName));
        }
    }

    public override void OnCrossInputChanged(bool _passInput)
    {
        if (_passInput && !_isCancelInputReceived)
        {
            _isCancelInputReceived = true;
            cancelInputDirection = moveInput;
        }
    }

    public override void OnAnimEvent(string evt)
    {
        switch (evt)
        {
            case CharAnimEvents.cancel when _isCancelInputReceived && Try(ID.OverDribbleAndPass):
                skill.vimor?.Restore();
                break;
            case CharAnimEvents.ghostOn when character.modelIndex == GhostModel:
                character.EnableMotionGhost(ID.None);
                break;
            case CharAnimEvents.ghostOff:
                EndGhost();
                break;
            default:
                base.OnAnimEvent(evt);
                break;
        }
    }

    protected override string ChooseClip()
    {
        _isCancelInputReceived = false;
        SetAnimationCategory();
        return animationClipName;
    }

    /// <summary>Sets the inventory's category and <see cref="animationClipName"/>.</summary>
    protected virtual void SetAnimationCategory()
    {
        animationInventory.SetCategory(nameof(ID.OverdribbleAndDunk), GetDirection() == Direction.Left);
        animationClipName = animationInventory.hasItem ? animationInventory.name : Clip;
    }

    protected Direction GetDirection() => stickAngle < 0 ? Direction.Left : Direction.Right;

    private void OnBehaviourChange(ID next)
    {
        // A pass or a block leaves before the event that ends the trail.
        EndGhost();
        if (next == ID.OverDribbleAndPass)
        {
            ball.ballEffectController?.Stop();
        }
    }

    private void EndGhost()
    {
        if (character.modelIndex == GhostModel)
        {
            character.DisableMotionGhost();
        }
    }
}
