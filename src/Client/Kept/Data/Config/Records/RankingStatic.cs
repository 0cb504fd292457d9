/*
 * Holds the season's settings as static properties that Load alone fills; until it has run, each
 * reads 0.
 */
namespace Config;

/// <summary>The settings of a ranked season. Their file is one record without a count.</summary>
public static class RankingStatic
{
    public static int init_stage { get; private set; }

    public static int start_hour { get; private set; }

    public static int start_minute { get; private set; }

    public static int end_hour { get; private set; }

    public static int end_minute { get; private set; }

    public static int season_days { get; private set; }

    public static int open_players { get; private set; }

    public static int lose_star_stage { get; private set; }

    public static int can_lose_stage { get; private set; }

    public static void Load(BinaryReader reader)
    {
        // Nine 32-bit integers, 36 bytes, are read in the file's order, and nothing names them:
        // two swapped lines would swap two settings without an error. A stream that ends early
        // throws, with the settings before that point already replaced.
        init_stage = reader.ReadInt32();
        start_hour = reader.ReadInt32();
        start_minute = reader.ReadInt32();
        end_hour = reader.ReadInt32();
        end_minute = reader.ReadInt32();
        season_days = reader.ReadInt32();
        open_players = reader.ReadInt32();
        lose_star_stage = reader.ReadInt32();
        can_lose_stage = reader.ReadInt32();
    }
}
