using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Asks whether a finger, or the mouse with its button held, is on a control, whoever it came down on.
/// </summary>
public static partial class InputEx
{
    /// <summary>
    /// Whether a finger is on a control, and where on its canvas; without one the position stays as it is.
    /// </summary>
    public static bool IsTouched(Touchable? area, ref Vector2 position) => Find(area, ref position, onlyNew: false);

    public static bool IsTouched(Touchable? area)
    {
        Vector2 position = default;
        return IsTouched(area, ref position);
    }

    /// <summary>Asks only for fingers that came down in this frame.</summary>
    public static bool IsTouchedBegan(Touchable? area, ref Vector2 position) => Find(area, ref position, onlyNew: true);

    private static bool Find(Touchable? area, ref Vector2 position, bool onlyNew)
    {
        IReadOnlyList<Touch> touches = Input.Touches;
        if (touches.Count == 0 || area == null || !area.IsRunning || !area.Interactable
            || Canvas.Of(area.Object) is not { } canvas)
        {
            return false;
        }

        for (int i = 0; i < touches.Count; i++)
        {
            Vector2 point = canvas.ToCanvas(touches[i].Position);
            if ((!onlyNew || touches[i].Phase == TouchPhase.Began) && area.Covers(point))
            {
                position = point;
                return true;
            }
        }

        return false;
    }
}
