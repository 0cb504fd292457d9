/*
 * Carries two floats in a message and converts implicitly from and to the numerics vector.
 */
using System.Numerics;

namespace Zanra;

/// <summary>A vector on a plane, as messages carry it.</summary>
public sealed partial class Vec2 : Message
{
    /// <summary>
    /// Declared because the other constructor suppresses the implicit one, which generic code with
    /// a new() constraint needs.
    /// </summary>
    public Vec2()
    {
    }

    public Vec2(float x, float y)
    {
        this.x = x;
        this.y = y;
    }

    [Required(1)] public partial float x { get; set; }
    [Required(2)] public partial float y { get; set; }

    public static implicit operator Vec2(Vector2 vector) => new(vector.X, vector.Y);

    public static implicit operator Vector2(Vec2 vector) => new(vector.x, vector.y);
}
