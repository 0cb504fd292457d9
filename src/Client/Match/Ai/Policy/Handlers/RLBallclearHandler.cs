using System.Numerics;

namespace Zanra.RLActionHandler;

/// <summary>
/// The player who must bring the ball out. Rules pass, and in a duel run straight out when nobody is near.
/// </summary>
public sealed class RLBallclearHandler(Character user, int playerCount)
    : IRLActionHandler(RLNames.Ballclear, user, playerCount)
{
    public override bool TryImmeAction()
    {
        Vector3 inward = AIControlUtil.ToRim(User);
        return PassTo(PassImmediatelyCharacter())
            || (PlayerCount == 1 && room > Alone && rimDistance > NoWay
                && Play(RLAction.MakeMoveAction(-inward.X, -MathF.Abs(inward.Z))))
            || PassesOnCommand();
    }
}
