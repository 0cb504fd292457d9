using System.Numerics;
using Sideline;

/// <summary>
/// The place of an on-screen control in the terms of a saved layout, where y runs upward. The only conversion between
/// those and <see cref="Place"/>, which counts inward from its anchor. It holds for hidden controls too.
/// </summary>
internal static class ControlPlaces
{
    /// <summary>The control's pivot, from its anchor.</summary>
    public static Vector2 AnchoredPosition(this Place control)
        => Designed(control) + control.Transform.LocalPosition.AsVector2();

    public static void MoveTo(this Place control, Vector2 anchoredPosition)
        => control.Transform.LocalPosition = new Vector3(anchoredPosition - Designed(control), 0);

    /// <summary>Sizes the control about its middle; 1 is as designed.</summary>
    public static void Resize(this Place control, float scale) => control.Transform.LocalScale = new Vector3(scale);

    /// <summary>A finger's point of the canvas, with y upward.</summary>
    public static Vector2 Upward(Vector2 point) => point with { Y = -point.Y };

    /// <summary>The bottom left and top right corner of what is seen, counted like <see cref="Upward"/>.</summary>
    public static (Vector2 Min, Vector2 Max) Corners(this Place place)
    {
        Canvas.Of(place.Object)?.LayOut();
        Vector2 middle = Upward(place.Box.Centre);
        Vector2 half = new Vector2(place.Box.W, place.Box.H) * place.Transform.LocalScale.AsVector2() / 2;
        return (middle - half, middle + half);
    }

    private static Vector2 Designed(Place control) => new(
        control.At.Across > 0 ? -control.X.Units : control.X.Units,
        control.At.Down > 0 ? control.Y.Units : -control.Y.Units);
}
