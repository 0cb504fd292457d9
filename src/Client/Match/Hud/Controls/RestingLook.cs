using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Draws a control smaller and fainter while nobody uses it, so that it hides little of the court, and faint in any case
/// while the user's player or the ball is behind it.
/// </summary>
public sealed class RestingLook : Component
{
    public Place place = null!;

    /// <summary>A finger on it wakes the control.</summary>
    public Touchable area = null!;

    public float opacity = 0.8f;
    public float scale = 0.92f;

    /// <summary>The opacity of a button that is good for nothing and waits for nothing.</summary>
    private const float IdleOpacity = 0.3f;

    /// <summary>The opacity of a control that the play is behind.</summary>
    private const float CoveringOpacity = 0.35f;

    /// <summary>How much opacity and scale change in a second.</summary>
    private const float Speed = 6;

    /// <summary>Frames from one look for the play behind it to the next.</summary>
    private const int Pause = 6;

    private Canvas? _canvas;
    private int _frame;
    private bool _coversPlay;

    protected override void OnStart() => _canvas = Canvas.Of(Object);

    protected override void OnEnabled() => (place.Opacity, place.Scale) = (opacity, new Vector2(scale));

    protected override void OnLateFrame()
    {
        UIControlButton? button = Get<UIControlButton>();
        bool isAwake = area.IsHeld || InputEx.IsTouched(area) || button is { IsOff: false, IsPadButtonHeld: true }
            || Get<UIVimorButton>() is { interactable: true };
        float resting = button is { IsOff: true, shadeImage.Rest: 0 } ? IdleOpacity : opacity;
        _coversPlay = _frame++ % Pause == 0 ? CoversPlay() : _coversPlay;
        float most = _coversPlay ? CoveringOpacity : 1;
        place.Opacity = Towards(place.Opacity, MathF.Min(most, isAwake ? 1 : resting));
        place.Scale = new Vector2(Towards(place.Scale.X, isAwake ? 1 : scale));
    }

    private bool CoversPlay() => Camera.Main is { } camera
        && ((Character.user is { } user && Covers(user.position + Vector3.UnitY, camera))
            || (Ball.Instance is { IsDestroyed: false } ball && Covers(ball.SeenPosition, camera)));

    private bool Covers(Vector3 point, Camera camera)
        => _canvas is not null && place.Box.Holds(_canvas.ToCanvas(point, camera));

    private static float Towards(float from, float to)
        => Math.Clamp(to, from - (Speed * Time.Delta), from + (Speed * Time.Delta));
}
