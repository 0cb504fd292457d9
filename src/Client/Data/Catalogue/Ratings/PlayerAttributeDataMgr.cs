/*
 * Turns the attribute table into ratings per character and level, and holds one chosen character
 * for callers to read. Loading without a number parses the whole table, then works out each
 * character's highest level and what each level adds to the one before. Loading with a number only
 * points the three properties at that character's data, so the table must have been read first.
 * The choice is shared by everyone who uses the instance: choose and read together, as the next
 * choice replaces it.
 */
using System.Globalization;
using Sideline;
using Tables;

/// <summary>Reads the characters' ratings, and keeps one character's at hand for whoever asks next.</summary>
public sealed class PlayerAttributeDataMgr : SingletonNoMono<PlayerAttributeDataMgr>
{
    private const string Folder = "assets/zanralobby/text/tables/";

    /// <summary>
    /// Keyed by the titles in the table, which differ from the field names for some ratings, such
    /// as near for layInShot. Case counts. A title not listed here is passed over, and a rating
    /// whose title is absent stays 0.
    /// </summary>
    private static readonly Dictionary<string, Action<PlayerAttributeData, int>> s_columns = new()
    {
        ["level"] = (row, value) => row.level = value,
        ["dunknLayup"] = (row, value) => row.dunk = value,
        ["near"] = (row, value) => row.layInShot = value,
        ["middle"] = (row, value) => row.perimeterShot = value,
        ["threepoint"] = (row, value) => row.threepointShot = value,
        ["steal"] = (row, value) => row.steal = value,
        ["block"] = (row, value) => row.block = value,
        ["rebound"] = (row, value) => row.rebound = value,
        ["power"] = (row, value) => row.body = value,
        ["dribble"] = (row, value) => row.dribble = value,
        ["pass"] = (row, value) => row.pass = value,
        ["jump"] = (row, value) => row.jump = value,
        ["run"] = (row, value) => row.speed = value,
        ["vimorGauge"] = (row, value) => row.spirit = value,
        ["vimorRecovery"] = (row, value) => row.consume = value,
    };

    /// <summary>
    /// Loading again doesn't empty this: rows are replaced level by level, and others stay.
    /// </summary>
    public readonly Dictionary<int, PlayerAttributeDataDict> playerAttributeDict = [];

    public PlayerAttributeData? fullLevelPlayerAttributeData { get; private set; }

    public PlayerAttributeData? initialPlayerAttributeData { get; private set; }

    /// <summary>
    /// The chosen character's own map and no copy, so a change to it changes playerAttributeDict
    /// too.
    /// </summary>
    public Dictionary<int, PlayerAttributeData> playerAttributeDic { get; private set; } = [];

    /// <summary>Reads the table.</summary>
    public void LoadPlayerAttribute()
    {
        if (AssetBundleLoader.LoadTextAsset(Folder, "Attribute.csv") is { } table)
        {
            Read(new CsvReader(table.Text));
        }
    }

    /// <summary>Chooses a character; a negative number chooses none.</summary>
    public void LoadPlayerAttribute(int playerID)
    {
        // A negative number gives an empty set, which clears the choice. A number without rows
        // gives null, and the earlier choice stays.
        PlayerAttributeDataDict? chosen = playerID < 0 ? new(playerID) : GetPlayerAttributeDataDict(playerID);
        if (chosen is not null)
        {
            fullLevelPlayerAttributeData = chosen.fullLevelPlayerAttributeData;
            initialPlayerAttributeData = chosen.initialPlayerAttributeData;
            playerAttributeDic = chosen.playerAttributeDic;
        }
    }

    public PlayerAttributeDataDict? GetPlayerAttributeDataDict(int playerID)
        => playerAttributeDict.GetValueOrDefault(playerID);

    /// <summary>Notes in a level what it adds to the one before.</summary>
    public void CalculateAddAttribute(PlayerAttributeData row, PlayerAttributeData previous)
        => row.addAttributeData = new()
        {
            dunkAdd = row.dunk - previous.dunk,
            layInShotAdd = row.layInShot - previous.layInShot,
            perimeterShotAdd = row.perimeterShot - previous.perimeterShot,
            threepointShotAdd = row.threepointShot - previous.threepointShot,
            stealAdd = row.steal - previous.steal,
            blockAdd = row.block - previous.block,
            reboundAdd = row.rebound - previous.rebound,
            bodyAdd = row.body - previous.body,
            dribbleAdd = row.dribble - previous.dribble,
            passAdd = row.pass - previous.pass,
            jumpAdd = row.jump - previous.jump,
            speedAdd = row.speed - previous.speed,
            spiritAdd = row.spirit - previous.spirit,
            consumeAdd = row.consume - previous.consume,
        };

    /// <summary>The second line names the columns, in any order.</summary>
    private void Read(CsvReader reader)
    {
        // The first line is skipped; the second read stops at the titles, which must be taken
        // before the loop moves on.
        reader.Read();
        reader.Read();
        string[] titles = [.. Enumerable.Range(0, reader.Count).Select(column => reader[column].ToString())];
        // Becomes -1 without such a title, and then no row is taken.
        int playerColumn = Array.IndexOf(titles, "playerid");
        while (reader.Read())
        {
            // The order matters: the column must exist and the row be long enough before the
            // number is read. Short rows and negative numbers are skipped, but text that is no
            // whole number throws.
            if (playerColumn >= 0 && reader.Count >= titles.Length
                && ReadNumber(reader, playerColumn) is >= 0 and int id)
            {
                Add(id, ReadRow(reader, titles));
            }
        }

        // Needs all rows in place, since the table may list levels in any order.
        foreach (PlayerAttributeDataDict player in playerAttributeDict.Values)
        {
            // The count equals the highest level only when levels run from 1 without a gap: 1, 2,
            // 3 finds level 3, while 1, 2, 4 looks for 3 and finds none.
            player.fullLevelPlayerAttributeData =
                player.playerAttributeDic.GetValueOrDefault(player.playerAttributeDic.Count);
            foreach ((int level, PlayerAttributeData row) in player.playerAttributeDic)
            {
                // Level 1 and levels after a gap keep increases of 0.
                if (level != 1 && player.playerAttributeDic.TryGetValue(level - 1, out PlayerAttributeData? previous))
                {
                    CalculateAddAttribute(row, previous);
                }
            }
        }
    }

    private void Add(int playerID, PlayerAttributeData row)
    {
        if (!playerAttributeDict.TryGetValue(playerID, out PlayerAttributeDataDict? player))
        {
            playerAttributeDict[playerID] = player = new(playerID);
        }

        // A later row for the same level replaces the earlier one, also as the initial row if it
        // is level 1.
        player.playerAttributeDic[row.level] = row;
        if (row.level == 1)
        {
            player.initialPlayerAttributeData = row;
        }
    }

    private static PlayerAttributeData ReadRow(CsvReader reader, string[] titles)
    {
        PlayerAttributeData row = new();
        for (int column = 0; column < titles.Length; column++)
        {
            // Only known columns are parsed, so others may hold text.
            if (s_columns.TryGetValue(titles[column], out Action<PlayerAttributeData, int>? set))
            {
                set(row, ReadNumber(reader, column));
            }
        }

        return row;
    }

    /// <summary>
    /// Fractions and empty cells throw, with the line named, rather than count as 0.
    /// </summary>
    private static int ReadNumber(CsvReader reader, int column)
        => int.TryParse(reader[column], CultureInfo.InvariantCulture, out int number)
            ? number
            : throw new TableException("Attribute.csv", reader.Line, "", $"\"{reader[column]}\" is no whole number.");
}
