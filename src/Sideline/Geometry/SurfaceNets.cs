using System.Numerics;

namespace Sideline;

/// <summary>
/// Turns a distance field into triangles ("naive surface nets"): one vertex in every grid cell the surface
/// passes through, one quad for every grid edge it crosses.
/// </summary>
public sealed class SurfaceNets
{
    private const int BlockSize = 6;

    private readonly Vector3 _origin;
    private readonly float _cellSize;
    private readonly int _nx;
    private readonly int _ny;
    private readonly int _nz;
    private readonly float[] _distances;
    private readonly int[] _cellVertex;
    private readonly List<Vector3> _vertices = [];
    private readonly List<int> _triangles = [];

    private SurfaceNets(Func<Vector3, float> field, Vector3 min, Vector3 max, float cellSize)
    {
        _origin = min;
        _cellSize = cellSize;
        _nx = (int)((max.X - min.X) / cellSize) + 2;
        _ny = (int)((max.Y - min.Y) / cellSize) + 2;
        _nz = (int)((max.Z - min.Z) / cellSize) + 2;
        _distances = new float[_nx * _ny * _nz];
        _cellVertex = new int[_distances.Length];
        Array.Fill(_cellVertex, -1);
        int layers = (_nz + BlockSize - 1) / BlockSize;
        Parallel.For(0, layers, layer =>
        {
            for (int y = 0; y < _ny; y += BlockSize)
            {
                for (int x = 0; x < _nx; x += BlockSize)
                {
                    Measure(field, x, y, layer * BlockSize);
                }
            }
        });
    }

    /// <summary>The surface of a field inside a box, as fine as the cells.</summary>
    public static TriangleSoup Build(Func<Vector3, float> field, Vector3 min, Vector3 max, float cellSize)
    {
        SurfaceNets nets = new(field, min, max, cellSize);
        nets.PlaceVertices();
        nets.ConnectQuads();
        return new TriangleSoup(nets._vertices, nets._triangles);
    }

    /// <summary>Most blocks lie far from any surface: one look at their middle is enough.</summary>
    private void Measure(Func<Vector3, float> field, int x0, int y0, int z0)
    {
        const float Reach = BlockSize * 0.87f * 1.7f; // to the corners, and more, because fields are not exact
        float middle = field(_origin + new Vector3(x0, y0, z0) * _cellSize + new Vector3(BlockSize / 2f * _cellSize));
        bool isFar = MathF.Abs(middle) > Reach * _cellSize;
        for (int z = z0; z < Math.Min(z0 + BlockSize, _nz); z++)
        {
            for (int y = y0; y < Math.Min(y0 + BlockSize, _ny); y++)
            {
                for (int x = x0; x < Math.Min(x0 + BlockSize, _nx); x++)
                {
                    _distances[Index(x, y, z)] = isFar ? middle : field(_origin + new Vector3(x, y, z) * _cellSize);
                }
            }
        }
    }

    private int Index(int x, int y, int z) => (z * _ny + y) * _nx + x;

    /// <summary>Corner number 0..7 of a cell: bit 0 is x, bit 1 is y, bit 2 is z.</summary>
    private static Vector3 Corner(int number) => new(number & 1, number >> 1 & 1, number >> 2);

    private void PlaceVertices()
    {
        Span<float> corner = stackalloc float[8];
        for (int z = 0; z < _nz - 1; z++)
        {
            for (int y = 0; y < _ny - 1; y++)
            {
                for (int x = 0; x < _nx - 1; x++)
                {
                    int insideMask = 0;
                    for (int i = 0; i < 8; i++)
                    {
                        corner[i] = _distances[Index(x + (i & 1), y + (i >> 1 & 1), z + (i >> 2))];
                        insideMask |= corner[i] < 0 ? 1 << i : 0;
                    }

                    if (insideMask is 0 or 255)
                    {
                        continue;
                    }

                    _cellVertex[Index(x, y, z)] = _vertices.Count;
                    _vertices.Add(_origin + (new Vector3(x, y, z) + MeanCrossing(corner)) * _cellSize);
                }
            }
        }
    }

    /// <summary>The mean of the points where the surface cuts the cell's twelve edges.</summary>
    private static Vector3 MeanCrossing(ReadOnlySpan<float> corner)
    {
        Vector3 sum = Vector3.Zero;
        int crossings = 0;
        for (int i = 0; i < 8; i++)
        {
            for (int axis = 1; axis < 8; axis <<= 1)
            {
                int j = i | axis;
                if (j == i || corner[i] < 0 == corner[j] < 0)
                {
                    continue;
                }

                sum += Vector3.Lerp(Corner(i), Corner(j), corner[i] / (corner[i] - corner[j]));
                crossings++;
            }
        }

        return sum / crossings;
    }

    private void ConnectQuads()
    {
        int Cell(int x, int y, int z) => _cellVertex[Index(x, y, z)];

        for (int z = 1; z < _nz - 1; z++)
        {
            for (int y = 1; y < _ny - 1; y++)
            {
                for (int x = 1; x < _nx - 1; x++)
                {
                    bool inside = _distances[Index(x, y, z)] < 0;
                    if (inside != _distances[Index(x + 1, y, z)] < 0)
                    {
                        AddQuad(Cell(x, y - 1, z - 1), Cell(x, y, z - 1), Cell(x, y, z), Cell(x, y - 1, z), !inside);
                    }

                    if (inside != _distances[Index(x, y + 1, z)] < 0)
                    {
                        AddQuad(Cell(x - 1, y, z - 1), Cell(x - 1, y, z), Cell(x, y, z), Cell(x, y, z - 1), !inside);
                    }

                    if (inside != _distances[Index(x, y, z + 1)] < 0)
                    {
                        AddQuad(Cell(x - 1, y - 1, z), Cell(x, y - 1, z), Cell(x, y, z), Cell(x - 1, y, z), !inside);
                    }
                }
            }
        }
    }

    private void AddQuad(int a, int b, int c, int d, bool flip)
    {
        if (a < 0 || b < 0 || c < 0 || d < 0)
        {
            return;
        }

        if (flip)
        {
            (b, d) = (d, b);
        }

        // Split along the shorter diagonal, which keeps thin parts such as fingers round.
        bool splitAtA = Vector3.DistanceSquared(_vertices[a], _vertices[c])
            <= Vector3.DistanceSquared(_vertices[b], _vertices[d]);
        _triangles.AddRange(splitAtA ? [a, b, c, a, c, d] : [a, b, d, b, c, d]);
    }
}
