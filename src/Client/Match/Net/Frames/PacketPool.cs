namespace Zanra.Network;

/// <summary>Received packets on their way from the reading thread to the main thread.</summary>
public sealed class PacketPool
{
    private readonly List<Packet> list = [];

    public int Count
    {
        get
        {
            lock (list)
            {
                return list.Count;
            }
        }
    }

    public void AddLast(Packet packet)
    {
        lock (list)
        {
            list.Add(packet);
        }
    }

    /// <summary>Moves every packet to the end of the caller's list, in the order of arrival.</summary>
    public void PopAll(List<Packet> packets)
    {
        lock (list)
        {
            packets.AddRange(list);
            list.Clear();
        }
    }

    /// <summary>Takes the earliest packet with this ID on the channel, if there is one.</summary>
    public Packet? PopFirst(uint channel, PacketID messageID)
    {
        lock (list)
        {
            for (int i = 0; i < list.Count; i++)
            {
                Packet packet = list[i];
                if (packet.channel == channel && packet.messageID == messageID)
                {
                    list.RemoveAt(i);
                    return packet;
                }
            }

            return null;
        }
    }
}
