using System.Numerics;
using Sideline;

/// <summary>
/// A numeral of the count-down before a match, which slides in and out again, or the "go" that grows and leaves.
/// Places are local, in canvas units; times are seconds.
/// </summary>
public sealed class GameReadyGo : Component
{
    public SceneObject MoveObj = null!;
    public float StartPositionX;

    // Sliding in.
    public float TweenMoveX;
    public float TweenMoveY;
    public float TweenDelay;
    public float TweenDuration;

    // Sliding out, which begins at the sum of its two delays.
    public float TweenMoveX2;
    public float TweenMoveY2;
    public float TweenDelay2;
    public float TweenDelay3;
    public float TweenDuration2;

    // Growing.
    public float TweenScaleX;
    public float TweenScaleY;
    public float TweenScaleDelay4;
    public float TweenScaleDuration3;

    // Leaving after that, which begins at the sum of its two delays.
    public float TweenMoveX3;
    public float TweenMoveY3;
    public float TweenScaleDelay5;
    public float TweenScaleDelay6;
    public float TweenScaleDuration4;

    private TweenSettings Parms = new();
    private TweenSequence? MySequence;

    public void SetTweenStart(bool isMoveFirst, bool isMoveSecond) => OnTweenMoveTo(isMoveFirst, isMoveSecond);

    public void SetTweenScaleStart(bool isMoveFirst, bool isMoveSecond) => OnTweenAlphaTo(isMoveFirst, isMoveSecond);

    public void Reset()
    {
        if (Transform.LocalPosition.X != StartPositionX)
        {
            Transform.LocalPosition = new Vector3(StartPositionX, 0, 0);
        }

        MoveObj.Active = false;
    }

    /// <summary>Without the second move it stays where it is for as long, and is hidden there.</summary>
    private void OnTweenMoveTo(bool isMoveFirst, bool isMoveSecond)
    {
        MoveObj.Active = true;
        if (isMoveFirst)
        {
            Begin(nameof(Transform.LocalPosition), new Vector3(TweenMoveX, TweenMoveY, 0), TweenDelay, TweenDuration);
        }

        if (isMoveFirst || isMoveSecond)
        {
            Vector3 end = isMoveSecond ? new(TweenMoveX2, TweenMoveY2, 0) : new(TweenMoveX, TweenMoveY, 0);
            Leave(end, TweenDelay2, TweenDelay3, TweenDuration2);
        }
    }

    private void OnTweenAlphaTo(bool isMoveFirst, bool isMoveSecond)
    {
        MoveObj.Active = true;
        if (isMoveFirst)
        {
            Begin(
                nameof(Transform.LocalScale),
                new Vector3(TweenScaleX, TweenScaleY, 0),
                TweenScaleDelay4,
                TweenScaleDuration3);
        }

        if (isMoveSecond)
        {
            Leave(new Vector3(TweenMoveX3, TweenMoveY3, 0), TweenScaleDelay5, TweenScaleDelay6, TweenScaleDuration4);
        }
        else if (isMoveFirst)
        {
            MySequence?.Play();
        }
    }

    private void Begin(string property, Vector3 end, float delay, float seconds)
    {
        Parms = new TweenSettings { Delay = delay }.Add(property, end);
        MySequence = new TweenSequence().Append(Tween.To(MoveObj.Transform, seconds, Parms));
    }

    private void Leave(Vector3 end, float delay, float start, float seconds)
    {
        Parms = new TweenSettings { Delay = delay, Completed = () => MoveObj.Active = false }
            .Add(nameof(Transform.LocalPosition), end);
        MySequence = MySequence is { IsKilled: false } running ? running : new TweenSequence();
        MySequence.Insert(start, Tween.To(MoveObj.Transform, seconds, Parms)).Play();
    }
}
