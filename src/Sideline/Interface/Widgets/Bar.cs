namespace Sideline;

/// <summary>A track that fills from the left, or from the bottom.</summary>
public sealed class Bar : Widget
{
    // A bar may follow a clock. What nobody can see is not painted anew.
    private const float Finest = 1 / 250f;

    private float _value;
    private float _seenValue;
    private Color? _seenTint;
    private string _fill = "sun/amber";
    private string _rest = "ink@80";
    private Color? _tint;
    private int _parts;
    private float _lean = 0.2f;
    private bool _isUpright;

    /// <summary>How full the bar is, from 0 to 1.</summary>
    public float Value
    {
        get => _value;
        set
        {
            _value = value;
            RepaintIfSeen();
        }
    }

    /// <summary>The colour of the full part.</summary>
    [Names(NameKind.Fill)]
    public string Fill { get => _fill; set => Change(ref _fill, value); }

    /// <summary>The colour of the track, which the full part covers.</summary>
    [Names(NameKind.Fill)]
    public string Rest { get => _rest; set => Change(ref _rest, value); }

    /// <summary>One colour in place of <see cref="Fill"/>, for those that change with the value.</summary>
    public Color? Tint
    {
        get => _tint;
        set
        {
            _tint = value;
            RepaintIfSeen();
        }
    }

    /// <summary>Into how many parts lines divide it.</summary>
    public int Parts { get => _parts; set => Change(ref _parts, value); }

    /// <summary>How far the bar leans, as a share of its height.</summary>
    public float Lean { get => _lean; set => Change(ref _lean, value); }

    /// <summary>Whether it fills from the bottom. Such a bar should neither lean nor have parts.</summary>
    public bool IsUpright { get => _isUpright; set => Change(ref _isUpright, value); }

    private static bool IsNear(Color? a, Color? b) => a is { } one && b is { } other
        ? MathF.Abs(one.Red - other.Red) + MathF.Abs(one.Green - other.Green) + MathF.Abs(one.Blue - other.Blue)
            + MathF.Abs(one.Alpha - other.Alpha) < 8 * Finest
        : a is null && b is null;

    private void RepaintIfSeen()
    {
        if (MathF.Abs(_value - _seenValue) >= Finest || !IsNear(_tint, _seenTint))
        {
            (_seenValue, _seenTint) = (_value, _tint);
            Repaint();
        }
    }
}
