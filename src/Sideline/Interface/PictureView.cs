namespace Sideline;

/// <summary>A picture in its place.</summary>
public sealed class PictureView : Widget
{
    private Picture? _picture;
    private Color _tint = Color.White;

    /// <summary>What is shown.</summary>
    public Picture? Picture { get => _picture; set => Change(ref _picture, value); }

    /// <summary>Multiplies its colours; alpha makes it see-through.</summary>
    public Color Tint { get => _tint; set => Change(ref _tint, value); }
}
