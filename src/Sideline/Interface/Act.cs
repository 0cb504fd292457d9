using System.Numerics;

namespace Sideline;

/// <summary>
/// One short motion of a widget or a plain object: from somewhere else to where it belongs, or away from there.
/// Acts of one name play together.
/// </summary>
[TemplateRecord]
public sealed class Act
{
    private const float LeaveSeconds = 0.14f;

    /// <summary>The name by which the act is played.</summary>
    public string Name { get; set; } = "";

    /// <summary>Acts of different layers play at the same time.</summary>
    public int Layer { get; set; }

    /// <summary>How many seconds the object waits where it comes from.</summary>
    public float Delay { get; set; }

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

    /// <summary>Where a plain object comes from, in metres from its place.</summary>
    public Vector3 FromOffset { get; set; }

    /// <summary>How the object is turned at first, in degrees about x, y and z; a widget turns about z.</summary>
    public Vector3 FromTurn { get; set; }

    /// <summary>Where the object goes, in canvas units from its place.</summary>
    public Vector2 ToShift { get; set; }

    /// <summary>How large the object is at last, as a multiple of its size.</summary>
    public Vector2 ToScale { get; set; } = Vector2.One;

    /// <summary>How much of the object can be seen at last, from 0 to 1.</summary>
    public float ToOpacity { get; set; } = 1;

    /// <summary>Where a plain object goes, in metres from its place.</summary>
    public Vector3 ToOffset { get; set; }

    /// <summary>How the object is turned at last, in degrees about x, y and z.</summary>
    public Vector3 ToTurn { get; set; }

    /// <summary>Whether the object goes there and back for ever.</summary>
    public bool Swings { get; set; }

    /// <summary>How many seconds the object stays before it fades away; 0 for good.</summary>
    public float Stay { get; set; }

    /// <summary>The colour that the object's image takes; none to leave it.</summary>
    public Color? Tint { get; set; }

    /// <summary>Seconds from its start until nothing moves any more, or until a swing is back.</summary>
    public float Length => Delay + (Swings ? 2 * Seconds : Seconds) + (Stay > 0 ? Stay + LeaveSeconds : 0);

    /// <summary>How the object stands some seconds after the start.</summary>
    internal Stance At(float age)
    {
        float moved = Math.Max(age - Delay, 0);
        float run = Seconds <= 0 ? (age < Delay ? 0 : 1) : moved / Seconds;
        float part = Easing.At(Ease, Swings ? 1 - Math.Abs((run % 2) - 1) : run);
        float left = Stay > 0 ? Math.Clamp((Length - age) / LeaveSeconds, 0, 1) : 1;
        return new Stance(
            Vector2.Lerp(FromShift, ToShift, part),
            Vector2.Lerp(FromScale, ToScale, part),
            float.Lerp(FromOpacity, ToOpacity, Math.Clamp(part, 0, 1)) * left,
            Vector3.Lerp(FromOffset, ToOffset, part),
            Vector3.Lerp(FromTurn, ToTurn, part));
    }
}
