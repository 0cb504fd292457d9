using System.Collections;
using Sideline;

/// <summary>Slides the content of a list out, to the left or downward.</summary>
public sealed class ScrollTweenAni_OUT
{
    internal const float Away = -1000;

    /// <summary>Whether the content has gone.</summary>
    public bool isAniOutFinished;

    private readonly Action? ScrollOutCompleteDone;
    private readonly bool isHorizontal;
    private Tween? Ani_ScrollOut;

    /// <summary>Has an object begin to go.</summary>
    public ScrollTweenAni_OUT(SceneObject target, bool _isHorizontal, Action? _scrollOutCompleteDone)
    {
        isHorizontal = _isHorizontal;
        ScrollOutCompleteDone = _scrollOutCompleteDone;
        Ani_out_Init(target);
    }

    /// <summary>Makes the motion for an object.</summary>
    public void Ani_out_Init(SceneObject target)
        => Ani_ScrollOut = ScrollTweenAni_IN.Slide(target, isHorizontal, Away, OnScrollOutComlete);

    /// <summary>Lets the motion go on.</summary>
    public void PlayAni_OUT() => Ani_ScrollOut?.Play();

    /// <summary>The content has gone.</summary>
    public void OnScrollOutComlete()
    {
        isAniOutFinished = true;
        ScrollOutCompleteDone?.Invoke();
    }

    /// <summary>A routine that ends once the content has gone.</summary>
    public IEnumerator WaitScrollAniOut()
    {
        while (!isAniOutFinished)
        {
            yield return null;
        }
    }
}
