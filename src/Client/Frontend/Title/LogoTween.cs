using System.Numerics;
using Sideline;

/// <summary>Leads the title's logo along a path, through the local positions of some markers.</summary>
public sealed class LogoTween : Component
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

    private readonly List<Vector3> Points = [];

    /// <summary>The logo has arrived.</summary>
    public Signal complete { get; } = new();

    /// <summary>Reads the markers.</summary>
    public void GetPoints() => Points.AddRange(position.Select(marker => marker.LocalPosition with { Z = 0 }));

    /// <summary>Sets out.</summary>
    public void Play() => Tween.To(
        Transform,
        time,
        new TweenSettings { Ease = easeType, Loops = loopTime, Completed = complete.Raise }
            .Add("localPosition", new TweenPath(Points, pathType), isRelative));

    /// <inheritdoc/>
    protected override void OnStart() => GetPoints();
}
