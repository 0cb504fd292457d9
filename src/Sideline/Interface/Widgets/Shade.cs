namespace Sideline;

/// <summary>A colour over everything below, from one side or everywhere.</summary>
public sealed class Shade : Widget
{
    private string _tint = "ink@90";
    private Anchor _from = new(0, 0);

    /// <summary>The shade's colour where it is strongest.</summary>
    [Names(NameKind.Colour)]
    public string Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>The side that the shade fades away from; the middle for the same everywhere.</summary>
    public Anchor From { get => _from; set => Change(ref _from, value); }
}
