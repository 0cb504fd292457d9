using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder;

/// <summary>The net below a ring: a lattice of cords whose rows of knots move by themselves.</summary>
internal static class NetMesh
{
    private const int Cords = 12;
    private const float CordRadius = 0.0062f;

    public static MeshData Build()
    {
        ShapeBuilder shapes = new();
        for (int row = 0; row < NetCloth.Rows - 1; row++)
        {
            for (int cord = 0; cord < Cords; cord++)
            {
                int crossing = (row & 1) == 0 ? cord - 1 : cord + 1;
                shapes.Tube(Knot(row, cord), Knot(row + 1, cord), CordRadius, 4);
                shapes.Tube(Knot(row, cord), Knot(row + 1, crossing), CordRadius, 4);
            }
        }

        MeshData mesh = shapes.Mesh;
        for (int i = 0; i < mesh.Positions.Count; i++)
        {
            mesh.Colors[i] = new Rgba(255, (int)PartKind.Gear * FigureLook.PartCode, 128, 128);
            mesh.Skin.Add(Hang(mesh.Positions[i].Y));
        }

        return mesh;
    }

    private static Vector3 Knot(int row, int cord)
    {
        float angle = (cord + ((row & 1) * 0.5f)) * 2 * MathF.PI / Cords;
        float radius = NetCloth.RadiusOf(row);
        return new Vector3(MathF.Cos(angle) * radius, NetCloth.HeightOf(row), MathF.Sin(angle) * radius);
    }

    /// <summary>Hangs a corner on the two rows that it lies between.</summary>
    private static SkinBinding Hang(float height)
    {
        float row = Math.Clamp(height / NetCloth.HeightOf(1), 0, NetCloth.Rows - 1);
        int above = Math.Min((int)row, NetCloth.Rows - 2);
        return new SkinBinding((byte)above, (byte)(above + 1), 0, 0, 1 - (row - above), row - above, 0, 0);
    }
}
