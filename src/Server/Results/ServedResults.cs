using System.Text.Json;
using System.Text.Json.Nodes;
using Line = (int Owner, RoomFile.Player Seated, ResultFile.Player Box);

namespace BackEnd;

/// <summary>What matches between people earn. Only a match's own server is believed about how it ended.</summary>
public static class ServedResults
{
    /// <summary>
    /// The score of a match and everybody's figures, for those who were in it. Each also learns how it has moved him on the
    /// ladder: nobody else knows where he stood before.
    /// </summary>
    [Request]
    public static object GetBattleResult(Call call)
    {
        long match = MatchOf(call, call.Text("guid"));
        return call.Database.Find(
            $"""
            SELECT json_set(result, '$.rankStar', json(rank_move)) FROM matches JOIN served_matches USING (room)
            WHERE id = {match}
            """,
            row => JsonNode.Parse(row.GetString(0))) ?? throw ReportedMatch.Unknown();
    }

    /// <summary>The caller's row of "matches" for a room; 0 if he has none.</summary>
    internal static long MatchOf(Call call, string room)
    {
        call.World.MatchServers.Collect(room);
        return call.Database.Number($"SELECT id FROM matches WHERE uid = {call.Account.Uid} AND room = {room}");
    }

    internal static bool Has(Database database, string room)
        => database.Number($"SELECT count(*) FROM served_matches WHERE room = {room}") > 0;

    /// <summary>Pays everybody of a room, there or not, unless that was done before.</summary>
    internal static void Credit(World world, Stakes stakes, ResultFile ended)
    {
        (Database database, int[] scores) = (world.Database, ended.Scores);
        if (Has(database, stakes.Room))
        {
            return;
        }

        // The computer played for all at the end: that is no result to speak of, and nobody's defeat.
        bool isUnplayed = ended.Players.All(player => player.Left || player.Uid == 0);
        Line[] lines = [.. stakes.Owners.Zip(stakes.Players, ended.Players)];

        string result = JsonSerializer.Serialize(new
        {
            team0_score = scores[0],
            team1_score = scores[1],
            unplayed = isUnplayed ? 1 : 0,
            result_list = lines.Select(Describe),
        });
        database.Execute($"INSERT INTO served_matches (room, result) VALUES ({stakes.Room}, {result})");
        int mode = stakes.IsAgainstComputer ? QueueKind.AgainstComputer : QueueKind.Of(stakes.Queue).CountsAs;
        int position = stakes.IsAgainstComputer || stakes.IsCustom ? 0 : QueueKind.Of(stakes.Queue).PositionNumber;
        List<(int Uid, bool HasWon)> finished = [];
        foreach (IGrouping<int, Line> team in lines.Where(line => line.Owner != 0).GroupBy(line => line.Owner))
        {
            ResultFile.Player own = team.First().Box;

            // Who leads a whole side goes from one of it to the next, with every pass: what they did is his.
            ResultFile.Player[] played = [.. team.Take(stakes.IsTeamControl ? team.Count() : 1).Select(line => line.Box)];
            RankedGame game = new(own.Character, scores[own.Team], scores[1 - own.Team])
            {
                HasLeft = own.Left,
                Points = played.Sum(box => (int)box.Score),
                Threes = played.Sum(box => (int)box.ThreePointers),
                Rebounds = played.Sum(box => (int)box.Rebounds),
                Blocks = played.Sum(box => (int)box.Blocks),
                Assists = played.Sum(box => (int)box.Assists),
                Steals = played.Sum(box => (int)box.Steals),
                LooseBalls = played.Sum(box => (int)box.LooseBalls),
            };

            // Clones are their leader's: the others have played nobody of their own.
            long character = database.Number($"SELECT id FROM characters WHERE uid = {team.Key} AND id = {own.Character}");
            long match = database.Number($"""
                INSERT INTO matches (uid, mode, begun, ended, report, character, won, mvp, room, has_left, is_custom,
                    position)
                VALUES ({team.Key}, {mode}, {world.Now}, {(isUnplayed ? null : world.Now)}, '', {character},
                    {game.IsWon}, {played.Any(box => box.IsMvp) && !own.Left}, {stakes.Room}, {own.Left}, {stakes.IsCustom},
                    {position})
                RETURNING id
                """);
            game.Keep(database, match);
            Earnings earnings = own.Left ? new(0, []) : Duels.Add(world, match, Earnings.For(game.IsWon));
            int lostCredit = 0;
            if (!stakes.IsAgainstComputer)
            {
                int credit = world.Accounts.Get(team.Key).Credit;
                int left = FairPlay.After(credit, own.Left);
                database.Execute($"UPDATE accounts SET credit = {left} WHERE uid = {team.Key}");
                earnings = FairPlay.Judge(credit, earnings);
                lostCredit = Math.Max(0, credit - left);
            }

            // The result's screen doesn't say what it costs, and who is not here may never see one.
            if (lostCredit > 0 || (!isUnplayed && world.Players.Find(team.Key) is null))
            {
                world.Mails.Send(team.Key, Letter.ForMatch(game, isUnplayed, lostCredit));
            }

            earnings.Pay(world, team.Key, match, team.Select(line => line.Seated.Character));
            if (stakes.Queue == QueueKind.Ranked && !isUnplayed)
            {
                MoveOnLadder(world, team.Key, match, game);
            }

            if (!own.Left)
            {
                finished.Add((team.Key, game.IsWon));
            }
        }

        world.ClubWeeks.Count([.. finished]);
    }

    private static void MoveOnLadder(World world, int uid, long match, RankedGame game)
    {
        Standing before = world.Ladder.StandingOf(uid);
        Standing after = world.Ladder.Record(uid, game);
        string move = Replies.Json(LadderRequests.Describe(before, after, game));
        world.Database.Execute($"UPDATE matches SET rank_move = {move} WHERE id = {match}");
    }

    /// <summary>A player of the computer has no name. A team-mate counts for whoever has picked him.</summary>
    private static object Describe(Line line) => new
    {
        temp_uid = line.Owner,
        name = line.Seated.Name,
        nickname = line.Seated.Name,
        model = line.Seated.Model != 0 ? line.Seated.Model : line.Seated.Character,
        level = line.Seated.Level,
        team = line.Seated.Team,
        score = line.Box.Score,
        doublepoint = line.Box.TwoPointers,
        threepoints = line.Box.ThreePointers,
        rebound = line.Box.Rebounds,
        assist = line.Box.Assists,
        steal = line.Box.Steals,
        block = line.Box.Blocks,
        loose = line.Box.LooseBalls,
        left = line.Box.Left ? 1 : 0,

        // Nobody grades attack, team play and defence apart.
        attack_evaluation_score = 0,
        assort_evaluation_score = 0,
        guard_evaluation_score = 0,
    };
}
