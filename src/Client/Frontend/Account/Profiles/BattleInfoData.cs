/// <summary>What somebody has done in all his matches.</summary>
public sealed class BattleInfoData
{
    public int mvpNum;
    public int maxDivision;
    public int stage;
    public int maxRegular;
    public int totalGames;
    public int totalWin;
    public int totalLose;
    public int totalScore;
    public int total3Points;
    public int totalRebound;
    public int totalBlock;
    public int totalAssists;
    public int totalSteal;
    public int totalFloorball;
    public List<MatchGameData> matchGameList = [];
}
