using System.Numerics;
using Sideline;

/// <summary>The small jobs that the lobby's screens share.</summary>
/// <remarks>
/// This file shows and hides things, mostly by moving them, so that they keep running while nobody sees them.
/// </remarks>
[Patchable]
public static partial class Utile
{
    public static readonly Vector3 ShowPosition = Vector3.Zero;
    public static readonly Vector3 HidePosition = new(10000, 0, 0);

    public static bool IsActive(SceneObject obj) => IsActive(obj.Transform);

    /// <summary>Whether something has not been moved away.</summary>
    public static bool IsActive(Transform transform) => transform.LocalPosition != HidePosition;

    public static void SetActiveTrue(SceneObject? obj) => SetActive(obj, true);

    public static void SetActiveTrue(Transform transform) => SetActive(transform, true);

    public static void SetActiveFalse(SceneObject? obj) => SetActive(obj, false);

    public static void SetActiveFalse(Transform transform) => SetActive(transform, false);

    public static void SetActive(SceneObject? obj, bool state)
    {
        if (obj.OrNull() is { } present)
        {
            SetActive(present.Transform, state);
        }
    }

    /// <summary>Moves something to where it is seen, or to where nobody sees it.</summary>
    public static void SetActive(Transform transform, bool state)
        => transform.LocalPosition = state ? ShowPosition : HidePosition;

    public static void SetGameObjectTrue(SceneObject? obj) => obj.OrNull()?.Active = true;

    public static void SetGameObjectFalse(SceneObject? obj) => obj.OrNull()?.Active = false;

    /// <summary>Activates everything above an object; one with nothing above it, itself.</summary>
    public static void MakeSureParrentsActive(SceneObject child)
    {
        for (SceneObject? above = child.Parent ?? child; above is not null; above = above.Parent)
        {
            above.Active = true;
        }
    }

    /// <summary>Destroys all children at the end of the frame.</summary>
    public static void DestroySlotAllChild(SceneObject parent)
        => Array.ForEach([.. parent.Children], child => child.Destroy());

    public static void DestroySlotAllChildImmediate(SceneObject parent)
        => Array.ForEach([.. parent.Children], child => child.DestroyNow());

    /// <summary>Nothing: materials name no shader of their own, so there is none to find again after loading.</summary>
    public static void ResetShader(object? obj)
    {
    }
}
