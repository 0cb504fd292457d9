using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>The entry points of ENet, the library for reliable messages over UDP. It speaks IPv4 only.</summary>
internal static unsafe partial class EnetLibrary
{
    public const uint Reliable = 1;

    private const string Library = "libenet.so.7";

    [LibraryImport(Library)]
    public static partial int enet_initialize();

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int enet_address_set_host(Address* address, string name);

    [LibraryImport(Library)]
    public static partial int enet_socket_get_address(int socket, Address* address);

    [LibraryImport(Library)]
    public static partial Host* enet_host_create(
        Address* address, nuint peers, nuint channels, uint incomingBandwidth, uint outgoingBandwidth);

    [LibraryImport(Library)]
    public static partial void enet_host_destroy(Host* host);

    [LibraryImport(Library)]
    public static partial int enet_host_compress_with_range_coder(Host* host);

    [LibraryImport(Library)]
    public static partial nint enet_host_connect(Host* host, Address* address, nuint channels, uint data);

    [LibraryImport(Library)]
    public static partial int enet_host_service(Host* host, Event* happened, uint milliseconds);

    [LibraryImport(Library)]
    public static partial int enet_host_check_events(Host* host, Event* happened);

    [LibraryImport(Library)]
    public static partial void enet_host_flush(Host* host);

    [LibraryImport(Library)]
    public static partial Packet* enet_packet_create(byte* data, nuint length, uint flags);

    [LibraryImport(Library)]
    public static partial void enet_packet_destroy(Packet* packet);

    [LibraryImport(Library)]
    public static partial int enet_peer_send(nint peer, byte channel, Packet* packet);

    [LibraryImport(Library)]
    public static partial void enet_peer_disconnect(nint peer, uint data);

    [LibraryImport(Library)]
    public static partial void enet_peer_disconnect_later(nint peer, uint data);

    [LibraryImport(Library)]
    public static partial void enet_peer_disconnect_now(nint peer, uint data);

    /// <summary>The host is in the network's byte order, the port in the machine's.</summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct Address
    {
        public uint Host;
        public ushort Port;
    }

    /// <summary>Two fields of a host: the rest is the library's own.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public struct Host
    {
        [FieldOffset(0)]
        public int Socket;

        /// <summary>How many peers one address may have.</summary>
        [FieldOffset(11000)]
        public nuint DuplicatePeers;
    }

    /// <summary>One field of a peer.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public struct Peer
    {
        [FieldOffset(36)]
        public Address Address;
    }

    [StructLayout(LayoutKind.Sequential)]
    public struct Event
    {
        public ENetEventType Type;
        public nint Peer;
        public byte Channel;
        public uint Data;
        public Packet* Packet;
    }

    /// <summary>Only the beginning of a packet.</summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct Packet
    {
        public nuint References;
        public uint Flags;
        public byte* Data;
        public nuint Length;
    }
}
