using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Slow motion for a moment of a character's animation.</content>
public sealed partial class CharacterAnimator
{
    private Routine? speedCoroutine;

    public float GetSpeed() => animator.Speed;

    /// <summary>
    /// Plays at another speed, after so many seconds and for so many seconds; without them at the usual one.
    /// </summary>
    public void SetSpeed(float scale, float startTime, float duration)
    {
        if (animator == null || !animator.IsInitialized)
        {
            return;
        }

        speedCoroutine?.Stop();
        speedCoroutine = null;
        if (startTime != 0 || duration != 0)
        {
            speedCoroutine = Run(SetSpeedCoroutine(scale, startTime, duration));
        }
        else
        {
            animator.Speed = 1;
        }
    }

    public IEnumerator SetSpeedCoroutine(float scale, float startTime, float duration)
    {
        if (startTime > 0)
        {
            yield return Wait.Seconds(startTime);
        }

        float speed = animator.Speed * scale;
        Define? tuning = Define.Instance;
        if (tuning != null && tuning.SHOOT_SMOOTHER_INPTERP_USE)
        {
            double end = Time.Played + tuning.SHOOT_SMOOTHER_INPTERP_DUR;
            while (Time.Played < end)
            {
                float share = Math.Clamp(Time.Delta * tuning.SHOOT_SMOOTHER_INPTERP_VALUE, 0, 1);
                animator.Speed = float.Lerp(animator.Speed, speed, share);
                yield return null;
            }
        }

        animator.Speed = speed;
        if (duration > 0)
        {
            yield return Wait.Seconds(duration);
            animator.Speed = 1;
        }
    }
}
