using System.Numerics;

namespace Sideline;

/// <summary>Builds static scenery from quads, boxes, tubes and rings in the current colour.</summary>
public sealed class ShapeBuilder
{
    /// <summary>The mesh that was built so far.</summary>
    public MeshData Mesh { get; } = new();

    /// <summary>The colour of what is built next.</summary>
    public Vector3 Colour { get; set; } = Vector3.One;

    /// <summary>True for lamps, windows and everything whose light is painted into its colour.</summary>
    public bool Unlit { get; set; }

    private Rgba Vertex => Rgba.From(Colour, Unlit ? (byte)0 : (byte)255);

    /// <summary>Corners run counter-clockwise seen from the front; the texture repeats u by v times.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float u = 1, float v = 1)
    {
        int first = Mesh.Positions.Count;
        Vector3 normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        Mesh.AddVertex(a, normal, new Vector2(0, v), default, Vertex);
        Mesh.AddVertex(b, normal, new Vector2(u, v), default, Vertex);
        Mesh.AddVertex(c, normal, new Vector2(u, 0), default, Vertex);
        Mesh.AddVertex(d, normal, new Vector2(0, 0), default, Vertex);
        Mesh.Triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
    }

    /// <summary>A box along the axes, without a floor.</summary>
    public void Box(Vector3 min, Vector3 max)
    {
        Vector3 Corner(int bits) => new(
            (bits & 1) > 0 ? max.X : min.X,
            (bits & 2) > 0 ? max.Y : min.Y,
            (bits & 4) > 0 ? max.Z : min.Z);

        Quad(Corner(4), Corner(5), Corner(7), Corner(6));
        Quad(Corner(1), Corner(0), Corner(2), Corner(3));
        Quad(Corner(5), Corner(1), Corner(3), Corner(7));
        Quad(Corner(0), Corner(4), Corner(6), Corner(2));
        Quad(Corner(6), Corner(7), Corner(3), Corner(2));
        Quad(Corner(0), Corner(1), Corner(5), Corner(4));
    }

    /// <summary>An open tube, or a cone with another radius at its end.</summary>
    public void Tube(Vector3 a, Vector3 b, float radius, int sides = 8, float? endRadius = null)
    {
        Vector3 direction = Vector3.Normalize(b - a);
        Vector3 reference = MathF.Abs(direction.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY;
        Vector3 across = Vector3.Normalize(Vector3.Cross(direction, reference));
        Vector3 up = Vector3.Cross(direction, across);
        int first = Mesh.Positions.Count;
        for (int i = 0; i <= sides; i++)
        {
            float angle = i * 2 * MathF.PI / sides;
            Vector3 normal = across * MathF.Cos(angle) + up * MathF.Sin(angle);
            Mesh.AddVertex(a + normal * radius, normal, default, default, Vertex);
            Mesh.AddVertex(b + normal * (endRadius ?? radius), normal, default, default, Vertex);
            if (i < sides)
            {
                int q = first + 2 * i;
                Mesh.Triangles.AddRange([q, q + 2, q + 1, q + 1, q + 2, q + 3]);
            }
        }
    }

    /// <summary>A horizontal ring.</summary>
    public void Ring(Vector3 centre, float radius, float thickness, int segments = 28, int sides = 8)
    {
        int first = Mesh.Positions.Count;
        for (int i = 0; i <= segments; i++)
        {
            float around = i * 2 * MathF.PI / segments;
            Vector3 outward = new(MathF.Cos(around), 0, MathF.Sin(around));
            for (int j = 0; j <= sides; j++)
            {
                float across = j * 2 * MathF.PI / sides;
                Vector3 normal = outward * MathF.Cos(across) + Vector3.UnitY * MathF.Sin(across);
                Mesh.AddVertex(centre + outward * radius + normal * thickness, normal, default, default, Vertex);
                if (i < segments && j < sides)
                {
                    int q = first + i * (sides + 1) + j;
                    int next = q + sides + 1;
                    Mesh.Triangles.AddRange([q, q + 1, next, q + 1, next + 1, next]);
                }
            }
        }
    }

    /// <summary>A ball, closed by narrow ends above and below.</summary>
    public void Ball(Vector3 centre, float radius, int rings = 8)
    {
        (float Up, float Out) last = (-1, 0);
        for (int i = 1; i <= rings; i++)
        {
            (float up, float across) = MathF.SinCos(MathF.PI * (((float)i / rings) - 0.5f));
            Tube(
                centre + new Vector3(0, last.Up * radius, 0),
                centre + new Vector3(0, up * radius, 0),
                last.Out * radius,
                2 * rings,
                across * radius);
            last = (up, across);
        }
    }
}
