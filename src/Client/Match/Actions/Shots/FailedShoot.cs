using System.Numerics;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>The hurried shot of a player who wanted to dunk or lay up, and finds a defender in his way.</summary>
public class FailedShoot : SkillShot
{
    private const float ShockSeconds = 0.15f;

    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballOut], Items = ["failshoot"] };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Feet)
    {
        AsksLineByRay = true,
    };

    private Vector3 _lookAt;

    public override ID charBehavID => ID.FailedShoot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    protected override bool rotatesClips => false;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => StartFailedShoot(rim.Position);

    public override void ProcessMultiBehaviour() => StartFailedShoot(rim.Position);

    public override float CalculateProbability()
        => Define.FAILED_SHOT_PROB + (100 * character.GetApplySpecificStat(Mentor.Synergy_Redeem, 0));

    public void StartFailedShoot(Vector3 lookAt)
    {
        if (server)
        {
            _lookAt = lookAt;
            StartShot();
        }
    }

    protected override void BeginShot()
    {
        DisableInputForSeconds(ShockSeconds);
        BeginClip(position, VectorEx.Yaw((_lookAt - position).YZero()));
        state.ballPos = releasePoint;
        state.shootfutureposition = jumpPoint;
        state.shootmarked = stat.shootMarked;
        character.m_fStartShootingTime = GameTime.local;
    }

    protected override void PlayOnline()
    {
        animationInventory.SetStateCategory();
        character.CharacterStopNow();
        Announce();
    }

    public override void OnBegun()
    {
        Sound.Play("crash", character);
        character.effect.Play("uiState_shock");
        character.m_receiveTime = 0;
    }
}
