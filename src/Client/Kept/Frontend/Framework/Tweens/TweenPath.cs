using Sideline;

/// <summary>Leads its object along the <see cref="DrawnPath"/> on it, from its first frame on.</summary>
public sealed class TweenPath : Component
{
    public EaseType easeType;

    /// <summary>How many seconds the way takes.</summary>
    public float time = 2;

    /// <summary>How often it is gone; -1 for ever.</summary>
    public int loopTime = -1;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        DrawnPath path = Get<DrawnPath>() ?? throw new InvalidOperationException($"\"{Object.Path}\" has no path.");
        Tween.To(Transform, time, new TweenSettings { Ease = easeType, Loops = loopTime }
            .Add(nameof(Transform.Position), new TweenRoute(path.Points, path.Type), path.IsRelative));
    }
}
