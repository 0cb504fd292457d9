using System.Collections;
using System.Numerics;

namespace Zanra;

/// <summary>A special move: <see cref="VimorPowerBlock"/> that comes down with the ball.</summary>
public class VimorExBlockAndCatch : VimorPowerBlock
{
    private static readonly ActionClips s_clips = TimedClips("vimor_ex_block_catch", "_1", "_2");

    public override ID charBehavID => ID.VimorExBlockAndCatch;

    public override ActionClips clips => s_clips;

    public override float radius => stat.global.VimorExBlockAndCatchForwardRadius;

    public override float angle => stat.global.VimorExBlockAndCatchForwardAngle;

    public override float subRadius => stat.global.VimorExBlockAndCatchSideRange;

    public override float subAngle => stat.global.VimorExBlockAndCatchSideAngle;

    public override IEnumerator SendBlockedBallReq(float ballInTime, Vector3 hand, Vector3 velocity)
    {
        ball.SendOwnBallRequest(charID, ballInTime, charBehavID);
        yield break;
    }

    protected override bool endsInDribble => true;

    public override void OnAnimEnd(string animState) => DribbleOnAfterCatch();
}
