/// <summary>Where a player stands on the ladder, and what he did in his last ranked match.</summary>
public sealed class GameRankUser
{
    public int uid;
    public int playerid = 1;
    public string name = "";
    public int iconid;
    public int frame;
    public int level;
    public int stage;
    public string stage_name = "";
    public int star;
    public int score;

    /// <summary>1 while he plays a series for promotion.</summary>
    public int upgrade_status;
    public int upgrade_win;
    public int upgrade_lose;
    public int upgrade_total = 3;

    /// <summary>The results of the series between commas, "1" for a win.</summary>
    public string upgrade_list = "";
    public int zero_lose;
    public int partid;

    /// <summary>How many matches he has won in a row.</summary>
    public int stayWin;
    public int total;
    public int totalWin;
    public int totalLose;
    public int maxStayWin;
    public string win = "";

    /// <summary>He left the last match, which is lost whatever its score.</summary>
    public bool HasLeft;

    /// <summary>When the last match was played, in milliseconds of the server's clock.</summary>
    public long dTime;
    public int rebound;
    public int threepointShot;
    public int block;
    public int assists;
    public int steals;
    public int floorball;
    public int thisteamscore;
    public int thatteamscore;

    public bool IsInSeries => upgrade_status == 1;

    /// <summary>A copy of his standing, without the last match and the single results of the series.</summary>
    public GameRankUser Clone() => new()
    {
        uid = uid,
        name = name,
        iconid = iconid,
        frame = frame,
        level = level,
        stage = stage,
        stage_name = stage_name,
        star = star,
        score = score,
        upgrade_status = upgrade_status,
        upgrade_win = upgrade_win,
        upgrade_lose = upgrade_lose,
        zero_lose = zero_lose,
        partid = partid,
        stayWin = stayWin,
        total = total,
        totalWin = totalWin,
        totalLose = totalLose,
        maxStayWin = maxStayWin,
    };
}
