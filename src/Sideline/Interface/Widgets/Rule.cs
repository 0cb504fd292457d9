namespace Sideline;

/// <summary>A dashed line across its place that divides what is above from what is below.</summary>
public sealed class Rule : Widget
{
    private string _tint = "lilac@26";
    private float _dash = 9;

    /// <summary>Its colour.</summary>
    [Names(NameKind.Colour)]
    public string Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>How long one dash is.</summary>
    public float Dash { get => _dash; set => Change(ref _dash, Math.Max(value, 1)); }
}
