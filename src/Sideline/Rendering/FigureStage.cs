namespace Sideline;

/// <summary>
/// Keeps the figures below its object out of the scene's picture, for a <see cref="FigureView"/> to show.
/// </summary>
internal sealed class FigureStage : Component
{
    public List<Figure> Figures { get; } = [];
}
