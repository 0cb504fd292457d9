/// <summary>The ratings of a position's average player at one level, and what that level added to each.</summary>
public sealed class HeroData
{
    /// <summary>
    /// Column 0 in both layouts, read as a fraction and cut to a whole number. HeroDataManager sets
    /// it to 0 in the row of highest ratings, and uses it as the key when it maps the levels.
    /// </summary>
    public int level;
    public float dunk;
    public float layInShot;
    public float perimeterShot;
    public float threepointShot;
    public float steal;
    public float block;
    public float rebound;
    public float body;
    public float dribble;
    public float pass;
    public float jump;
    public float speed;
    public float spirit;
    public float consume;

    public int levelAdd;
    /// <summary>
    /// This and the increases below stay 0 unless the row came through SetAttribute; FirstRowLoad
    /// and Load fill the ratings only.
    /// </summary>
    public float dunkAdd;
    public float layInShotAdd;
    public float perimeterShotAdd;
    public float threepointShotAdd;
    public float stealAdd;
    public float blockAdd;
    public float reboundAdd;
    public float bodyAdd;
    public float dribbleAdd;
    public float passAdd;
    public float jumpAdd;
    public float speedAdd;
    public float spiritAdd;
    public float consumeAdd;

    /// <summary>Reads a row whose ratings follow each other.</summary>
    public static HeroData FirstRowLoad(LobbyRow row) => Read(row, 1);

    /// <summary>Reads the ratings of a row in which each has its increase before it.</summary>
    public static HeroData Load(LobbyRow row) => Read(row, 2);

    /// <summary>Reads such a row with its increases.</summary>
    public static HeroData SetAttribute(LobbyRow row)
    {
        // The ratings come first, from the even columns; the increases are then filled in from the
        // odd ones.
        HeroData data = Load(row);
        // The increase of rating n is in column 2n - 1, just before the rating in 2n: dunk has 1
        // and 2, consume 27 and 28.
        data.dunkAdd = row.FloatOrZero(1);
        data.layInShotAdd = row.FloatOrZero(3);
        data.perimeterShotAdd = row.FloatOrZero(5);
        data.threepointShotAdd = row.FloatOrZero(7);
        data.stealAdd = row.FloatOrZero(9);
        data.blockAdd = row.FloatOrZero(11);
        data.reboundAdd = row.FloatOrZero(13);
        data.bodyAdd = row.FloatOrZero(15);
        data.dribbleAdd = row.FloatOrZero(17);
        data.passAdd = row.FloatOrZero(19);
        data.jumpAdd = row.FloatOrZero(21);
        data.speedAdd = row.FloatOrZero(23);
        data.spiritAdd = row.FloatOrZero(25);
        data.consumeAdd = row.FloatOrZero(27);
        return data;
    }

    /// <summary>
    /// Rating n is in column n times stride, counted from 1 in the order of the fields. With stride
    /// 1 steal, the fifth, comes from column 5; with stride 2 from column 10, as column 9 holds its
    /// increase. The order must therefore match the table in both layouts.
    /// </summary>
    private static HeroData Read(LobbyRow row, int stride) => new()
    {
        level = (int)row.FloatOrZero(0),
        dunk = row.FloatOrZero(stride),
        layInShot = row.FloatOrZero(2 * stride),
        perimeterShot = row.FloatOrZero(3 * stride),
        threepointShot = row.FloatOrZero(4 * stride),
        steal = row.FloatOrZero(5 * stride),
        block = row.FloatOrZero(6 * stride),
        rebound = row.FloatOrZero(7 * stride),
        body = row.FloatOrZero(8 * stride),
        dribble = row.FloatOrZero(9 * stride),
        pass = row.FloatOrZero(10 * stride),
        jump = row.FloatOrZero(11 * stride),
        speed = row.FloatOrZero(12 * stride),
        spirit = row.FloatOrZero(13 * stride),
        consume = row.FloatOrZero(14 * stride),
    };
}
