using System.Collections;
using Sideline;
using Zanra.Network;

namespace Zanra;

/// <summary>
/// Where the match sends and receives: whatever transport the match has chosen carries it. Without one nothing is
/// sent and nothing arrives.
/// </summary>
public static class Messenger
{
    private const double LongestSilence = 2;

    /// <summary>The last one-way latency that was measured, in seconds.</summary>
    public static float m_fLatency;

    private static IMessenger? Current => MessengerManager.Instance?.current;

    /// <summary>The match server has said nothing for so long that the player must be told.</summary>
    public static bool IsServerSilent => Current is RemoteMessenger { silence: > LongestSilence };

    /// <inheritdoc cref="RemoteMessenger.isOutOfReach"/>
    public static bool IsOutOfReach => Current is RemoteMessenger { isOutOfReach: true };

    public static bool IsConnected() => Current?.IsConnected() ?? false;

    public static void Send<T>(uint channel, T message)
        where T : Message, new()
    {
        TypeDebug.log(TypeDebug.LogType.PacketSend, message);
        Current?.Send(channel, message);
    }

    /// <summary>Takes the earliest message of this type on the channel, if there is one.</summary>
    public static T? Receive<T>(uint channel)
        where T : Message
        => Current?.Receive<T>(channel);

    /// <summary>Takes every message of this type on the channel, in the order received.</summary>
    public static List<T> ReceiveAll<T>(uint channel)
        where T : Message
    {
        var messages = new List<T>();
        while (Receive<T>(channel) is { } message)
        {
            messages.Add(message);
        }

        return messages;
    }

    /// <summary>Waits for a message, however long it takes, and hands it over.</summary>
    public static IEnumerator Receive<T>(uint channel, Action<T> callback)
        where T : Message
    {
        T? message;
        while ((message = Receive<T>(channel)) == null)
        {
            yield return null;
        }

        callback(message);
    }

    public static void Subscribe(uint channel) => Current?.Subscribe(channel);

    /// <summary>Appends every packet received since the last call, in the order of arrival.</summary>
    public static void ReadAll(List<Packet> packets) => Current?.ReadAll(packets);
}
