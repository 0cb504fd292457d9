namespace BackEnd;

/// <summary>The processes in which matches between people are played.</summary>
public static class MatchServers
{
    /// <summary>
    /// All in a room have picked. They wait for <see cref="Room.SendToMatch"/>, or for <see cref="Queues.CallOff"/>.
    /// </summary>
    [StandIn("No match server is started: the players are sent back with a message.")]
    public static void Start(World world, Room room) => Queues.CallOff(room);
}
