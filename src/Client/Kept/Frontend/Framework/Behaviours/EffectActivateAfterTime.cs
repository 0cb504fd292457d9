using Sideline;

/// <summary>Switches its object off, despite its name, when it has been on for a while.</summary>
public sealed class EffectActivateAfterTime : Component
{
    /// <summary>The while, in seconds.</summary>
    public float time;

    private float elapsed;

    protected override void OnEnabled() => elapsed = 0;

    protected override void OnFrame()
    {
        elapsed += Time.Delta;
        if (elapsed > time)
        {
            Object.Active = false;
        }
    }
}
