using System.Numerics;
using Sideline;

/// <summary>Shows and hides things by moving them, so that they keep running while nobody sees them.</summary>
public static partial class Utile
{
    public static readonly Vector3 ShowPosition = Vector3.Zero;
    public static readonly Vector3 HidePosition = new(10000, 0, 0);

    /// <summary>Moves an object to where it is seen.</summary>
    public static void SetActiveTrue(SceneObject? obj) => Place(obj, ShowPosition);

    /// <summary>Moves an object to where nobody sees it.</summary>
    public static void SetActiveFalse(SceneObject? obj) => Place(obj, HidePosition);

    private static void Place(SceneObject? obj, Vector3 position)
    {
        if (obj != null && obj!.Transform.LocalPosition != position)
        {
            obj.Transform.LocalPosition = position;
        }
    }
}
