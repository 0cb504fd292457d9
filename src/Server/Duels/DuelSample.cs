/*
 * Fills the database with finished duels between the sample account and each other account, one
 * for each position. Every duel gets one stored result and two rows in matches, tied by the room,
 * as DuelRequests expects to find them.
 */
using System.Text.Json;

namespace BackEnd;

public static class DuelSample
{
    /// <summary>Duels against everybody in turn, and somebody else's wins.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        foreach ((int index, int rival) in sample.Others.Index())
        {
            for (int position = 1; position <= QueueKind.Positions; position++)
            {
                string room = $"sample-{sample.Uid}-{index}-{position}";
                int[] people = [sample.Uid, rival];
                // Wins alternate: against the first rival (index 0), position 1 gives 1, so the
                // rival wins 14 to 9, and position 2 gives 0, so the sample account wins 15 to 11.
                int winner = (index + position) % 2;
                string result = JsonSerializer.Serialize(new
                {
                    team0_score = winner == 0 ? 15 : 9,
                    team1_score = winner == 1 ? 14 : 11,
                    result_list = people.Select((temp_uid, team) => new { temp_uid, team }),
                });
                sample.Database.Execute($"INSERT INTO served_matches (room, result) VALUES ({room}, {result})");
                foreach ((int team, int uid) in people.Index())
                {
                    // The index in people is the team here as in the result above, so won agrees
                    // with the score. The rewards are only noted on the match; nothing is added to
                    // what the account holds.
                    sample.Database.Execute($"""
                        INSERT INTO matches (uid, mode, begun, ended, report, character, won, room, position, rewards)
                        VALUES ({uid}, 1, {sample.World.Now}, {sample.World.Now}, '', 2, {team == winner}, {room}, {position},
                            {(team == winner ? "item:10:3" : "item:10:1")})
                        """);
                }
            }
        }
    }
}
