namespace Zanra;

/// <summary>
/// Makes a player slow: each choice takes effect some choices later, and may shut out those that follow.
/// </summary>
internal sealed class DecisionQueue
{
    public const int Nothing = -1;

    private readonly Queue<int> _waiting = [];

    /// <summary>Hands in a choice and answers the one that is due now.</summary>
    /// <param name="choice">Dropped while repeats or pauses of an earlier one wait.</param>
    /// <param name="delay">So many choices later it is due.</param>
    /// <param name="repeats">So many times more it is due then.</param>
    /// <param name="pauses">So many times nothing is due after it.</param>
    public int Pass(int choice, int delay, int repeats, int pauses)
    {
        Fill(Nothing, delay - _waiting.Count);
        if (_waiting.Count == delay)
        {
            Fill(choice, repeats + 1);
            Fill(Nothing, pauses);
        }

        return _waiting.TryDequeue(out int due) ? due : Nothing;
    }

    public void Clear() => _waiting.Clear();

    private void Fill(int entry, int times)
    {
        for (; times > 0; times--)
        {
            _waiting.Enqueue(entry);
        }
    }
}
