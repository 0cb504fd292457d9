using Sideline;

/// <summary>An effect of the lobby that can be played without knowing its kind. By itself it is only a sound.</summary>
public class AniEffect : Component
{
    /// <summary>The sound that <see cref="Play"/> begins with; empty for none.</summary>
    [Names(NameKind.Sound)]
    public string clipName = "";

    /// <summary>The seconds that a queue of effects waits before the next one.</summary>
    public float duration;

    /// <summary>The seconds before the motion begins.</summary>
    public float delay;

    /// <summary>Takes in the settings; whoever changes one calls this again.</summary>
    public virtual void Init()
    {
    }

    /// <summary>Plays the effect. No kind of effect calls the action.</summary>
    public virtual void Play(Action? actionDone = null)
    {
        if (clipName.Length > 0)
        {
            AudioManager.Instance.PlayClip(clipName);
        }
    }

    /// <summary>Has later motions wait to be played, in the kinds of effects that can.</summary>
    public virtual void Pause(Action? actionDone = null)
    {
    }

    /// <inheritdoc/>
    protected override void OnCreated() => Init();
}
