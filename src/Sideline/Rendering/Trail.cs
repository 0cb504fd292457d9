using System.Numerics;

namespace Sideline;

/// <summary>A ribbon along the way that its object has just come.</summary>
public sealed class Trail : Ribbon
{
    private const float ShortestStep = 0.03f;

    private readonly List<double> _times = [];

    /// <summary>How long a place stays part of it.</summary>
    public float Seconds { get; set; } = 0.4f;

    /// <summary>Whether the trail grows; when it does not, it fades away.</summary>
    public bool IsGrowing { get; set; } = true;

    /// <summary>Forgets the way so far, for an object that is put elsewhere.</summary>
    public void Clear()
    {
        Points.Clear();
        _times.Clear();
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    /// <inheritdoc/>
    protected internal override void OnLateFrame()
    {
        int old = 0;
        while (old < _times.Count && _times[old] < Time.Now - Seconds)
        {
            old++;
        }

        if (old > 0)
        {
            _times.RemoveRange(0, old);
            Points.RemoveRange(0, old);
        }

        Vector3 place = Transform.Position;
        if (IsGrowing && (Points.Count == 0 || Vector3.Distance(Points[^1], place) > ShortestStep))
        {
            Points.Add(place);
            _times.Add(Time.Now);
        }
    }
}
