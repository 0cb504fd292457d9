namespace Sideline;

/// <summary>A dark sector over something that is not ready yet.</summary>
public sealed class Cooldown : Widget
{
    private float _rest;

    /// <summary>How much is still missing, from 0 to 1.</summary>
    public float Rest { get => _rest; set => Change(ref _rest, value); }
}
