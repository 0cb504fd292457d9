using Sideline;

/// <summary>A bar that shows how far something has loaded.</summary>
public sealed class KoUISliderProgress : Component
{
    public Slider slider = null!;

    /// <summary>What it shows, from 0 to 1.</summary>
    public float targetProgress;

    /// <summary>Shows so many hundredths.</summary>
    public void UpdateProgressbar(int progress) => slider.Value = targetProgress = progress / 100f;
}
