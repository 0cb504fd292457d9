using System.Net;
using Zanra.Serving;

/// <summary>A match server's port for <see cref="Cable"/>s.</summary>
internal sealed class PlugPort(Queue<Plug> newcomers) : IListener
{
    public int Port => 1;

    public ILink? Accept() => newcomers.TryDequeue(out Plug plug) ? new Link(plug) : null;

    public void Service()
    {
        // A cable moves by itself.
    }

    public void Dispose() => newcomers.Clear();

    private sealed class Link(Plug plug) : ILink
    {
        public IPAddress Address => IPAddress.Loopback;

        public bool IsOpen => plug.IsOpen();

        public void Send(ReadOnlySpan<byte> message) => plug.Send(message.ToArray());

        public byte[]? Take() => plug.Take();

        public void Close() => plug.Close();
    }
}
