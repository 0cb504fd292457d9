using Sideline;

namespace Zanra;

/// <content>What bursts and shines round the basket.</content>
public sealed partial class Stage
{
    /// <summary>Effects that are copied under the rim when the court starts.</summary>
    public Template? dunkEffectPrefab;
    public Template? goalInEffectPrefab;

    public ParticleSystem? dunkParticle;

    /// <summary>The effect of a three-pointer that goes in; despite the name, of no other basket.</summary>
    public ParticleSystem? goalInParticle;
    public ParticleSystem? rimParticle;
    public ParticleSystem? backboardParticle;

    /// <summary>The effects of special moves that score.</summary>
    public Dictionary<CharacterBehaviour.ID, ParticleSystem> goalInDictionary = [];

    /// <summary>The effects of scoring special moves by the names of their files.</summary>
    public Dictionary<string, ParticleSystem> particleDictionary = [];

    /// <summary>Prepares the effect of a special move that scores.</summary>
    public void InitializeGoalInEffect(CharacterBehaviour.ID charBehavID, string effectName)
    {
        if (goalInDictionary.ContainsKey(charBehavID))
        {
            return;
        }

        if (!particleDictionary.TryGetValue(effectName, out ParticleSystem? effect)
            && GameManager.Current.effect?.Get(effectName) is { } original)
        {
            effect = Adopt(original.Copy(rim.Object));
            if (effect != null)
            {
                particleDictionary.Add(effectName, effect);
            }
        }

        if (effect != null)
        {
            goalInDictionary.Add(charBehavID, effect);
        }
    }

    /// <summary>Shows the scorer's special move, his rage, or a three-pointer.</summary>
    public void PlayGoalInEffect()
    {
        Ball ball = Ball.Current;
        CharacterBehaviour.ID action = ball.state.charBehaviour;
        if (ball.lastOwner is { } scorer && scorer.skill.IsVimorSkill(action))
        {
            Play(goalInDictionary.GetValueOrDefault(action));
        }
        else if (ball.rageShot.IsActivated)
        {
            Play(goalInDictionary.GetValueOrDefault(ball.rageShot.BehaviourID));
        }
        else if (goalInEffectPrefab != null && ball.state is { threePoint: true, type: not BallBehaviour.Type.DUNK })
        {
            Play(goalInParticle);
        }
    }

    /// <summary>Whether the player's setting lets an effect play.</summary>
    public bool IsAlwaysOn(ParticleSystem particleSystem)
        => GameEffect.IsWanted((particleSystem.Object.Parent ?? particleSystem.Object).Name);

    private void CreateEffects()
    {
        dunkParticle = dunkEffectPrefab is null ? dunkParticle : Adopt(dunkEffectPrefab.Copy(rim.Object));
        goalInParticle = goalInEffectPrefab is null ? goalInParticle : Adopt(goalInEffectPrefab.Copy(rim.Object));
        foreach (ParticleSystem? effect in (ReadOnlySpan<ParticleSystem?>)[dunkParticle, goalInParticle])
        {
            if (effect != null)
            {
                effect.Loops = false;
            }
        }
    }

    /// <summary>Puts a copied effect right at the rim, to rest there until it is played.</summary>
    private static ParticleSystem? Adopt(SceneObject instance)
    {
        instance.Transform.Reset();
        ParticleSystem? effect = instance.GetInChildren<ParticleSystem>(inactiveToo: true);
        instance.Active = false;
        return effect;
    }

    private void Play(ParticleSystem? effect)
    {
        if (effect != null && IsAlwaysOn(effect))
        {
            (effect.Object.Parent ?? effect.Object).Active = true;
            effect.Object.Active = true;

            // A special dunk asks for its effect twice: as a basket and as a dunk.
            effect.Clear();
            effect.Play();
        }
    }

    private static void Replay(ParticleSystem? effect)
    {
        if (effect != null && GameEffect.ShowsDecoration)
        {
            effect.Stop();
            effect.Play();
        }
    }
}
