using Sideline;

/// <summary>Tweens the colour, mostly the alpha, of its object's image or text.</summary>
public sealed class TweenAphal : TweenEffect
{
    public Color target;

    /// <summary>The name by which the tween can be played again: it is kept after its end.</summary>
    public string Id = "";

    private Widget? target_s;

    /// <inheritdoc/>
    protected override object? Subject => target_s.OrNull();

    /// <inheritdoc/>
    public override void Init()
    {
        tweenParam = new TweenSettings { Id = Id, EndsWhenComplete = false };
        Aim(nameof(Widget.Color), target);
    }

    /// <summary>Takes the object's image, or without one its text.</summary>
    public void GetMaskableGraphic()
        => target_s = Object.Components.ToArray().OfType<Widget>().MinBy(widget => widget is Label);

    /// <summary>
    /// Starts the tween, if <see cref="TweenEffect.isEffect"/> is set. None if it had to set itself up.
    /// </summary>
    public Tween? Excute() => BeginIfOn();

    /// <summary>Nothing: the alpha is that of <see cref="target"/>.</summary>
    public void SetAlpha(float alpha)
    {
    }

    /// <inheritdoc/>
    protected override Tween? BeginIfOn()
    {
        bool isAimed = tweenParam.Targets.Count > 0;
        if (!isEffect || (isAimed && target_s != null))
        {
            return base.BeginIfOn();
        }

        Log.Warning(isAimed
            ? "Can't Get a MaskableGraphic,Please Add a MaskableGraphic to this GameObject"
            : "Need Restart to Init");
        GetMaskableGraphic();
        Init();
        base.BeginIfOn();
        return null;
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        GetMaskableGraphic();
        Init();
    }

    /// <summary>Tweens that start after this wait to be played, until the next <see cref="Init"/>.</summary>
    protected override void OnDisabled() => tweenParam.StartsPaused = true;
}
