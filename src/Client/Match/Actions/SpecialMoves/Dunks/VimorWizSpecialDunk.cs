using System.Numerics;

namespace Zanra;

/// <summary>
/// A special move: a dunk lying sideways in the air. Begun with the back to the rim, it breaks off into a
/// <see cref="VimorFailedFadeaway"/>.
/// </summary>
public class VimorWizSpecialDunk : CharacterBehaviour
{
    private const string BreakOffEvent = "collisionStart";

    /// <summary>Degrees that he may be turned from the rim and still finish the dunk.</summary>
    private const float WidestTurn = 135;

    private static readonly string[] _anim = ["wizSpecial_left", "wizSpecial_right"];

    private static readonly ActionClips s_clips = new()
    {
        Events = [BreakOffEvent, CharAnimEvents.ballOut],
        Items = ActionClip.EachAlone(_anim),
    };

    /// <summary>The running dunk will break off.</summary>
    public bool m_fadeAway;

    /// <summary>The clip of the latest start. Times and stretch are always those of the right one.</summary>
    public string? vimorname;

    public override ID charBehavID => ID.VimorWizSpecialDunk;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => ownsBall && prevState.behaviour != ID.Keep && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour()
    {
        BeginDunk();
        state.vimorStyle = 0;
        AnnounceQuietly();
        Resolve(state);
    }

    public override void ProcessMultiBehaviour()
    {
        BeginDunk();
        NoteBallOut(animationInventory.ballOutTime);
        AnnounceQuietly();
        DisableInputForClip();
    }

    public override void Resolve(CharacterState record)
    {
        record.shootpercent = CalculateProbability();
        RequestDunk(record, RollGoal(record.shootpercent), record.shootpercent);
    }

    public override Vec3? GetRootAnimScale()
        => animationInventory.CalcScaleValue(rim.Position, new Vector3(1.2f), AnimationInventory.ScaleOption.YZ, true);

    public override void OnAnimEvent(string evt)
    {
        if (!server || evt != BreakOffEvent || !m_fadeAway)
        {
            return;
        }

        // In single play the door takes the dunk back, and only if the fadeaway does start.
        if (!GameModeHelper.singlePlay)
        {
            OnCancelation();
        }

        Try(ID.VimorFailedFadeaway);
    }

    public override void OnAnimEnd(string animState) => _ = CeremonyOnAnimEnd() || Try(ID.CharacterMove);

    public override void OnCancelation()
    {
        if (server && ownsBall)
        {
            CancelShot();
            animationInventory.Reset();
        }
    }

    private void BeginDunk()
    {
        m_fadeAway = MathF.Abs(facingAngle) > WidestTurn;
        vimorname = ByFacing(_anim);
        BeginSpecialMove(null);
        ShowClip(vimorname);
    }
}
