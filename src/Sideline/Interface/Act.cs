using System.Numerics;

namespace Sideline;

/// <summary>
/// One short motion of an object of the interface: from somewhere else to where it belongs, and away again.
/// </summary>
[TemplateRecord]
public sealed class Act
{
    /// <summary>The name by which the act is played.</summary>
    public string Name { get; set; } = "";

    /// <summary>Acts of different layers play at the same time.</summary>
    public int Layer { get; set; }

    /// <summary>How many seconds the object takes to arrive.</summary>
    public float Seconds { get; set; } = 0.22f;

    /// <summary>How the object gathers and loses speed as it arrives.</summary>
    public EaseType Ease { get; set; } = EaseType.EaseOutBack;

    /// <summary>Where the object comes from, in canvas units from its place.</summary>
    public Vector2 FromShift { get; set; }

    /// <summary>How large the object is at first, as a multiple of its size.</summary>
    public Vector2 FromScale { get; set; } = Vector2.One;

    /// <summary>How much of the object can be seen at first, from 0 to 1.</summary>
    public float FromOpacity { get; set; } = 1;

    /// <summary>How many seconds the object stays before it fades away; 0 for good.</summary>
    public float Stay { get; set; }

    /// <summary>The colour that the object's image takes; none to leave it.</summary>
    public Color? Tint { get; set; }
}
