namespace Sideline;

/// <summary>All tweens of an engine, found by the id they carry or by what they move.</summary>
public sealed class TweenList
{
    private readonly List<Tween> _tweens = [];

    internal TweenList()
    {
    }

    /// <summary>The tweens that carry an id, without those inside a sequence.</summary>
    public List<Tween> Find(string id) => _tweens.FindAll(tween => tween.Id == id && !tween.IsKilled);

    /// <summary>Restarts the tweens of an id and answers how many.</summary>
    public int Restart(string id, bool skipDelay = false) => Each(Find(id), tween => tween.Restart(skipDelay));

    /// <summary>Plays the tweens of an id and answers how many.</summary>
    public int Play(string id) => Each(Find(id), tween => tween.Play());

    /// <summary>Pauses the tweens of an id and answers how many.</summary>
    public int Pause(string id) => Each(Find(id), tween => tween.Pause());

    /// <summary>Lets the tweens of an id jump to their ends and answers how many.</summary>
    public int Complete(string id) => Each(Find(id), tween => tween.Complete());

    /// <summary>Forgets the tweens of an id and answers how many.</summary>
    public int Kill(string id) => Each(Find(id), tween => tween.Kill());

    /// <summary>Lets everything that moves an object jump to its end and answers how many.</summary>
    public int CompleteOf(object target)
        => Each(_tweens.FindAll(tween => ReferenceEquals(tween.Target, target) && !tween.IsKilled),
            tween => tween.Complete());

    /// <summary>Restarts every tween.</summary>
    public void RestartAll(bool skipDelay = false) => Each(Living(), tween => tween.Restart(skipDelay));

    /// <summary>Turns every tween around.</summary>
    public void ReverseAll() => Each(Living(), tween => tween.Reverse());

    /// <summary>Forgets every tween but those that templates declare, which go with their objects.</summary>
    public void KillAll() => Each(Living().FindAll(tween => !tween.Settings.IsDeclared), tween => tween.Kill());

    internal void Add(Tween tween) => _tweens.Add(tween);

    internal void Remove(Tween tween) => _tweens.Remove(tween);

    internal void Advance()
    {
        if (_tweens.Count == 0)
        {
            return;
        }

        // By index and only those of now: a callback may begin more.
        for (int i = 0, count = _tweens.Count; i < count && i < _tweens.Count; i++)
        {
            _tweens[i].Advance();
        }

        _tweens.RemoveAll(static tween => tween.IsKilled);
    }

    private static int Each(List<Tween> tweens, Action<Tween> action)
    {
        tweens.ForEach(action);
        return tweens.Count;
    }

    private List<Tween> Living() => _tweens.FindAll(static tween => !tween.IsKilled);
}
