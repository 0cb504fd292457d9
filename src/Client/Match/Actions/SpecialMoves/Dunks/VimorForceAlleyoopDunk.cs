using Sideline;

namespace Zanra;

/// <summary>
/// A special move: a dunk forced from right under the ring. Until the "cancel" event of its animation it can become an
/// ordinary pass, which brings most of its cost back.
/// </summary>
public class VimorForceAlleyoopDunk : OverdribbleAndDunk
{
    public const string POST_CLIP_NAME = "vimor_forcedunk_";

    private static readonly string[] clipNames = [$"{POST_CLIP_NAME}left", $"{POST_CLIP_NAME}right"];

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.cancel, CharAnimEvents.ballOut, CharAnimEvents.ghostOn, CharAnimEvents.ghostOff],
        Items = ActionClip.EachAlone(clipNames),
    };

    /// <summary>The pass button has been pressed in time.</summary>
    public bool isCrossButtonPressed;

    /// <summary>The dunk can still become a pass.</summary>
    public bool beforeCancelEvent = true;

    public override ID charBehavID => ID.VimorForceAlleyoopDunk;

    public override ActionClips clips => s_clips;

    public override bool Initialize()
    {
        onExitDelegate -= OnExit;
        onExitDelegate += OnExit;
        return base.Initialize();
    }

    public override bool CanBehaviour()
        => mayUseBall && distanceBetweenCharacterAndRim >= Define.VIMOR_FORCE_ALLEYOOP_DUNK_MIN_RANGE
            && distanceBetweenCharacterAndRim <= Define.VIMOR_FORCE_ALLEYOOP_DUNK_MAX_RANGE
            && !Stage.Current.Angle_limitation(position, 180 - Define.VIMOR_FORCE_ALLEYOOP_DUNK_ANGLE);

    public override void OnCrossInputChanged(bool _passInput)
        => isCrossButtonPressed |= _passInput && beforeCancelEvent;

    public override void OnAnimEvent(string evt)
    {
        if (evt == CharAnimEvents.cancel && server)
        {
            beforeCancelEvent = false;
            if (isCrossButtonPressed && Character.GetAllByTeam(character.team).Count > 1 && PassInsteadOfShot())
            {
                return;
            }
        }

        base.OnAnimEvent(evt);
    }

    protected override string ChooseClip()
    {
        // A press during an earlier dunk must not give this one away.
        (beforeCancelEvent, isCrossButtonPressed) = (true, false);
        return base.ChooseClip();
    }

    protected override void SetAnimationCategory()
    {
        animationInventory.SetCategory(POST_CLIP_NAME + GetDirection());
        animationClipName = animationInventory.hasItem ? animationInventory.name : clipNames[0];
    }

    private void OnExit(ID next)
    {
        if (next == ID.Pass)
        {
            ball.ballEffectController?.Stop();
        }
    }
}
