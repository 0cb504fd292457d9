namespace Sideline;

/// <summary>
/// Keeps the figures below its object, and the particles round them, out of the scene's picture, for a
/// <see cref="FigureView"/> to show.
/// </summary>
internal sealed class FigureStage : Component
{
    public List<Figure> Figures { get; } = [];

    public List<ParticleSystem> Particles { get; } = [];
}
