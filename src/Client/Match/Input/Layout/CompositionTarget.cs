using System.Numerics;
using Sideline;

/// <summary>A control in the layout editor. It tells the editor of fingers, and is dim unless it is selected.</summary>
public sealed class CompositionTarget : Component
{
    public ButtonType buttonType;

    [SetByCode]
    public CompositionSystem? system;

    private const float Dim = 0.55f;

    /// <summary>The controls that can be arranged, in the order of a saved layout.</summary>
    public enum ButtonType : byte
    {
        pass = 0,
        shoot = 1,
        postup = 2,
        dribble = 3,
        vimor = 4,
        chat = 5,
        joyStick = 6,
        controlChange = 7,
        Count = 8,
    }

    public bool selected
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            foreach (Widget widget in Object.GetAllInChildren<Widget>())
            {
                // Words stay readable, and a frame must warn of an overlap whatever is selected.
                if (widget is not Label && widget.Object.Name != CompositionSystem.BoundsName)
                {
                    widget.Alpha = value ? 1 : Dim;
                }
            }
        }
    } = true;

    protected override void OnStart()
    {
        selected = false;
        if (Get<Place>() is { } place && Object.GetInChildren<Touchable>() is { } area)
        {
            area.Pressed.Add((Vector2 point) => Editor()?.OnPointerDown(place, point));
            area.Dragged.Add((Vector2 point) => Editor()?.OnDragMoved(place, point));
            area.Released.Add((Vector2 point) => Editor()?.OnPointerUp(place, point));
        }
    }

    private CompositionSystem? Editor()
    {
        if (system is null)
        {
            Log.Error("Composition system is null.");
        }

        return system;
    }
}
