using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Choosing a flight.</content>
public sealed partial class BallAnimation
{
    private static AnimationContainer? Loaded => GameManager.Instance?.animationContainer;

    /// <summary>The flight of a name, if it is loaded.</summary>
    public static BallAnimation? Find(string? name) => Loaded?.FindBallAnim(name ?? "");

    /// <summary>Any flight of a type.</summary>
    public static BallAnimation? Find(BallBehaviour.Type type) => Loaded?.FindBallAnim(type);

    /// <summary>Whether there are flights of a type. Unlike finding one, this draws no lots.</summary>
    public static bool Exists(BallBehaviour.Type type)
        => Loaded?.ballAnims.Values.Any(flight => flight.type == type) == true;

    /// <summary>Any flight of a type that a level may use.</summary>
    public static BallAnimation? Find(BallBehaviour.Type type, int level) => Loaded?.FindBallAnim(type, (uint)level);

    /// <summary>Any flight for a shot from a place with a chance in percent.</summary>
    public static BallAnimation? Find(
        BallBehaviour.Type type, int level, Vector3 startPos, bool goalIn, float goalInPercent)
    {
        bool isFiledByCell = type is
            BallBehaviour.Type.RANGE_SHOOT or BallBehaviour.Type.PASS_ALLEYOOP or BallBehaviour.Type.NEAR_SHOT;
        return isFiledByCell && GameManager.Instance is { isBallAnimationGrouped: true }
            ? Find(startPos, goalIn, type)
            : Loaded?.FindBallAnim(type, (uint)level, startPos, goalIn, goalInPercent);
    }

    /// <summary>A flight that is filed under the court cell of a place.</summary>
    public static BallAnimation? Find(Vector3 position, bool goalIn, BallBehaviour.Type type)
        => Loaded?.FindBallAnim(position, goalIn, type);

    /// <summary>A flight for a pass over a distance.</summary>
    public static BallAnimation? PassBallFind(BallBehaviour.Type type, float curDistance)
        => Loaded?.FindPassBallAnim(type, curDistance);
}
