namespace BackEnd;

/// <summary>Who is in which club, and what all of its members are told.</summary>
public sealed class Clubs(World world)
{
    /// <summary>So many members a club can have.</summary>
    internal const int MostMembers = 30;

    /// <summary>The lines of its log, and of its chat, that are kept.</summary>
    private const int MostLines = 50;

    /// <summary>A leader who stays away for so many seconds is one no longer.</summary>
    private const int LongestAbsence = 14 * Day.Length;

    private static readonly TimeSpan s_betweenWishes = TimeSpan.FromSeconds(1);

    /// <summary>The clubs that have just been told of their wishes, and those whose wishes have changed again since.</summary>
    private readonly Dictionary<int, ITimer> _told = [];
    private readonly HashSet<int> _untold = [];

    private Database Database => world.Database;

    public bool AreMates(int one, int other) => Of(one) is { } place && Of(other)?.Club == place.Club;

    public ClubPlace? Of(int uid) => Database.Find(
        $"SELECT club, power, name, badge FROM club_members JOIN clubs ON clubs.id = club WHERE uid = {uid}",
        row => new ClubPlace(row.GetInt32(0), (ClubPower)row.GetInt32(1), row.GetString(2), row.GetString(3)));

    /// <summary>The leader first, then by office and by how long they have been there.</summary>
    public List<int> MembersOf(int club) => Database.All(
        $"SELECT uid FROM club_members WHERE club = {club} ORDER BY power, joined, uid", row => row.GetInt32(0));

    internal bool IsFull(int club)
        => Database.Number($"SELECT count(*) FROM club_members WHERE club = {club}") >= MostMembers;

    /// <summary>Somebody belongs to a club from now on, and waits for no other.</summary>
    internal void Join(int club, int uid, ClubPower power = ClubPower.Member)
    {
        ForgetWishes(uid);
        Database.Execute($"DELETE FROM club_put_out WHERE club = {club} AND uid = {uid}");
        Database.Execute($"INSERT INTO club_members VALUES ({uid}, {club}, {(int)power}, {world.Now})");
        Note(club, power == ClubPower.Leader ? ClubEvent.Founded : ClubEvent.Joined, uid);
        Tell(ClubEvent.Joined, club, MembersOf(club).Where(other => other != uid));
    }

    /// <summary>Somebody belongs to his club no more. A leader hands over, and with the last one the club ends.</summary>
    internal void Leave(int uid, bool isPutOut)
    {
        if (Of(uid) is not { } place)
        {
            return;
        }

        Leftovers.SendChests(world, uid, isLeaving: true);
        Note(place.Club, isPutOut ? ClubEvent.PutOut : ClubEvent.Left, uid);
        Database.Execute($"DELETE FROM club_members WHERE uid = {uid}");
        if (MembersOf(place.Club) is not { Count: > 0 } others)
        {
            End(place.Club);
            return;
        }

        if (isPutOut)
        {
            Database.Execute($"INSERT OR REPLACE INTO club_put_out VALUES ({place.Club}, {uid}, {world.Now})");
        }

        Tell(ClubEvent.Left, place.Club, others);
        if (place.Power == ClubPower.Leader)
        {
            HandOver(place.Club);
        }
    }

    /// <summary>
    /// Whether somebody has to ask a club that others join at once, because it has put him out within a day. What was after now
    /// was while the clock was ahead.
    /// </summary>
    internal bool HasPutOut(int club, int uid) => Database.Number($"""
        SELECT count(*) FROM club_put_out
        WHERE club = {club} AND uid = {uid} AND time BETWEEN {world.Now - Day.Length + 1} AND {world.Now}
        """) > 0;

    /// <summary>Somebody waits no more for a club, or for any.</summary>
    internal void ForgetWishes(int uid, int? club = null) => Database.All(
        $"DELETE FROM club_wishes WHERE uid = {uid} AND club = coalesce({club}, club) RETURNING club",
        row => row.GetInt32(0)).ForEach(TellOfWishes);

    /// <summary>
    /// Tells those who let others in that there is somebody else to answer, or one less. Their clients ask for more each time,
    /// so whoever asks and takes it back over and over is told of once a second.
    /// </summary>
    internal void TellOfWishes(int club)
    {
        if (_told.ContainsKey(club))
        {
            _untold.Add(club);
            return;
        }

        _told[club] = world.After(s_betweenWishes, () =>
        {
            _told.Remove(club);
            if (_untold.Remove(club))
            {
                TellOfWishes(club);
            }
        });
        Tell(ClubEvent.Wish, club, Database.All(
            $"SELECT uid FROM club_members WHERE club = {club} AND power <= {(int)ClubPower.Officer}",
            row => row.GetInt32(0)));
    }

    /// <summary>Tells somebody who has waited for a club in vain. He may be away or in a match, so he finds a mail, too.</summary>
    internal void TellRefused(int club, int uid)
    {
        string name = NameOf(club)!;
        world.Mails.Send(uid, Letter.ForRefused(name));
        world.Players.Find(uid)?.Push(Refusal.Toast($"{name} did not take you in.", $"{name}没有接受你的入会申请。"));
    }

    /// <summary>
    /// Tells somebody that others have taken him in or put him out. He may be away or in a match, so he finds a mail, too.
    /// </summary>
    internal void TellWhoseClubChanged(ClubEvent happened, int club, int uid)
    {
        string name = NameOf(club)!;
        world.Mails.Send(uid, happened == ClubEvent.Accepted ? Letter.ForAccepted(name) : Letter.ForPutOut(name));
        Tell(happened, club, [uid]);
    }

    /// <summary>Has another lead a club whose leader has not been seen for long.</summary>
    internal void ReplaceLostLeader(int club)
    {
        if (IsLost(MembersOf(club)[0]))
        {
            HandOver(club);
        }
    }

    /// <summary>Makes a member the leader. Who was that before stays an officer.</summary>
    internal void MakeLeader(int club, int uid)
    {
        Database.Execute($"""
            UPDATE club_members SET power = {(int)ClubPower.Officer} WHERE club = {club} AND power = {(int)ClubPower.Leader}
            """);
        Database.Execute($"UPDATE club_members SET power = {(int)ClubPower.Leader} WHERE uid = {uid}");
        Note(club, ClubEvent.NewLeader, uid);
        Tell(ClubEvent.NewLeader, club, MembersOf(club));
    }

    /// <summary>Writes down what has happened to somebody.</summary>
    internal void Note(int club, ClubEvent happened, int uid)
    {
        Database.Execute($"""
            INSERT INTO club_events (club, happened, kind, uid) VALUES ({club}, {world.Now}, {(int)happened}, {uid})
            """);
        Database.Execute($"""
            DELETE FROM club_events WHERE club = {club} AND id NOT IN
                (SELECT id FROM club_events WHERE club = {club} ORDER BY id DESC LIMIT {MostLines})
            """);
    }

    /// <summary>Tells those who are there. The client looks for the values beside "err".</summary>
    internal void Tell(ClubEvent happened, int club, IEnumerable<int> uids)
    {
        WholeElement news = new(new { err = 0, guild_id = club, guild_name = NameOf(club), type = (int)happened });
        foreach (int uid in uids)
        {
            world.Players.Find(uid)?.Push(PushKey.GuildNotice, news);
        }
    }

    /// <summary>Keeps a line of a club's chat for those who are away.</summary>
    internal void Keep(int club, string line)
    {
        Database.Execute($"INSERT INTO club_lines (club, line) VALUES ({club}, {line})");
        Database.Execute($"""
            DELETE FROM club_lines WHERE club = {club} AND id NOT IN
                (SELECT id FROM club_lines WHERE club = {club} ORDER BY id DESC LIMIT {MostLines})
            """);
    }

    internal List<string> LinesOf(int club)
        => Database.All($"SELECT line FROM club_lines WHERE club = {club} ORDER BY id", row => row.GetString(0));

    private string? NameOf(int club) => Database.Find($"SELECT name FROM clubs WHERE id = {club}", row => row.GetString(0));

    private bool IsLost(int uid) => world.Players.SecondsAway(world.Accounts.Get(uid)) > LongestAbsence;

    /// <summary>The next in rank who is still about leads, or if all are lost the next of them.</summary>
    private void HandOver(int club) => MakeLeader(club, MembersOf(club).MinBy(IsLost));

    private void End(int club)
    {
        Database.All($"DELETE FROM club_wishes WHERE club = {club} RETURNING uid", row => row.GetInt32(0))
            .ForEach(uid => TellRefused(club, uid));
        Database.Execute($"DELETE FROM club_put_out WHERE club = {club}");
        Database.Execute($"DELETE FROM club_weeks WHERE club = {club}");
        Database.Execute($"DELETE FROM club_events WHERE club = {club}");
        Database.Execute($"DELETE FROM club_lines WHERE club = {club}");
        Database.Execute($"DELETE FROM clubs WHERE id = {club}");
    }
}
