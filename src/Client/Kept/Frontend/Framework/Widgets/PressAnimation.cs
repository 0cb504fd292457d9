using System.Numerics;
using Sideline;

/// <summary>Has its object shrink and darken under a finger, and spring back when the finger leaves.</summary>
public abstract class PressAnimation : Component
{
    /// <summary>The width while it is pressed, as a share of that at rest.</summary>
    public float ToX = 0.92f;
    public float ToY = 0.92f;
    public float ToDelay;
    public float ToDuration = 0.1f;

    /// <summary>The brightness while it is pressed; no alpha.</summary>
    public float ToAlpha = 0.5f;

    public float ReturnX = 1;
    public float ReturnY = 1;
    public float ReturnDelay;
    public float ReturnDuration = 0.4f;
    public float ReturnAlpha = 1;

    /// <summary>The images that darken.</summary>
    public Widget[] Imgs = [];

    /// <summary>The texts that darken.</summary>
    public Label[] Labels = [];

    /// <summary>What a graphic gets back whose own colour is not known: that of the first text.</summary>
    public Color StartColor = Color.White;

    private Tween? _running;

    /// <summary>Whether a finger comes or leaves.</summary>
    public enum Mode
    {
        To,
        Return,
    }

    /// <summary>The scale at rest.</summary>
    public Vector3 StartScale { get; protected set; } = Vector3.One;

    /// <summary>Whether a finger has any effect.</summary>
    protected virtual bool Answers => true;

    /// <summary>The texts and then the images.</summary>
    protected IEnumerable<Widget> Graphics => Labels.Concat(Imgs).Where(graphic => graphic != null).Distinct();

    /// <summary>Springs back.</summary>
    public void ButtonAnimationUp() => Animate(Mode.Return);

    /// <summary>Darkens the graphics by a factor and sets the scale, or gives them their colours back.</summary>
    public void SetColorValue(Mode mode, float value, Color colour, Vector3 scale)
    {
        if (mode == Mode.To)
        {
            Transform.LocalScale = scale;
        }

        foreach (Widget graphic in Graphics)
        {
            if (!IsLeftAlone(graphic))
            {
                graphic.Color = mode == Mode.To
                    ? Pressed(graphic.Color.Times(new Color(value, value, value)))
                    : RestOf(graphic, colour);
            }
        }
    }

    /// <summary>The depth that the scale goes to.</summary>
    protected abstract float DepthFor(Mode mode);

    /// <summary>The colour that a graphic gets back.</summary>
    protected abstract Color RestOf(Widget graphic, Color usual);

    /// <summary>The colour of a pressed graphic, from its darkened one.</summary>
    protected virtual Color Pressed(Color darkened) => darkened;

    /// <summary>Whether a graphic keeps its colour.</summary>
    protected virtual bool IsLeftAlone(Widget graphic) => false;

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        StartScale = Transform.LocalScale;
        Touchable touch = Object.GetOrAdd<Touchable>();
        touch.Pressed.Add(_ => Feel(Mode.To));
        touch.Released.Add(_ => Feel(Mode.Return));
    }

    /// <inheritdoc/>
    protected override void OnStart() => StartColor = Labels.FirstOrDefault().OrNull()?.Color ?? StartColor;

    private void Feel(Mode mode)
    {
        if (IsRunning)
        {
            Animate(mode);
        }
    }

    private void Animate(Mode mode)
    {
        if (!Answers)
        {
            return;
        }

        bool isDown = mode == Mode.To;
        Vector2 share = isDown ? new Vector2(ToX, ToY) : new Vector2(ReturnX, ReturnY);
        TweenSettings Parms = new()
        {
            Ease = isDown ? EaseType.EaseOutCubic : EaseType.EaseOutElastic,
            Delay = isDown ? ToDelay : ReturnDelay,
            Started = () => SetColorValue(mode, isDown ? ToAlpha : ReturnAlpha, StartColor, Vector3.One),
        };
        Parms.Add(nameof(Transform.LocalScale), new Vector3(StartScale.AsVector2() * share, DepthFor(mode)));

        // The spring of the last release outlasts a press, and would undo it.
        _running?.Kill();
        _running = Tween.To(Transform, isDown ? ToDuration : ReturnDuration, Parms);
    }
}
