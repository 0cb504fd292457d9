/*
 * Runs a routine from each enabling that counts up to the duration and then deactivates the
 * object. Disabling stops it and restores the alphas noted at creation, so the object can be shown
 * again and again.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Hides its object some seconds after it was shown, and may fade the pictures on it first.</summary>
public sealed class EffectTimer : Component
{
    public Type type;
    public float duration;

    /// <summary>The share of the duration after which the fading begins.</summary>
    public float fadeOutStartRate;

    /// <summary>
    /// Pairs with alphas by index; both are filled once, so billboards added later are not faded.
    /// </summary>
    private Billboard[] materials = [];
    private float[] alphas = [];
    private Routine? _timer;

    public enum Type
    {
        Default = 0,
        FadeOut = 1,
    }

    protected override void OnCreated()
    {
        materials = [.. Object.Components.ToArray().OfType<Billboard>()];
        alphas = [.. materials.Select(picture => picture.Color.Alpha)];
    }

    protected override void OnEnabled() => _timer = Run(Timer());

    protected override void OnDisabled()
    {
        _timer?.Stop();
        for (int i = 0; i < materials.Length; i++)
        {
            // Only the alpha is put back; changes to the other channels stay.
            materials[i].Color = materials[i].Color with { Alpha = alphas[i] };
        }
    }

    private IEnumerator Timer()
    {
        for (float elapsed = 0; elapsed < duration;)
        {
            elapsed += Time.Delta;
            if (type == Type.FadeOut)
            {
                // Before the start rate the difference is negative and clamped to 0: after 1 of 2
                // seconds, a rate of 0.75 gives -0.25.
                float lost = Math.Clamp((elapsed / duration) - fadeOutStartRate, 0, 1);
                foreach (Billboard picture in materials)
                {
                    picture.Color = picture.Color.Fade(1 - lost);
                }
            }

            yield return null;
        }

        Object.Active = false;
    }
}
