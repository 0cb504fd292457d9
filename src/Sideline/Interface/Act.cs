using System.Numerics;

namespace Sideline;

/// <summary>One short motion of an object of the interface: from somewhere else to where it belongs, and away again.</summary>
[TemplateRecord]
public sealed class Act
{
    /// <summary>What the game calls it.</summary>
    public string Name { get; set; } = "";

    /// <summary>Acts of different layers play at the same time.</summary>
    public int Layer { get; set; }

    /// <summary>How long it takes to arrive.</summary>
    public float Seconds { get; set; } = 0.22f;

    /// <summary>How it arrives.</summary>
    public EaseType Ease { get; set; } = EaseType.EaseOutBack;

    /// <summary>Where it comes from, in canvas units.</summary>
    public Vector2 FromShift { get; set; }

    /// <summary>How large it is at first.</summary>
    public Vector2 FromScale { get; set; } = Vector2.One;

    /// <summary>How much of it can be seen at first.</summary>
    public float FromOpacity { get; set; } = 1;

    /// <summary>How long it stays before it fades away; 0 for good.</summary>
    public float Stay { get; set; }

    /// <summary>The colour that the object's image takes; none to leave it.</summary>
    public Color? Tint { get; set; }
}
