namespace Sideline;

/// <summary>Shows a drawing in its place.</summary>
public sealed class DrawingView : Widget
{
    private Drawing? _drawing;
    private Drawing? _override;
    private Color _tint = Color.White;
    private int _outfit;
    private (string Head, string Pose, int Outfit) _portrait = ("", "", 0);

    /// <summary>The drawing that is shown as a rule.</summary>
    public Drawing? Drawing
    {
        get => _drawing;
        set
        {
            Awaited = "";
            Change(ref _drawing, value);
        }
    }

    /// <summary>The path of the drawing that is on its way here. One that was asked for earlier comes too late.</summary>
    public string Awaited { get; set; } = "";

    /// <summary>A drawing that is shown for the moment instead of the usual one.</summary>
    public Drawing? Override { get => _override; set => Change(ref _override, value); }

    /// <summary>Multiplies the colours of its face.</summary>
    public Color Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>Which of his outfits somebody wears whose head is shown; see <see cref="IDressed"/>.</summary>
    public int Outfit { get => _outfit; set => Change(ref _outfit, value); }

    /// <summary>What can be seen.</summary>
    public Drawing? Shown => _override ?? _drawing;

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Repaint();
    }

    /// <summary>A head is a body on a stage of its own, so it is made only for a view that is seen.</summary>
    internal override void Repaint()
    {
        base.Repaint();
        (string Head, string Pose, int Outfit) wanted = (Shown?.Head ?? "", Shown?.Pose ?? "", _outfit);
        if (IsRunning && wanted != _portrait)
        {
            _portrait = wanted;
            Portrait.Show(Object, wanted.Head, wanted.Pose, wanted.Outfit);
        }
    }
}
