/*
 * Thins out a triangle surface by merging the two ends of an edge into one vertex, again and
 * again. Each vertex carries a quadric of the planes around it, which prices a merge and suggests
 * where the merged vertex goes. A priority queue hands out the cheapest edge; a merge that would
 * damage the surface is dropped, and one that succeeds queues the edges around the merged vertex
 * anew. The work happens on copies, and the mesh is replaced only at the end.
 */
using System.Numerics;

namespace Sideline;

/// <summary>
/// Collapses edges, cheapest first, until a triangle budget is met. Open borders are left alone so that
/// neighbouring pieces keep meeting.
/// </summary>
public sealed class MeshSimplifier
{
    /// <summary>
    /// Remembers both ends' versions from when it was priced. The queue cannot drop entries, so
    /// outdated ones stay in it and are recognised by a version that has moved on.
    /// </summary>
    private readonly record struct Candidate(int Keep, int Remove, int KeepVersion, int RemoveVersion, Vector3 Target);

    private readonly Vector3[] _vertices;
    private readonly int[] _triangles;
    private readonly bool[] _deadTriangle;
    private readonly Quadric[] _quadrics;
    private readonly int[] _version;
    /// <summary>
    /// May still list dead triangles: a collapse tidies only the lists of its own two ends, so
    /// readers check _deadTriangle as well.
    /// </summary>
    private readonly List<int>[] _trianglesAt;
    private readonly bool[] _onBorder;
    private readonly PriorityQueue<Candidate, double> _queue = new();
    private readonly HashSet<int> _neighboursOfKeep = [];
    private readonly HashSet<int> _neighboursOfRemove = [];
    private int _aliveTriangles;

    private MeshSimplifier(TriangleSoup mesh, Func<Vector3, float>? importance)
    {
        _vertices = [.. mesh.Vertices];
        _triangles = [.. mesh.Triangles];
        _aliveTriangles = _triangles.Length / 3;
        _deadTriangle = new bool[_aliveTriangles];
        _quadrics = new Quadric[_vertices.Length];
        _version = new int[_vertices.Length];
        _onBorder = new bool[_vertices.Length];
        _trianglesAt = new List<int>[_vertices.Length];
        for (int i = 0; i < _trianglesAt.Length; i++)
        {
            _trianglesAt[i] = new List<int>(8);
        }

        // Must come before the edges are queued, as their prices are read from the finished
        // quadrics.
        AddPlanes(importance);
        QueueAllEdges();
    }

    /// <summary>Simplifies a surface; an importance above 1 keeps more triangles there (faces, hands).</summary>
    public static void Simplify(TriangleSoup mesh, int targetTriangles, Func<Vector3, float>? importance = null)
    {
        MeshSimplifier simplifier = new(mesh, importance);
        simplifier.CollapseUntil(targetTriangles);
        simplifier.WriteTo(mesh);
    }

    private void AddPlanes(Func<Vector3, float>? importance)
    {
        for (int triangle = 0; triangle < _deadTriangle.Length; triangle++)
        {
            int a = _triangles[3 * triangle];
            int b = _triangles[3 * triangle + 1];
            int c = _triangles[3 * triangle + 2];
            Vector3 normal = Vector3.Cross(_vertices[b] - _vertices[a], _vertices[c] - _vertices[a]);
            // The cross product's length is twice the triangle's area; the factor is the same for
            // all and does not change which plane weighs more. The lower limit avoids dividing by
            // zero where corners coincide or lie in line.
            float area = MathF.Max(normal.Length(), 1e-12f);
            normal /= area;
            float weight = importance?.Invoke((_vertices[a] + _vertices[b] + _vertices[c]) / 3) ?? 1;
            Quadric plane = Quadric.FromPlane(normal, -Vector3.Dot(normal, _vertices[a]), area * weight);
            foreach (int corner in (ReadOnlySpan<int>)[a, b, c])
            {
                _quadrics[corner].Add(plane);
                _trianglesAt[corner].Add(triangle);
            }
        }
    }

    private void QueueAllEdges()
    {
        Dictionary<(int, int), int> uses = new();
        for (int i = 0; i < _triangles.Length; i++)
        {
            int a = _triangles[i];
            // The third corner leads back to the first: index 5 pairs with 3.
            int b = _triangles[i % 3 == 2 ? i - 2 : i + 1];
            (int, int) edge = a < b ? (a, b) : (b, a);
            uses[edge] = uses.GetValueOrDefault(edge) + 1;
        }

        foreach (((int a, int b), int count) in uses)
        {
            // One use is an open border, three or more a place where several sheets meet. All
            // marks must be set before the first Enqueue, which skips edges touching a marked
            // vertex.
            if (count != 2)
            {
                _onBorder[a] = true;
                _onBorder[b] = true;
            }
        }

        foreach ((int a, int b) in uses.Keys)
        {
            Enqueue(a, b);
        }
    }

    private void Enqueue(int a, int b)
    {
        if (_onBorder[a] || _onBorder[b])
        {
            return;
        }

        Quadric sum = _quadrics[a];
        sum.Add(_quadrics[b]);
        Vector3 middle = (_vertices[a] + _vertices[b]) / 2;
        double lengthSquared = Vector3.DistanceSquared(_vertices[a], _vertices[b]);
        Vector3 best = middle;
        double error = sum.Error(middle);
        // On nearly flat ground the minimum can lie far away, so it counts only within about 1.22
        // edge lengths (the root of 1.5) of the middle, and only if it beats the middle.
        if (sum.TryFindMinimum(out Vector3 minimum)
            && Vector3.DistanceSquared(minimum, middle) < lengthSquared * 1.5
            && sum.Error(minimum) < error)
        {
            error = sum.Error(minimum);
            best = minimum;
        }

        // The length term prefers short edges, which keeps triangles well shaped for skinning.
        double cost = Math.Max(error, 0) + lengthSquared * lengthSquared * 0.02;
        // Rounding can push the error slightly below zero, hence the Max above. The length counts
        // to the fourth power: an edge of 0.1 adds 0.000002, one of 0.2 sixteen times that.
        _queue.Enqueue(new Candidate(a, b, _version[a], _version[b], best), cost);
    }

    private void CollapseUntil(int targetTriangles)
    {
        // Ends above the target if the queue runs dry first. A collapse usually removes two
        // triangles, so it can also end one below.
        while (_aliveTriangles > targetTriangles && _queue.TryDequeue(out Candidate edge, out _))
        {
            bool outdated = _version[edge.Keep] != edge.KeepVersion || _version[edge.Remove] != edge.RemoveVersion;
            // A refused edge is not put back; it returns only if a later collapse keeps one of its
            // ends.
            if (!outdated && KeepsSurfaceClosed(edge) && KeepsTrianglesFacing(edge))
            {
                Collapse(edge);
            }
        }
    }

    /// <summary>Exactly two shared neighbours: otherwise the collapse would fold the surface onto itself.</summary>
    private bool KeepsSurfaceClosed(Candidate edge)
    {
        CollectNeighbours(edge.Keep, _neighboursOfKeep);
        CollectNeighbours(edge.Remove, _neighboursOfRemove);
        _neighboursOfKeep.Remove(edge.Remove);
        _neighboursOfRemove.Remove(edge.Keep);
        int shared = 0;
        foreach (int vertex in _neighboursOfKeep)
        {
            shared += _neighboursOfRemove.Contains(vertex) ? 1 : 0;
        }

        // The two are the tips of the triangles on either side of the edge. With a third shared
        // vertex, its edges to both ends would become one edge used by four triangles.
        return shared == 2;
    }

    private void CollectNeighbours(int vertex, HashSet<int> neighbours)
    {
        neighbours.Clear();
        foreach (int triangle in _trianglesAt[vertex])
        {
            if (!_deadTriangle[triangle])
            {
                neighbours.Add(_triangles[3 * triangle]);
                neighbours.Add(_triangles[3 * triangle + 1]);
                neighbours.Add(_triangles[3 * triangle + 2]);
            }
        }

        neighbours.Remove(vertex);
    }

    private bool KeepsTrianglesFacing(Candidate edge)
    {
        foreach (int moved in (ReadOnlySpan<int>)[edge.Keep, edge.Remove])
        {
            foreach (int triangle in _trianglesAt[moved])
            {
                // Triangles with both ends vanish in the collapse, so their direction does not
                // matter.
                if (_deadTriangle[triangle] || (HasCorner(triangle, edge.Keep) && HasCorner(triangle, edge.Remove)))
                {
                    continue;
                }

                // No vertex has index -1, so this is the triangle as it stands.
                Vector3 before = TriangleNormal(triangle, -1, default);
                Vector3 after = TriangleNormal(triangle, moved, edge.Target);
                // Allows a turn of up to about 75 degrees, whose cosine is 0.25; multiplying by
                // the lengths saves normalising.
                if (Vector3.Dot(before, after) < 0.25f * before.Length() * after.Length())
                {
                    return false;
                }
            }
        }

        return true;
    }

    private bool HasCorner(int triangle, int vertex) =>
        _triangles[3 * triangle] == vertex
        || _triangles[3 * triangle + 1] == vertex
        || _triangles[3 * triangle + 2] == vertex;

    private Vector3 TriangleNormal(int triangle, int moved, Vector3 target)
    {
        Vector3 Corner(int i)
        {
            int vertex = _triangles[3 * triangle + i];
            return vertex == moved ? target : _vertices[vertex];
        }

        return Vector3.Cross(Corner(1) - Corner(0), Corner(2) - Corner(0));
    }

    private void Collapse(Candidate edge)
    {
        (int keep, int remove) = (edge.Keep, edge.Remove);
        _vertices[keep] = edge.Target;
        _quadrics[keep].Add(_quadrics[remove]);
        // Outdates each queued edge of both ends; must precede the Enqueue calls below, which
        // store the new version.
        _version[keep]++;
        _version[remove]++;
        foreach (int triangle in _trianglesAt[remove])
        {
            if (_deadTriangle[triangle])
            {
                continue;
            }

            // Has to be asked before the corners are renamed, since afterwards each of these
            // triangles would contain the kept vertex.
            if (HasCorner(triangle, keep))
            {
                _deadTriangle[triangle] = true;
                _aliveTriangles--;
                continue;
            }

            for (int corner = 3 * triangle; corner < 3 * triangle + 3; corner++)
            {
                if (_triangles[corner] == remove)
                {
                    _triangles[corner] = keep;
                }
            }

            _trianglesAt[keep].Add(triangle);
        }

        _trianglesAt[keep].RemoveAll(triangle => _deadTriangle[triangle]);
        _trianglesAt[remove].Clear();
        CollectNeighbours(keep, _neighboursOfKeep);
        foreach (int neighbour in _neighboursOfKeep)
        {
            // Only the kept vertex moved and gained planes, so edges between its neighbours keep
            // their valid prices.
            Enqueue(keep, neighbour);
        }
    }

    private void WriteTo(TriangleSoup mesh)
    {
        List<int> kept = new(_aliveTriangles * 3);
        for (int triangle = 0; triangle < _deadTriangle.Length; triangle++)
        {
            if (!_deadTriangle[triangle])
            {
                kept.AddRange(_triangles.AsSpan(3 * triangle, 3));
            }
        }

        // Passes on merged-away vertices too, so the triangles' indexes still fit.
        mesh.Replace([.. _vertices], kept);
    }
}
