using System.Collections;
using Sideline;

/// <summary>Lets a figure blink white.</summary>
public partial class FlashEffect : Component
{
    private const float TIME_STEP = 0.1f;

    private static readonly Color s_white = new(1, 1, 1, 0.35f);

    /// <summary>How long the figure blinks, in seconds.</summary>
    public float duration = 0.1f;

    private Routine? _flash;

    /// <summary>Shows what the figure wears by now; without it, it gets back the look that it had before.</summary>
    public Action? Ended { get; set; }

    public void StartFlash(float duration)
    {
        EndFlash(true);
        this.duration = duration;
        _flash = Run(Flash());
    }

    /// <summary>Ends the flash with the blink that is running, or at once.</summary>
    public void EndFlash(bool immediately)
    {
        duration = 0;
        if (immediately && _flash is { IsRunning: true })
        {
            _flash.Stop();
        }
    }

    private IEnumerator Flash()
    {
        if (Get<Figure>() is not { } figure)
        {
            yield break;
        }

        Color before = figure.Tint;
        Wait blink = Wait.Seconds(TIME_STEP);
        try
        {
            for (float elapsed = 0; elapsed < duration; elapsed += 2 * TIME_STEP)
            {
                figure.Tint = s_white;
                yield return blink;
                figure.Tint = before;
                yield return blink;
            }
        }
        finally
        {
            figure.Tint = before;
            Ended?.Invoke();
        }
    }
}
