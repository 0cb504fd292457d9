/*
 * Tints the object's Figure with s_white for a number of seconds, then gives back the tint it had.
 * The routine counts _remaining down frame by frame, and EndFlash zeroes it so that the loop ends.
 */
using System.Collections;
using Sideline;

/// <summary>Lets a figure flash white.</summary>
public partial class FlashEffect : Component
{
    private static readonly Color s_white = new(1, 1, 1, 0.7f);

    private Routine? _flash;
    private Color _before;
    private float _remaining;

    public void StartFlash(float duration)
    {
        // Comes before the new duration is stored, since it zeroes _remaining, and before Flash
        // reads the tint, or white could be kept as the colour to return to.
        EndFlash(true);
        _remaining = duration;
        _flash = Run(Flash());
    }

    /// <summary>Ends the flash with the next frame, or at once.</summary>
    public void EndFlash(bool immediately)
    {
        _remaining = 0;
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

        _before = figure.Tint;
        figure.Tint = s_white;
        try
        {
            while (_remaining > 0)
            {
                _remaining -= Time.Delta;
                yield return null;
            }
        }
        finally
        {
            figure.Tint = _before;
        }
    }
}
