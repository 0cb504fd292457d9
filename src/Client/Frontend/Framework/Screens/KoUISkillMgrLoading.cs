using Sideline;

/// <summary>The bar that the screen of skills shows while it loads. It is hidden at first.</summary>
public sealed class KoUISkillMgrLoading : Component
{
    public static KoUISkillMgrLoading? instance;

    public KoUISliderProgress slider = null!;

    /// <summary>Shows so many hundredths.</summary>
    public void setProgress(int progress) => slider.UpdateProgressbar(progress);

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        instance = this;
        Object.Active = false;
    }
}
