using Sideline;

/// <summary>A tween that moves or turns its object, and that can lead it back.</summary>
public abstract class TweenMotion : TweenEffect
{
    /// <summary>Whether the target counts in the parent's space instead of the world's.</summary>
    public bool isLocalPosition = true;

    /// <summary>True from a tween's start until it is paused.</summary>
    public bool IsInTween { get; private set; }

    /// <summary>Whether a tween has ever started.</summary>
    public bool isTweenStart { get; private set; }

    /// <summary>Takes in the settings for the way back.</summary>
    public abstract void BearInit();

    /// <summary>Starts the tween, if <see cref="TweenEffect.isEffect"/> is set.</summary>
    public TweenMotion Excute()
    {
        BeginIfOn();
        return this;
    }

    /// <inheritdoc cref="TweenEffect.SetOnComplet"/>
    public new TweenMotion SetOnComplet(Action? callback)
    {
        base.SetOnComplet(callback);
        return this;
    }

    /// <inheritdoc/>
    public override void Pause(Action? actionDone = null) => tweenParam.StartsPaused = true;

    /// <summary>Turns every tween of the game around, not only its own.</summary>
    public void Reverse() => Tween.All.ReverseAll();

    /// <summary>Restarts every tween of the game at once, not only its own.</summary>
    public override void RePlay() => Tween.All.RestartAll(skipDelay: true);

    /// <summary>Aims at one of two properties, by <see cref="isLocalPosition"/>.</summary>
    protected void Aim(string local, string world, object value)
    {
        Aim(isLocalPosition ? local : world, value);
        tweenParam.Started = () => isTweenStart = IsInTween = true;
        tweenParam.Paused = () => IsInTween = false;
        tweenParam.Played = () => IsInTween = true;
    }
}
