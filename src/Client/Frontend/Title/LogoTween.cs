using Sideline;

/// <summary>Leads the title's logo past some markers.</summary>
public sealed class LogoTween : MarkedPathTween
{
    /// <summary>The logo has arrived.</summary>
    public Signal complete { get; } = new();

    /// <summary>Sets out.</summary>
    public void Play() => Follow(complete.Raise);

    /// <inheritdoc/>
    protected override void OnStart() => GetPoints();
}
