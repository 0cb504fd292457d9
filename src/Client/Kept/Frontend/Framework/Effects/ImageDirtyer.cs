using Sideline;

/// <summary>Has its object's image painted anew in every frame.</summary>
public sealed class ImageDirtyer : Component
{
    private Widget? image;

    /// <inheritdoc/>
    protected override void OnCreated() => image = Get<Widget>();

    /// <inheritdoc/>
    protected override void OnFrame() => image.OrNull()?.Invalidate();
}
