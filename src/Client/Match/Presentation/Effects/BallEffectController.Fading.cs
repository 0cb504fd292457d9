using System.Collections;
using Sideline;

namespace Zanra;

/// <content>How the effect of a shot dies down once the ball has reached the ring.</content>
public partial class BallEffectController
{
    /// <summary>Seconds of fading after a miss, unless a special move has said otherwise.</summary>
    public float rimhitDisableTime = 1;

    /// <summary>Seconds of fading after a basket, unless a special move has said otherwise.</summary>
    public float goalinDisableTime = 3;

    private readonly List<ParticleSystem> _fading = [];
    private Routine? fadeOutCoroutine;
    private float _goalInFadeOutDuration;
    private float _noGoalFadeOutDuration;

    public void FadeOut(BallState state)
    {
        float waitingTime = 0;
        float duration = 0;
        if (state.behaviour == BallBehaviour.ID.SHOOT)
        {
            (string arrival, float own, float usual) = state.goalIn
                ? (BallAnimation.Event.GoalIn, _goalInFadeOutDuration, goalinDisableTime)
                : (BallAnimation.Event.RimCollision, _noGoalFadeOutDuration, rimhitDisableTime);
            waitingTime = BallAnimation.Find(state.animation)?.FindEvent(arrival)?.time ?? 0;
            duration = own > 0 ? own : usual;
        }

        StopFadeOutCoroutine();
        fadeOutCoroutine = Run(FadeOutCoroutine(waitingTime, duration));
    }

    public IEnumerator FadeOutCoroutine(float waitingTime, float duration)
    {
        if (currentItem is not { } shown)
        {
            yield break;
        }

        shown.GetAllInChildren(_fading, inactiveToo: true);
        yield return Wait.Seconds(waitingTime);
        for (float elapsed = 0; elapsed < duration && shown.Active;)
        {
            elapsed += Time.Delta;
            SetStartAlpha(Math.Max(1 - (elapsed / duration), 0));
            yield return null;
        }

        EndFading();
        base.Stop();
    }

    /// <summary>An effect whose fading is cut short must not be faint the next time.</summary>
    public void StopFadeOutCoroutine()
    {
        fadeOutCoroutine?.Stop();
        EndFading();
    }

    private void EndFading()
    {
        SetStartAlpha(1);
        _fading.Clear();
        fadeOutCoroutine = null;
    }

    private void SetStartAlpha(float alpha)
    {
        foreach (ParticleSystem system in _fading)
        {
            system.StartAlpha = alpha;
        }
    }
}
