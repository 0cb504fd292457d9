global using Plug = (
    System.Action<byte[]> Send, System.Func<byte[]?> Take, System.Func<bool> IsOpen, System.Action Close);

/// <summary>A link between two machines on which a message takes so many frames, and never overtakes another.</summary>
internal sealed class Cable(Func<long> frame, Func<int> delay)
{
    private readonly Queue<(long Due, byte[] Message)> _up = [];
    private readonly Queue<(long Due, byte[] Message)> _down = [];
    private long _closed = long.MaxValue;

    public Plug ClientEnd => PlugOf(_up, _down);

    public Plug ServerEnd => PlugOf(_down, _up);

    /// <summary>What the server has sent over it.</summary>
    public long BytesDown { get; private set; }

    /// <summary>Nothing gets through any more, and neither end is told.</summary>
    public bool IsDead { get; set; }

    /// <summary>Breaks the link, as both ends notice.</summary>
    public void Cut() => _closed = Math.Min(_closed, frame() + delay() + 1);

    private Plug PlugOf(Queue<(long Due, byte[] Message)> outward, Queue<(long Due, byte[] Message)> inward) => (
        message =>
        {
            BytesDown += outward == _down ? message.Length + 2 : 0;
            if (!IsDead && _closed == long.MaxValue)
            {
                outward.Enqueue((frame() + delay(), message));
            }
        },
        () => inward.TryPeek(out (long Due, byte[] Message) next) && next.Due <= frame()
            ? inward.Dequeue().Message
            : null,
        () => frame() < _closed,
        Cut);
}
