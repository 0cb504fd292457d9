/*
 * Builds clubs around a sample account so that club features have something to show. Found creates
 * a club and returns its id, and the account's own must come first, as the loop lets others join
 * it or wish for it. Joining goes through Clubs.Join, which also writes the log, while wishes go
 * straight into their table and notify nobody.
 */
namespace BackEnd;

public static class ClubSample
{
    private static readonly string[] s_names = ["Night Owls", "Chalk Dust", "Rim Rattlers", "Corner Three", "Late Whistle"];

    /// <summary>Of three others one is in the account's club, one leads another, and one would like to join.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        if (sample.Lines == 0)
        {
            return;
        }

        (World world, Database database) = (sample.World, sample.Database);
        int own = Found(sample.Uid);
        foreach ((int index, int other) in sample.Others.Index())
        {
            if (index % 3 == 1)
            {
                Found(other);
            }
            else if (index % 3 == 2 || world.Clubs.IsFull(own))
            {
                // Index 2, 5, 8 and so on land here, and once the club has 30 members 0, 3, 6 do
                // too, as Join itself checks no limit.
                database.Execute($"INSERT INTO club_wishes (club, uid) VALUES ({own}, {other})");
            }
            else
            {
                world.Clubs.Join(own, other, index == 0 ? ClubPower.Officer : ClubPower.Member);
                world.Clubs.Keep(own, Replies.Json(new
                {
                    uid = $"{other}",
                    type = $"{(int)ChatChannel.Club}",
                    stage = "21",
                    iconid = "1",
                    name = $"Bob {index + 1}",
                    level = "3",
                    msg = "Saturday at eight, at the old court?",
                    frame = "0",
                }));
            }
        }

        // One player is no whole team, so won or lost each match adds one point: 60 in all, with
        // far more than the five matches a chest needs.
        for (int match = 0; match < 60; match++)
        {
            world.ClubWeeks.Count((sample.Uid, match % 2 == 0));
        }

        int Found(int leader)
        {
            int index = (int)database.Number($"SELECT count(*) FROM clubs");
            // The sixth club has index 5 and becomes "Night Owls 5".
            string name = index < s_names.Length ? s_names[index] : $"{s_names[index % s_names.Length]} {index}";
            // Index 13 gives badge 2_6_14, status 2 (ByApplication) and rank_stage 18.
            int club = (int)database.Number($"""
                INSERT INTO clubs (name, sought, notice, badge, status, rank_stage)
                VALUES ({name}, {name.ToUpperInvariant()}, {"We meet at the old court. Bring water, and a friend."},
                    {$"{(index % 12) + 1}_{(index % 8) + 1}_{(index % 20) + 1}"}, {(index % 3) + 1}, {(index % 2 == 0 ? 0 : 18)})
                RETURNING id
                """);
            // Needs the row above, and notes the club as founded.
            world.Clubs.Join(club, leader, ClubPower.Leader);
            return club;
        }
    }
}
