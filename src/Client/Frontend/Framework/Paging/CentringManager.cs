using Sideline;

/// <summary>The settings and events of the centring view on the same object.</summary>
public abstract class CentringManager : Component
{
    /// <summary>The share of the rest of the way that a frame of gliding covers.</summary>
    public float pageDamp = 0.2f;

    public float maxScale = 1;
    public float minScale = 0.2f;
    public bool dragEnable = true;

    /// <summary>For the screen: the view does not read it.</summary>
    public bool clickItemToCenter;

    /// <summary>Whether a carousel starts by itself; a book never does.</summary>
    public bool autoInit = true;

    /// <summary>The content has come to rest.</summary>
    public Signal onScrollOver { get; } = new();

    /// <summary>Another page has become the current one.</summary>
    public Signal onPageChange { get; } = new();

    /// <summary>For the screen to raise.</summary>
    public Signal onSelect { get; } = new();
}
