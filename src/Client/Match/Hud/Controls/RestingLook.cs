using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Draws a control smaller and fainter while nobody uses it, so that it hides little of the court, and faint in any
/// case while the user's player, his man, the ball or its holder is behind it. Who plays with keys or a pad sees only
/// what tells him something, and that smaller: no finger has to meet it. Nobody sees any while the scorer is filmed. What
/// a lesson's hand points at is always there.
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

    /// <summary>How large a control is that only says what a key does.</summary>
    private const float KeyScale = 0.78f;

    /// <summary>Whether the control is only for fingers, and tells a player with keys nothing.</summary>
    public bool isForFingers;

    /// <summary>The opacity of a control that the play is behind.</summary>
    private const float CoveringOpacity = 0.35f;

    /// <summary>How much opacity and scale change in a second.</summary>
    private const float Speed = 6;

    /// <summary>Frames from one look for the play behind it to the next.</summary>
    private const int Pause = 6;

    private Canvas? _canvas;
    private UIControlButton? _button;
    private UIVimorButton? _special;
    private int _frame;
    private bool _coversPlay;

    protected override void OnStart()
        => (_canvas, _button, _special) = (Canvas.Of(Object), Get<UIControlButton>(), Get<UIVimorButton>());

    protected override void OnEnabled() => (place.Opacity, place.Scale) = (opacity, new Vector2(scale));

    protected override void OnLateFrame()
    {
        bool isPointedAt = GameModeHelper.isTutorial && Object.GetInChildren<PointingHand>() is { IsSeen: true };
        bool isAwake = isPointedAt || area.IsHeld || InputEx.IsTouched(area) || _button is { IsOff: false, IsPadButtonHeld: true }
            || _special is { interactable: true };
        bool isIdle = _button is { IsOff: true, shadeImage.Rest: 0 };
        bool isTouching = Sideline.Engine.Current.Input.IsTouching;
        bool isShown = CameraManager.Instance is not { IsFilmingScorer: true } && (isTouching || !(isForFingers || isIdle));
        float resting = isIdle ? IdleOpacity : opacity;
        _coversPlay = _frame++ % Pause == 0 ? CoversPlay() : _coversPlay;
        float most = isPointedAt ? 1 : !isShown ? 0 : _coversPlay ? CoveringOpacity : 1;
        place.Opacity = Towards(place.Opacity, MathF.Min(most, isAwake ? 1 : resting));
        place.Scale = new Vector2(Towards(place.Scale.X, (isAwake ? 1 : scale) * (isTouching || isPointedAt ? 1 : KeyScale)));
    }

    private bool CoversPlay() => Camera.Main is { } camera
        && _canvas is not null
        && (Covers(Character.user, camera)
            || (Character.user?.IsAttackTeam() == false && Covers(UICharacterMark.UsersMan, camera))
            || (Ball.Instance is { IsDestroyed: false } ball
                && (Covers(ball.owner, camera) || place.Box.Holds(_canvas.ToCanvas(ball.SeenPosition, camera)))));

    private bool Covers(Character? player, Camera camera)
        => player != null && place.Box.Meets(player.BoxOn(_canvas!, camera));

    private static float Towards(float from, float to)
        => Math.Clamp(to, from - (Speed * Time.Delta), from + (Speed * Time.Delta));
}
