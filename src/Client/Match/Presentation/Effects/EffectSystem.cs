using Sideline;

namespace Zanra;

/// <summary>The effects of one player or of the ball, by name. Each is made once and played again and again.</summary>
public abstract partial class EffectSystem : Component
{
    /// <summary>While set, nothing new is played.</summary>
    public bool pauseEffect;

    /// <summary>What would be playing if the owner were drawn.</summary>
    private readonly HashSet<ZanraEffect> _unseen = [];

    private bool _isDrawn = true;

    protected Dictionary<string, ZanraEffect> effectBundle { get; } = [];

    /// <summary>The effect that was last played or asked for.</summary>
    protected ZanraEffect? current { get; private set; }

    /// <summary>The trails of the newest effect that has any; they begin anew with every effect.</summary>
    protected List<Trail> trails { get; private set; } = [];

    /// <summary>
    /// Whether the owner is in the picture. What lasts comes back with him; a burst that nobody saw does not.
    /// </summary>
    public bool isDrawn
    {
        get => _isDrawn;
        set
        {
            _isDrawn = value;
            foreach (ZanraEffect effect in effectBundle.Values)
            {
                if (effect is not { IsDestroyed: false })
                {
                    continue;
                }

                if (value)
                {
                    effect.Object.Active |= _unseen.Remove(effect);
                }
                else if (effect.Object.Active)
                {
                    Leave(effect);
                }
            }
        }
    }

    public SceneObject? currentItem => current.OrNull()?.Object;

    private static GameEffect? Registry => GameManager.Instance?.effect;

    /// <summary>Makes every effect now, so that none is made during play.</summary>
    public virtual bool Initialize()
    {
        foreach (string name in Registry?.names ?? [])
        {
            SetCurrent(name);
        }

        current = null;
        Stop();
        return true;
    }

    public virtual bool IsPlaying(string name) => SetCurrent(name) is { Object.ActiveInScene: true };

    /// <summary>Plays an effect from its beginning, and answers its object; none when nothing is shown.</summary>
    public virtual SceneObject? Play(string name)
    {
        if (pauseEffect || string.IsNullOrEmpty(name) || SetCurrent(name) is not { } effect
            || (effect.isUIStateEffect && ReplayManager.skipCharacterEffect))
        {
            return null;
        }

        foreach (Trail trail in trails)
        {
            trail.OrNull()?.Clear();
        }

        effect.Object.Active = false;
        if (!_isDrawn)
        {
            Leave(effect);
            return null;
        }

        effect.Object.Active = true;
        return effect.Object;
    }

    /// <summary>Plays an effect, whose bar, if it has one, runs down for some seconds.</summary>
    public virtual SceneObject? PlayForDuration(string name, float duration)
    {
        SceneObject? played = Play(name);
        if (played is { ActiveInScene: true })
        {
            played.Get<UISliderAnimation>()?.Play(duration);
        }

        return played;
    }

    public void Pause(bool pause) => pauseEffect = pause;

    /// <summary>Hides every effect but those that last for ever.</summary>
    public virtual void Stop()
    {
        foreach (ZanraEffect effect in effectBundle.Values)
        {
            Hide(effect);
        }
    }

    public void Stop(string name)
    {
        foreach ((string key, ZanraEffect effect) in effectBundle)
        {
            if (!effect.IsDestroyed && (key == name || effect.Object.Name == name))
            {
                Hide(effect);
            }
        }
    }

    /// <summary>Hangs every effect on its owner anew, after he has got another body.</summary>
    public void Reset()
    {
        foreach (ZanraEffect effect in effectBundle.Values)
        {
            if (!effect.IsDestroyed)
            {
                SetPositionAndParent(effect);
            }
        }
    }

    /// <summary>The part of the owner that an effect hangs on.</summary>
    public virtual Transform? GetTransform(ZanraEffect.Root root) => null;

    protected ZanraEffect? SetCurrent(string name)
        => current = effectBundle.GetValueOrDefault(name).OrNull() ?? Add(name);

    protected ZanraEffect? Add(string name)
    {
        effectBundle.Remove(name);
        if (Registry is not { } registry || !GameEffect.IsWanted(name) || registry.Get(name) is not { } template)
        {
            return null;
        }

        SceneObject made = template.Copy(Object, copy => copy.Active = false);
        if (made.Get<ZanraEffect>() is not { } effect)
        {
            made.Destroy();
            return null;
        }

        effect.isUIStateEffect = registry.IsUIState(name);
        effectBundle.Add(name, effect);
        SetPositionAndParent(effect);
        if (made.GetAllInChildren<Trail>(inactiveToo: true) is { Count: > 0 } own)
        {
            trails = own;
        }

        return effect;
    }

    private void Hide(ZanraEffect effect)
    {
        if (effect is { IsDestroyed: false, isInfinite: false })
        {
            effect.Object.Active = false;
            _unseen.Remove(effect);
        }
    }

    /// <summary>Takes an effect out of the picture with its owner.</summary>
    private void Leave(ZanraEffect effect)
    {
        effect.Object.Active = false;
        if (effect.isInfinite
            || (!effect.isUIStateEffect
                && effect.Object.GetInChildren<ParticleSystem>(inactiveToo: true) is { Loops: true }))
        {
            _unseen.Add(effect);
        }
    }

    private void SetPositionAndParent(ZanraEffect effect)
    {
        Transform? anchor = GetTransform(effect.root);
        bool isWorld = effect.space == ZanraEffect.Space.World;
        effect.Object.MoveUnder((isWorld ? Registry?.worldEffectRoot : anchor)?.Object);
        effect.Transform.Position = isWorld ? effect.GetPosition(anchor) : effect.GetPosition();
    }
}
