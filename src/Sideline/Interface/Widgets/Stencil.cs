namespace Sideline;

/// <summary>A painted mark, such as the stroke of a roller behind a call.</summary>
public sealed class Stencil : Widget
{
    private string _id = "";
    private string _tint = "cream";
    private bool _isLight;

    /// <summary>The mark's name: "glow", "spray" or "roller".</summary>
    [Names(NameKind.Stencil)]
    public string Id { get => _id; set => Change(ref _id, value); }

    /// <summary>The mark's colour.</summary>
    [Names(NameKind.Colour)]
    public string Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>Whether the mark shines on what is below instead of covering it.</summary>
    public bool IsLight { get => _isLight; set => Change(ref _isLight, value); }
}
