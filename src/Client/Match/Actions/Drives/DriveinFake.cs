using Sideline;

namespace Zanra;

/// <summary>A dribbler shows the first step of a drive, and stays.</summary>
public sealed class DriveinFake : Footwork
{
    private const string Clip = "driveinfake";
    private const string CentreClip = Clip + Drivein.LOW_POSTFIX;

    private static readonly ActionClips s_clips = new() { ByName = [Clip, CentreClip] };

    public string m_animName = Clip;

    public override ID charBehavID => ID.DriveinFake;

    public override ActionClips clips => s_clips;

    public override bool Initialize()
    {
        m_animName = character.gamePosition == Character.GamePosition.C ? CentreClip : Clip;
        return base.Initialize();
    }

    public override bool CanBehaviour()
    {
        if (gameManager.state.behaviour == GameBehaviour.ID.AttackReady)
        {
            return false;
        }

        if (server)
        {
            character.m_fEndDirveInTime = 0;
        }

        return true;
    }

    public override void ProcessSingleBehaviour()
    {
        state.shootfutureposition = moveInput;
        StartFake();
    }

    public override void ProcessMultiBehaviour() => StartFake();

    // An effect would give the fake away.
    public override void PlayStartFx(bool bVimor)
    {
    }

    public override void OnAnimEnd(string animState) => DribbleOrRunOn();

    protected override void OnEnabled() => character.OriginEnableMotionGhost();

    protected override void OnDisabled() => character.OrNull()?.OriginDisableMotionGhost();

    private void StartFake()
    {
        BeginClip(position.YZero(), yawToRim, m_animName);
        FadeInAndCollide();
        StopInNetworkPlay();
        Announce();
    }
}
