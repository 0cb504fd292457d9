namespace BackEnd;

/// <summary>All parties. One lasts as long as it has a member.</summary>
public sealed class Parties(World world)
{
    private readonly Dictionary<int, Party> _byId = [];
    private int _lastId;

    public Party? Find(int id) => _byId.GetValueOrDefault(id);

    /// <summary>Makes a player the leader of a new party; whatever he was doing ends.</summary>
    public Party Found(Player leader)
    {
        Party party = new(++_lastId, leader);
        _byId[party.Id] = party;
        Join(party, leader);
        return party;
    }

    /// <summary>Seats a player in a party that has room, if possible where he wishes.</summary>
    public void Join(Party party, Player player, int wishedSeat = 0)
    {
        // Told that he is out of his old party, he would close the room that he has just come to.
        Unseat(player);
        world.Players.Free(player);
        party.Seat(player, party.FreeSeat(wishedSeat));
        player.Party = party;
    }

    /// <summary>Takes a player out of his party, and tells him so.</summary>
    public void Leave(Player player, bool isSentOut = false)
    {
        if (player.Party is { } party)
        {
            Unseat(player);
            player.LeftParty = (party.Id, isSentOut);
            TellIsOut(player, party.Id);
        }
    }

    /// <summary>
    /// Closes the player's party room, if it still shows this party. If he has neither left nor been sent out, the party has
    /// gone with his connection.
    /// </summary>
    public static void TellIsOut(Player player, int teamid)
    {
        bool isLost = player.LeftParty.Id != teamid;
        player.Push(PushKey.GetTeamList, new
        {
            teamid,
            ifexit = 1,
            lost = isLost ? 1 : 0,
            by_himself = isLost || player.LeftParty.IsSentOut ? 0 : 1,
            team_list = Replies.None,
        });
    }

    /// <summary>Frees a player's seat. His party stops waiting, and a leader hands over to the first who stays.</summary>
    private void Unseat(Player player)
    {
        if (player.Party is not { } party)
        {
            return;
        }

        world.Queues.Leave(player);
        party.Rematch?.Refuse(player);
        player.ReadsResult = false;
        party.DropSwapOf(player);
        party.Seats.Remove(party.SeatOf(player));
        player.Party = null;
        if (party.Seats.Count == 0)
        {
            _byId.Remove(party.Id);
            return;
        }

        party.Leader = party.Leader == player ? party.Members[0] : party.Leader;
        party.PushList();
    }
}
