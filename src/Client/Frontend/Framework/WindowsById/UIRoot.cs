using Sideline;

/// <summary>What the windows stand under that are shown by their id or by their class.</summary>
public sealed class UIRoot : Component
{
    public static UIRoot? Instance { get => field.OrNull(); set; }

    /// <inheritdoc/>
    protected override void OnCreated() => Instance = this;
}
