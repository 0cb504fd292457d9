using System.Numerics;
using Sideline;

/// <summary>
/// Changes alpha, scale, position and size of its object at once. Each has its own switch, target, seconds and ease,
/// may count from the present value, and may come from its target.
/// </summary>
public sealed class NormalAniEffect : AniEffect
{
    public bool isScaleAni;
    public bool isAlphaAni;
    public bool isPositionAni;
    public bool isUISizeDeltaAni;

    public bool isScaleAniRelative;
    public bool isAlphaAniRelative;
    public bool isPositionAniRelative;
    public bool isUISizeDeltaAniRelative;

    public bool isScaleFrom;
    public bool isAlphaFrom;
    public bool isPositionFrom;
    public bool isUiSizeDeltaFrom;

    public Vector3 v3_ScaleAni;

    /// <summary>The alpha that an opaque graphic ends at if the change is relative; otherwise it goes black.</summary>
    public float f_AlphaAni;

    public Vector3 v3_PositionAni;
    public Vector2 v2_UISizeDeltaAni;

    public float duration_scale;
    public float duration_alpha;
    public float duration_position;
    public float duration_uisizedelta;

    public EaseType scaleCurve;
    public EaseType alphaCurve;
    public EaseType positionCurve;
    public EaseType uiSizeDeltaCurve;

    private TweenSettings scaleTweenParam = new();
    private TweenSettings alphaTweenParam = new();
    private TweenSettings positionTweenParam = new();
    private TweenSettings uiSizeDeltaTweenParam = new();

    /// <summary>The size of its object, here so that a tween of it ends with the object.</summary>
    public Vector2 sizeDelta { get => Rect.Size; private set => Rect.Size = value; }

    private PlaceRect Rect => field ??= PlaceRect.Of(Object);

    /// <inheritdoc/>
    public override void Init()
    {
        alphaTweenParam = Aim(nameof(Widget.Color), new Color(0, 0, 0, f_AlphaAni - 1), isAlphaAniRelative, alphaCurve);
        scaleTweenParam = Aim(nameof(Transform.LocalScale), v3_ScaleAni, isScaleAniRelative, scaleCurve);
        positionTweenParam = Aim(nameof(Transform.LocalPosition), v3_PositionAni, isPositionAniRelative, positionCurve);
        uiSizeDeltaTweenParam = Aim(nameof(sizeDelta), v2_UISizeDeltaAni, isUISizeDeltaAniRelative, uiSizeDeltaCurve);
    }

    /// <inheritdoc/>
    public override void Play(Action? actionDone = null)
    {
        base.Play(actionDone);
        Begin(isAlphaAni ? Get<Widget>() : null, isAlphaFrom, duration_alpha, alphaTweenParam);
        Begin(isScaleAni ? Transform : null, isScaleFrom, duration_scale, scaleTweenParam);
        Begin(isPositionAni ? Transform : null, isPositionFrom, duration_position, positionTweenParam);
        Begin(isUISizeDeltaAni ? this : null, isUiSizeDeltaFrom, duration_uisizedelta, uiSizeDeltaTweenParam);
    }

    private static void Begin(Component? subject, bool isFrom, float seconds, TweenSettings settings)
    {
        if (subject is not null)
        {
            _ = isFrom ? Tween.From(subject, seconds, settings) : Tween.To(subject, seconds, settings);
        }
    }

    private TweenSettings Aim(string property, object value, bool isRelative, EaseType ease)
        => new TweenSettings { Ease = ease, Delay = delay }.Add(property, value, isRelative);
}
