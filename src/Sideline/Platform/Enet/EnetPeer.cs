using System.Net;
using static Sideline.EnetLibrary;

namespace Sideline;

/// <summary>
/// The other end of a connection of an <see cref="EnetHost"/>. Once it has disconnected, the host gives the same value
/// to the next one who comes; with the host it ends.
/// </summary>
public readonly record struct EnetPeer
{
    private readonly nint _handle;

    internal EnetPeer(nint handle) => _handle = handle;

    /// <summary>Where it is, while it is connected.</summary>
    public unsafe IPAddress Address => new(((Peer*)_handle)->Address.Host);

    /// <summary>Queues a message that will arrive whole, once and in order; false if the peer takes none.</summary>
    public unsafe bool Send(ReadOnlySpan<byte> message, byte channel = 0)
    {
        fixed (byte* data = message)
        {
            Packet* packet = enet_packet_create(data, (nuint)message.Length, Reliable);
            bool isQueued = packet != null && enet_peer_send(_handle, channel, packet) == 0;
            if (!isQueued)
            {
                enet_packet_destroy(packet);
            }

            return isQueued;
        }
    }

    /// <summary>Asks for the end, and drops what is queued. An event follows.</summary>
    public void Disconnect() => enet_peer_disconnect(_handle, 0);

    /// <summary>Asks for the end once all that is queued has arrived. An event follows.</summary>
    public void DisconnectLater() => enet_peer_disconnect_later(_handle, 0);

    /// <summary>Ends the connection at once. No event follows.</summary>
    public void DisconnectNow() => enet_peer_disconnect_now(_handle, 0);
}
