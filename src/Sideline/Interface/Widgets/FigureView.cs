namespace Sideline;

/// <summary>
/// Shows figures, and particles where it is no portrait, in its place, on clear ground and in a light of their own. They
/// stand under <see cref="Stage"/>, around its origin, and are seen from in front: along z. No camera of the scene sees
/// them.
/// </summary>
public sealed class FigureView : Widget
{
    private FigureStage? _stage;
    private float _middle = 1.05f;
    private float _span = 2.4f;
    private float _breadth;
    private Color _tint = Color.White;

    /// <summary>The height above the stage's floor that lies in the middle of the place, in metres.</summary>
    public float Middle { get => _middle; set => Change(ref _middle, value); }

    /// <summary>How many metres fit between the top and the bottom of the place.</summary>
    public float Span { get => _span; set => Change(ref _span, value); }

    /// <summary>
    /// How many metres must fit between the left and the right of the place. In a narrow one that shows more below.
    /// </summary>
    public float Breadth { get => _breadth; set => Change(ref _breadth, value); }

    /// <summary>Multiplies the colours: dark for a silhouette.</summary>
    public Color Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>Whether it is a portrait, drawn once after each change. What moves belongs in a live place.</summary>
    public bool IsStill { get; set; }

    /// <summary>Figures throw shadows on each other and themselves. Of a hand, a pose makes that a stain on the shirt.</summary>
    public bool HasShadows { get; set; } = true;

    /// <summary>What the figures stand under. It lives and rests with the view.</summary>
    public SceneObject Stage
    {
        get
        {
            if (_stage == null)
            {
                _stage = new SceneObject($"Stage of {Object.Name}").Add<FigureStage>();
                _stage.Object.Persist();
                _stage.Object.Active = IsRunning;
            }

            return _stage.Object;
        }
    }

    /// <summary>The height in the middle of a picture and the metres between its top and its bottom.</summary>
    /// <param name="shape">How many times as wide as high the picture is.</param>
    public (float Middle, float Span) Frame(float shape)
    {
        float more = MathF.Max(0, (_breadth / shape) - _span);
        return (_middle - (more / 2), _span + more);
    }

    internal List<Figure>? Figures => _stage?.Figures;

    internal List<ParticleSystem>? Particles => _stage?.Particles;

    /// <summary>Has a portrait drawn anew, because its figures have changed.</summary>
    public void Refresh() => Repaint();

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        _stage.OrNull()?.Object.Active = true;
        Engine.Drawables.FigureViews.Add(this);
        Repaint();
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        _stage.OrNull()?.Object.Active = false;
        Engine.Drawables.FigureViews.Remove(this);
        base.OnDisabled();
    }

    /// <inheritdoc/>
    protected internal override void OnLateFrame()
    {
        if (!IsStill)
        {
            Canvas.Touch(this, isLaidOut: true);
        }
    }

    /// <summary>Who has filled a view that was never seen has made its stage all the same.</summary>
    internal override void Bury()
    {
        base.Bury();
        _stage.OrNull()?.Object.Destroy();
    }
}
