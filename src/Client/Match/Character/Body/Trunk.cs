using Sideline;

/// <summary>How much room a body takes, which the content build works out from its looks.</summary>
public sealed class Trunk : Component
{
    public const float UsualWidth = 0.62f;

    /// <summary>In metres, from the outside of one arm to that of the other.</summary>
    public float Width { get; set; } = UsualWidth;
}
