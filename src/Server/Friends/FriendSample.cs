namespace BackEnd;

public static class FriendSample
{
    /// <summary>Half of the others are friends, who write notes, and the other half would like to be.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        foreach ((int index, int other) in sample.Others.Index())
        {
            if (index % 2 == 0 && sample.World.Friends.Join(sample.Uid, other))
            {
                sample.Database.Execute($"""
                    INSERT INTO notes (uid, sender, title, text, is_read)
                    VALUES ({sample.Uid}, {other}, {$"Number {index}"}, {"Saturday at eight, at the old court?"}, {index % 4 > 0})
                    """);
            }
            else
            {
                sample.Database.Execute($"INSERT INTO friend_wishes VALUES ({sample.Uid}, {other})");
            }
        }
    }
}
