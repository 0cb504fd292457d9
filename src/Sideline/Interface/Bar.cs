namespace Sideline;

/// <summary>A track that fills from the left.</summary>
public sealed class Bar : Widget
{
    private float _value;
    private string _fill = "sun/amber";
    private Color? _tint;
    private int _parts;
    private float _lean = 0.2f;

    /// <summary>How full it is, from 0 to 1.</summary>
    public float Value { get => _value; set => Change(ref _value, value); }

    /// <summary>The colour of the full part.</summary>
    public string Fill { get => _fill; set => Change(ref _fill, value); }

    /// <summary>One colour in place of <see cref="Fill"/>, for those that change with the value.</summary>
    public Color? Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>Into how many parts lines divide it.</summary>
    public int Parts { get => _parts; set => Change(ref _parts, value); }

    /// <summary>How far it leans, as a share of its height.</summary>
    public float Lean { get => _lean; set => Change(ref _lean, value); }
}
