using Sideline;

namespace Zanra;

/// <summary>The bar that follows this client's own loading.</summary>
public sealed partial class UILocalLoadingSlider : Component
{
    /// <summary>Per cent that the bar runs ahead: the last step of single play is reported as 80.</summary>
    private const int Lead = 20;

    public Bar slider = null!;
    public Label text = null!;

    private readonly LoadingEase _ease = new();
    private float targetProgress;
    private int _shown = -1;

    public void UpdateProgressbar(LoadingComplete loadingComplete)
    {
        _ease.ArriveIn(LoadingEase.DELAY_TIME);
        targetProgress = (loadingComplete.progress + Lead) / 100f;
    }

    protected override void OnFrame()
    {
        slider.Value = Math.Min(float.Lerp(slider.Value, targetProgress, _ease.Step()), 1);
        int percent = (int)MathF.Round(slider.Value * 100);
        if (percent != _shown)
        {
            text.Text = $"{_shown = percent}";
        }
    }
}
