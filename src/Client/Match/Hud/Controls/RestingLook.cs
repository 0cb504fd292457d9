using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Draws a control smaller and fainter while nobody uses it, so that it hides little of the court.</summary>
public sealed class RestingLook : Component
{
    public Place place = null!;

    /// <summary>A finger on it wakes the control.</summary>
    public Touchable area = null!;

    public float opacity = 0.8f;
    public float scale = 0.92f;

    /// <summary>The opacity of a button that is good for nothing and waits for nothing.</summary>
    private const float IdleOpacity = 0.3f;

    /// <summary>How much opacity and scale change in a second.</summary>
    private const float Speed = 6;

    protected override void OnEnabled() => (place.Opacity, place.Scale) = (opacity, new Vector2(scale));

    protected override void OnLateFrame()
    {
        UIControlButton? button = Get<UIControlButton>();
        bool isAwake = area.IsHeld || InputEx.IsTouched(area) || button is { IsOff: false, IsPadButtonHeld: true }
            || Get<UIVimorButton>() is { interactable: true };
        float resting = button is { IsOff: true, shadeImage.Rest: 0 } ? IdleOpacity : opacity;
        place.Opacity = Towards(place.Opacity, isAwake ? 1 : resting);
        place.Scale = new Vector2(Towards(place.Scale.X, isAwake ? 1 : scale));
    }

    private static float Towards(float from, float to)
        => Math.Clamp(to, from - (Speed * Time.Delta), from + (Speed * Time.Delta));
}
