using System.Numerics;
using Sideline;

/// <summary>Shows three values as a triangle between three axes, whose ends the template marks.</summary>
public sealed class ZanraRadarChart : MeshView
{
    private const int Axes = 3;
    private const float OutlineWidth = 2;

    /// <summary>The centre, then the end of each axis.</summary>
    public Place[] maxPoints = [];

    /// <summary>Where each axis has the value 0; at the centre for one that is not named.</summary>
    public Place?[] startPoints = [];

    /// <summary>The centre, then the point of each value.</summary>
    public readonly Vector3[] vertexes = new Vector3[Axes + 1];

    public float[] maxValue = [1, 1, 1];

    /// <summary>Shows a value on each axis; with fewer than three nothing changes.</summary>
    public void Refresh(List<double> values)
    {
        if (maxPoints.Length == 0 || values.Count < Axes)
        {
            return;
        }

        vertexes[0] = PositionOf(maxPoints[0]);
        for (int i = 0; i < Axes && i + 1 < maxPoints.Length; i++)
        {
            Vector3 start = PositionOf(startPoints.ElementAtOrDefault(i).OrNull() ?? maxPoints[0]);
            vertexes[i + 1] = Vector3.Lerp(start, PositionOf(maxPoints[i + 1]), (float)values[i] / maxValue[i]);
        }

        Invalidate();
    }

    public override FlatMesh Build()
    {
        FlatMesh mesh = new();
        mesh.Corners.AddRange(vertexes.Select(point => (point.AsVector2(), Tint)));
        mesh.Triangles.AddRange([(0, 1, 3), (0, 2, 1), (0, 3, 2)]);
        Vector2[]? last = null;
        for (int i = 1; i <= Axes; i++)
        {
            Vector2[] line = FlatMesh.Stroke(
                vertexes[i].AsVector2(), vertexes[(i % Axes) + 1].AsVector2(), OutlineWidth);
            if (last is not null)
            {
                mesh.AddQuad([last[1], line[1], last[2], line[0]], Color.White);
                mesh.AddQuad([line[0], last[1], line[3], last[2]], Color.White);
            }

            mesh.AddQuad(line, Color.White);
            last = line;
        }

        return mesh;
    }

    private static Vector3 PositionOf(Place mark) => new(PlaceRect.Of(mark.Object).AnchoredPosition, 0);
}
