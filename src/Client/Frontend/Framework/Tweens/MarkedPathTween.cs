using System.Numerics;
using Sideline;

/// <summary>Leads its object along a path through the local positions of some markers, without turning it.</summary>
public abstract class MarkedPathTween : Component
{
    /// <summary>The markers, in their order.</summary>
    public Transform[] position = [];

    public EaseType easeType;
    public PathType pathType = PathType.Curved;

    /// <summary>How many seconds the way takes.</summary>
    public float time = 2;

    /// <summary>How often it is gone; -1 for ever.</summary>
    public int loopTime = -1;

    public bool isRelative;

    /// <summary>Where the markers stood when they were read.</summary>
    protected List<Vector3> Points { get; } = [];

    /// <summary>Reads the markers.</summary>
    public void GetPoints() => Points.AddRange(position.Select(marker => marker.LocalPosition with { Z = 0 }));

    /// <summary>Sets out.</summary>
    protected void Follow(Action? arrived) => Tween.To(
        Transform,
        time,
        new TweenSettings { Ease = easeType, Loops = loopTime, Completed = arrived }
            .Add(nameof(Transform.LocalPosition), new TweenRoute(Points, pathType), isRelative));
}
