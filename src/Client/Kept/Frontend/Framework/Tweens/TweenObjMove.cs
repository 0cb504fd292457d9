using System.Numerics;
using Sideline;

/// <summary>Slides an object out to a local position, and the next time back to x 0 at that height.</summary>
public sealed class TweenObjMove : Component
{
    public float moveX;
    public float moveY;
    public float delay;
    public float duration;
    public SceneObject moveObj = null!;

    /// <summary>Whether the object is out, or on its way there.</summary>
    public bool isMoved;

    public void OnMove()
    {
        isMoved = !isMoved;
        Tween.To(moveObj.Transform, duration, new TweenSettings { Delay = delay }
            .Add(nameof(Transform.LocalPosition), new Vector3(isMoved ? moveX : 0, moveY, 0)));
    }
}
