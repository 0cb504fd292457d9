using System.Numerics;
using Sideline;

/// <summary>A cover that lets clicks through to what has one of some tags, and takes all others as its own.</summary>
public sealed class ZanraGamePassEvent : Touchable
{
    /// <summary>The tags of what may be clicked through it.</summary>
    public List<string> TagList = [];

    private Vector2 _lifted;

    /// <summary>It was clicked where nothing below may be.</summary>
    public Signal current_event { get; } = new();

    /// <summary>Clicks the topmost control with one of the tags at a point of the canvas, or else itself.</summary>
    public void PassEvent(Vector2 point)
    {
        Vector2 pixel = point * (Canvas.Of(Object)?.PixelsPerUnit ?? 1);
        Touchable? below = Engine.Current.Drawables.ControlAt(
            pixel, control => control.Object != Object && TagList.Contains(control.Object.Tag)).Control;
        if (below != null)
        {
            below.Click();
        }
        else
        {
            current_event.Raise();
        }
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        Released.Add(point => _lifted = point);
        Clicked.Add(() => PassEvent(_lifted));
    }
}
