using System.Numerics;

namespace Zanra;

/// <content>Choosing a flight.</content>
public sealed partial class BallAnimation
{
    /// <summary>The flight of a name, if it is loaded.</summary>
    public static BallAnimation? Find(string? name) => throw new NotImplementedException();

    /// <summary>Any flight of a type.</summary>
    public static BallAnimation? Find(BallBehaviour.Type type) => throw new NotImplementedException();

    /// <summary>Any flight of a type that a level may use.</summary>
    public static BallAnimation? Find(BallBehaviour.Type type, int level) => throw new NotImplementedException();

    /// <summary>Any flight for a shot from a place with a chance in percent.</summary>
    public static BallAnimation? Find(BallBehaviour.Type type, int level, Vector3 startPos, bool goalIn, float goalInPercent)
        => throw new NotImplementedException();

    /// <summary>A flight that is filed under the court cell of a place.</summary>
    public static BallAnimation? Find(Vector3 position, bool goalIn, BallBehaviour.Type type) => throw new NotImplementedException();

    /// <summary>A flight for a pass over a distance.</summary>
    public static BallAnimation? PassBallFind(BallBehaviour.Type type, float curDistance) => throw new NotImplementedException();
}
