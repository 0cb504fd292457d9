namespace Sideline;

/// <summary>A ring that fills clockwise.</summary>
public sealed class Gauge : Widget
{
    private float _value;
    private string _tint = "sun";
    private float _width = 7;

    /// <summary>How full the ring is, from 0 to 1.</summary>
    public float Value { get => _value; set => Change(ref _value, value); }

    /// <summary>The colour of the full part.</summary>
    [Names(NameKind.Colour)]
    public string Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>How broad the ring is.</summary>
    public float Width { get => _width; set => Change(ref _width, value); }
}
