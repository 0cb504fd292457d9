using System.Numerics;

namespace Sideline.Platform;

/// <summary>How triangles are changed on their way to the screen. They themselves stay as they were made.</summary>
/// <param name="Move">From where they were made to where they are drawn, in pixels.</param>
/// <param name="Opacity">Fades them.</param>
/// <param name="Grey">Takes their colours.</param>
/// <param name="Tint">Multiplies red, green and blue.</param>
internal readonly record struct Look(Matrix3x2 Move, float Opacity, bool Grey, Color Tint)
{
    public void Change(Span<TriangleBatch.Vertex> triangles)
    {
        if (Grey)
        {
            foreach (ref TriangleBatch.Vertex vertex in triangles)
            {
                vertex.Colour = ToGrey(vertex.Colour);
            }
        }

        if (Tint != Color.White)
        {
            uint tint = Tint.Pack();
            foreach (ref TriangleBatch.Vertex vertex in triangles)
            {
                vertex.Colour = Times(vertex.Colour, tint);
            }
        }

        if (Move.IsIdentity && Opacity == 1)
        {
            return;
        }

        Matrix3x2 move = Move;
        uint strength = (uint)Math.Clamp(Opacity * 256, 0, 256);
        foreach (ref TriangleBatch.Vertex vertex in triangles)
        {
            vertex.Position = Vector2.Transform(vertex.Position, move);
            vertex.Colour = Fade(vertex.Colour, strength);
        }
    }

    /// <summary>What the triangles of a box can touch.</summary>
    public Box Around(Box box)
    {
        if (Move.IsIdentity)
        {
            return box;
        }

        Vector2 centre = Vector2.Transform(box.Centre, Move);
        float width = (MathF.Abs(Move.M11) * box.W) + (MathF.Abs(Move.M21) * box.H);
        float height = (MathF.Abs(Move.M12) * box.W) + (MathF.Abs(Move.M22) * box.H);
        return new Box(centre.X - (width / 2), centre.Y - (height / 2), width, height);
    }

    /// <summary>Premultiplied: all four channels fade alike, two at a time.</summary>
    private static uint Fade(uint colour, uint strength)
        => (((colour & 0xFF00FF) * strength >> 8) & 0xFF00FF) | (((colour >> 8) & 0xFF00FF) * strength & 0xFF00FF00);

    private static uint Times(uint colour, uint tint)
    {
        return colour & 0xFF000000 | Channel(0) | Channel(8) | Channel(16);

        uint Channel(int shift) => (colour >> shift & 0xFF) * (tint >> shift & 0xFF) / 255 << shift;
    }

    private static uint ToGrey(uint colour)
    {
        uint light = ((colour & 0xFF) * 77 + (colour >> 8 & 0xFF) * 150 + (colour >> 16 & 0xFF) * 29) >> 8;
        return colour & 0xFF000000 | light * 0x010101;
    }
}
