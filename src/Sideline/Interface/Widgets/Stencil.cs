namespace Sideline;

/// <summary>A painted mark, such as the stroke of a roller behind a call.</summary>
public sealed class Stencil : Widget
{
    private string _id = "";
    private string _tint = "cream";
    private bool _isLight;

    /// <summary>Which one.</summary>
    [Names(NameKind.Stencil)]
    public string Id { get => _id; set => Change(ref _id, value); }

    /// <summary>Its colour.</summary>
    [Names(NameKind.Colour)]
    public string Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>Whether it shines on what is below instead of covering it.</summary>
    public bool IsLight { get => _isLight; set => Change(ref _isLight, value); }
}
