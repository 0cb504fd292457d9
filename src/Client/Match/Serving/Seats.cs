using Zanra.Network;

namespace Zanra.Serving;

/// <summary>
/// All seats of a served match, and which of them plays whom. Messages go by this and not by subscription: a client
/// who comes back never subscribes again.
/// </summary>
internal sealed class Seats : List<Seat>
{
    /// <summary>Observers are numbered from here, clear of all players.</summary>
    private const uint FirstObserver = 100;

    private readonly Dictionary<uint, Seat> _homes = [];
    private readonly RoomFile _room;

    public Seats(RoomFile room)
    {
        _room = room;
        foreach (RoomFile.Seat entry in room.Seats)
        {
            uint peerID = (uint)Count + 1;
            int place = Array.FindIndex(room.Players, player => player.Uid == entry.Uid);
            Add(new Seat(entry, peerID, place < 0 ? FirstObserver + peerID : (uint)place + 1));
            if (place < 0)
            {
                continue;
            }

            _homes[(uint)place + 1] = this[^1];
            for (int i = 0; i < room.Players.Length && room.Mode == (int)GameMode.MULTI_3ON3_TEAMCONTROL; i++)
            {
                if (room.Players[i].Uid == 0 && room.Players[i].Team == room.Players[place].Team)
                {
                    _homes.TryAdd((uint)i + 1, this[^1]);
                }
            }
        }
    }

    /// <summary>
    /// Makes a place for somebody who comes to watch a match that runs. He has only one: who has come with an earlier key goes.
    /// </summary>
    public void Expect(RoomFile.Seat watcher)
    {
        if (Find(seat => seat.Entry.Uid == watcher.Uid) is not { } earlier)
        {
            uint peerID = (uint)Count + 1;
            Add(new Seat(watcher, peerID, FirstObserver + peerID));
        }
        else if (earlier.IsObserver)
        {
            earlier.Entry = watcher;
            earlier.Link?.Close();
        }
    }

    /// <summary>What the room says of a character.</summary>
    public RoomFile.Player EntryOf(uint charID) => _room.Players[charID - 1];

    /// <summary>The seat that a character belongs to, there or not; none for the computer's own.</summary>
    public Seat? HomeOf(uint charID) => _homes.GetValueOrDefault(charID);

    /// <summary>The seat whose client simulates a character now; none where the server does.</summary>
    public Seat? OwnerOf(Character character) => character.server ? null : HomeOf(character.charID);

    /// <summary>Tells all who are in the match.</summary>
    public void Tell(uint channel, Message message, Seat? but = null)
        => Tell(Message.ToID(message.GetType()), channel, message, but);

    public void Tell(PacketID id, uint channel, Message message, Seat? but = null)
    {
        ReadOnlySpan<byte> frame = Packet.Encode(id, channel, message, leaveOutLength: true);
        foreach (Seat seat in this)
        {
            if (seat.IsPlaying && seat != but)
            {
                seat.Link?.Send(frame);
            }
        }
    }

    /// <summary>Tells all who only show a character.</summary>
    public void TellCopies(Character character, Message message)
        => Tell(Message.Channel.CHARACTER_CLIENT(character.charID), message, but: OwnerOf(character));

    /// <summary>Tells whoever simulates a character, be it this very process.</summary>
    public void TellOwner(Character character, PacketID id, Message message)
    {
        uint channel = Message.Channel.CHARACTER_SERVER(character.charID);
        if (character.server)
        {
            ServerMessenger.Dispatch(id, channel, message);
        }
        else if (OwnerOf(character) is { IsPlaying: true } owner)
        {
            owner.Send(id, channel, message);
        }
    }

    public void TellOwner(Character character, Message message)
        => TellOwner(character, Message.ToID(message.GetType()), message);
}
