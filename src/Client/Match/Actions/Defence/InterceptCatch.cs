using System.Numerics;

namespace Zanra;

/// <summary>A defender catches an opponent's pass.</summary>
public class InterceptCatch : Intercept
{
    public override ID charBehavID => ID.InterceptCatch;

    public override ID endBehavID => ID.Keep;

    public override void SendBallRequest(float time, Vector3 ballPosWorld)
        => ball.SendOwnBallRequest(charID, time, charBehavID);
}
