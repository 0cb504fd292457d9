using System.Collections;
using Sideline;

/// <summary>A bar or a marker of the tutorial, which glides to each new value.</summary>
public sealed partial class UITutorialProgressBar : Component
{
    public Type type;

    /// <summary>A <see cref="Bar"/> that fills, or any widget that moves.</summary>
    public Widget image = null!;

    /// <summary>Seconds that a glide takes.</summary>
    public float duration;

    private Routine? coroutine;

    /// <summary>What the value is.</summary>
    public enum Type
    {
        /// <summary>How full the bar is, from 0 to 1.</summary>
        fillAmount = 0,

        /// <summary>How far the marker is to the right of its place, in canvas units.</summary>
        transform = 1,
    }

    /// <summary>Glides to a value. While nobody sees it, it is there at once.</summary>
    public void Progress(float value)
    {
        coroutine?.Stop();
        if (Object.ActiveInScene)
        {
            coroutine = Run(ProgressCoroutine(value));
        }
        else
        {
            Approach(value, 1);
        }
    }

    protected override void OnDisabled() => coroutine?.Stop();

    private IEnumerator ProgressCoroutine(float value)
    {
        for (float elapsed = 0; elapsed < duration;)
        {
            elapsed += Time.Delta;
            Approach(value, Math.Min(elapsed / duration, 1));
            yield return null;
        }
    }

    private void Approach(float value, float part)
    {
        if (type == Type.transform)
        {
            Transform marker = image.Transform;
            marker.LocalPosition =
                marker.LocalPosition with { X = float.Lerp(marker.LocalPosition.X, value, part) };
        }
        else if (image is Bar bar)
        {
            bar.Value = Math.Clamp(float.Lerp(bar.Value, value, part), 0, 1);
        }
    }
}
