namespace Sideline;

/// <content>
/// Pauses. While one lasts, only what is asked of the player takes its steps, and what no scene owns: connections, the
/// sounds of buttons. For all others no time passes, so that the play goes on as if nothing had been.
/// </content>
public sealed partial class Engine
{
    /// <summary>The canvas for which the play stands still in this frame, or none.</summary>
    public Canvas? Question { get; private set; }

    /// <summary>Whether something stands still in this frame.</summary>
    internal bool Waits(SceneObject thing)
        => Question is not null && thing.Scene != Scenes.Persistent && !thing.IsSameOrBelow(Question.Object);

    /// <inheritdoc cref="Waits(SceneObject)"/>
    internal bool Waits(Component component)
        => Question is not null && !component.Kind.IsAlwaysAwake && Waits(component.Object);

    /// <summary>Whether no pause, or at least not the one in which it shows, stops a component and the time for it.</summary>
    internal bool IsAwakeInPauses(Component component)
        => component.Kind.IsAlwaysAwake || component.Object.Scene == Scenes.Persistent
            || Canvas.Of(component.Object) is { StopsPlay: true };

    // Asked anew in every frame, so that nothing stays stopped, whatever has become of the canvas.
    private void LookForQuestion()
        => Question = RunsUnseen ? null : Drawables.Canvases.FindLast(static canvas => canvas.StopsPlay);
}
