using Zanra.Network;

namespace Zanra;

/// <summary>Carries the messages of a match.</summary>
public interface IMessenger
{
    bool IsConnected();

    /// <summary>Sends a message under the packet ID of its type; dropped when not connected.</summary>
    void Send<T>(uint channel, T message)
        where T : Message, new();

    /// <summary>Takes the earliest message of this type on the channel, if there is one.</summary>
    T? Receive<T>(uint channel)
        where T : Message;

    void Subscribe(uint channel);

    /// <summary>Appends every packet received since the last call, in the order of arrival.</summary>
    void ReadAll(List<Packet> packets);

    /// <summary>Sets what runs when a connection has completed its login.</summary>
    void SetOnConnected(Action? callback);

    /// <summary>Sets what runs when the server refuses to let this client join.</summary>
    void SetOnJoinFail(Action? callback);

    /// <summary>The match is over: stop connecting.</summary>
    void EndConnection();
}
