using System.Collections;
using Sideline;

/// <summary>A queue of objects whose effects are played one after the other.</summary>
public sealed class AniEffectManager
{
    private readonly List<SceneObject> AniEffectQueue = [];

    /// <summary>Empties the queue and answers how long it was.</summary>
    public int ClearAniEffectQueue() => AniEffectQueue.RemoveAll(_ => true);

    public int GetAniCount() => AniEffectQueue.Count;

    public bool IsEmpty() => AniEffectQueue.Count == 0;

    public void AddRearEffectQueue(SceneObject thing) => AniEffectQueue.Add(thing);

    public void InsertFrontEffectQueue(SceneObject thing) => AniEffectQueue.Insert(0, thing);

    public bool Contain(SceneObject thing) => AniEffectQueue.Contains(thing);

    /// <summary>An object's place in the queue; 0 also for one that is not in it.</summary>
    public int GetIndex(SceneObject thing) => Math.Max(AniEffectQueue.IndexOf(thing), 0);

    /// <summary>Replaces the object at a place, if there is one.</summary>
    public void InsertIndexOf(int index, SceneObject thing)
    {
        if (index >= 0 && index < AniEffectQueue.Count)
        {
            AniEffectQueue[index] = thing;
        }
    }

    /// <summary>Takes the first object out, if there is one.</summary>
    public SceneObject? Dequeue()
    {
        if (AniEffectQueue is not [{ } first, ..])
        {
            return null;
        }

        AniEffectQueue.RemoveAt(0);
        return first;
    }

    /// <summary>Wakes the effect on an object or below it. An object without one gets one that does nothing.</summary>
    public AniEffect GetEffect(SceneObject thing)
    {
        AniEffect effect = thing.GetInChildren<AniEffect>(inactiveToo: true)
            ?? new SceneObject("effect", thing).Add<AniEffect>();
        effect.Object.Active = true;
        return effect;
    }

    public AniEffect PlayEffect(SceneObject thing, Action? actionDone = null)
    {
        Log.Info($" ---------->>> {thing}");
        AniEffect effect = GetEffect(thing);
        effect.Play(actionDone);
        return effect;
    }

    /// <summary>A routine that plays the queue from the next frame on, also what is added meanwhile.</summary>
    public IEnumerator PlayListAni()
    {
        yield return null;
        while (Dequeue() is { } next)
        {
            if (next.IsDestroyed)
            {
                Log.Warning($"{next.Name} is not exist effect");
                continue;
            }

            yield return Wait.Seconds(PlayEffect(next).duration);
        }
    }
}
