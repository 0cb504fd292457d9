using System.Numerics;
using Sideline;

/// <summary>Slides the content of a list in, from the left or from below.</summary>
public sealed class ScrollTweenAni_IN
{
    private readonly Action? ScrollInCompleteDone;
    private readonly bool isHorizontal;
    private Tween? Ani_ScrollIn;

    /// <summary>Puts an object out of sight, from where it begins to come at once.</summary>
    public ScrollTweenAni_IN(SceneObject target, bool _isHorizontal, Action? _scrollInCompleteDone)
    {
        isHorizontal = _isHorizontal;
        ScrollInCompleteDone = _scrollInCompleteDone;
        Ani_In_Init(target);
    }

    /// <summary>Makes the motion for an object.</summary>
    public void Ani_In_Init(SceneObject target)
    {
        target.Transform.LocalPosition = Along(target, isHorizontal, ScrollTweenAni_OUT.Away);
        Ani_ScrollIn = Slide(target, isHorizontal, 0, OnScrollInComplete);
    }

    /// <summary>Lets the motion go on.</summary>
    public void PlayAni_IN() => Ani_ScrollIn?.Play();

    /// <summary>The content has arrived.</summary>
    public void OnScrollInComplete() => ScrollInCompleteDone?.Invoke();

    internal static Tween Slide(SceneObject target, bool isHorizontal, float to, Action done) => Tween.To(
        target.Transform,
        0.3,
        new TweenSettings { Ease = EaseType.EaseOutElastic, Completed = done }
            .Add("localPosition", Along(target, isHorizontal, to)));

    private static Vector3 Along(SceneObject target, bool isHorizontal, float place)
    {
        Vector3 now = target.Transform.LocalPosition;
        return isHorizontal ? new Vector3(place, now.Y, 0) : new Vector3(now.X, place, 0);
    }
}
