/*
 * Builds the ball as a grid of 18 bands by 24 sectors, from the pole at +Y down to the one at -Y.
 * Each vertex stores its normal in the two texture coordinates, x and y in the first and z in the
 * second, and gets the same skin binding as the others.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

internal static class BallMesh
{
    private const int Rows = 18;
    private const int Columns = 24;

    private static readonly SkinBinding s_onlyBone = new() { Weight0 = 1 };

    /// <summary>A sphere whose texture coordinates and masks hold the surface point; seams are cut from it.</summary>
    public static MeshData Build()
    {
        MeshData mesh = new();
        Rgba info = new(255, (int)PartKind.Ball * FigureLook.PartCode, 128, 128);
        for (int row = 0; row <= Rows; row++)
        {
            for (int column = 0; column <= Columns; column++)
            {
                float down = row * MathF.PI / Rows;
                float around = column * 2 * MathF.PI / Columns;
                Vector3 normal = new(
                    MathF.Sin(down) * MathF.Cos(around), MathF.Cos(down), MathF.Sin(down) * MathF.Sin(around));
                mesh.AddVertex(
                    normal * Ball.Radius, normal, new Vector2(normal.X, normal.Y), new Vector2(normal.Z, 0), info);
                mesh.Skin.Add(s_onlyBone);
                // The last row and column only close the grid. With 25 vertices a row, the vertex
                // in row 1, column 2 has the index 27 and the one below it 52, which holds only
                // while the mesh starts empty.
                if (row < Rows && column < Columns)
                {
                    int corner = row * (Columns + 1) + column;
                    int below = corner + Columns + 1;
                    mesh.Triangles.AddRange([corner, corner + 1, below, corner + 1, below + 1, below]);
                }
            }
        }

        return mesh;
    }
}
