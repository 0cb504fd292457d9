/// <summary>An account's profile as others see it.</summary>
public sealed class TeamUserData
{
    public int uid;
    public string name = "";
    public int level;
    public int exp;
    public int icon;
    public int frame;
    public int goodNum;
    public int BadNum;
    public int friendNum;
    public int playerNum;
    public int skinNum;
    public int MVPNum;
    public int credit;
    public int pre_online_seconds;
    public List<FrequentHeroData> heroList = [];

    /// <summary>The bought looks that his characters wear.</summary>
    public List<int> looks = [];
    public int rankStage;
    public int maxStage;
    public int regularLevel;
    public int maxRegular;
    public int max3v3StayWin;
    public int maxRankStayWin;
    public List<MatchGameData> matchGameList = [];
    public List<MatchGameData> recentGameList = [];
    public int totalGames;
    public int totalWin;
    public int totalLose;
    public int totalScore;
    public int totalThreePoints;
    public int totalBackBoard;
    public int totalBlock;
    public int totalAssists;
    public int totalSteals;
    public int totalFloors;
    public int recentGames;
    public int recentWin;
    public int recentLose;
    public int recentScore;
    public int recentThreePoints;
    public int recentBackBoard;
    public int recentBlock;
    public int recentAssists;
    public int recentSteals;
    public int recentFloors;
    public string oftenUsePosition = "";
    public string guildName = "";

    /// <summary>Background, board and mark, with underscores between them.</summary>
    public string guildIcon = "";
    public int achi_num;
    public int mostMvpPlayer;
    public int gTitle;

    /// <summary>The feats of which he has taken a grade, each with the highest.</summary>
    public List<HonorData> feats = [];
    public int vipLevel;

    /// <summary>How a character of his looks, or none for an unknown one.</summary>
    public SkinData? LookOf(int character)
        => looks.Select(CharacterDataManager.instance.GetSkinDataByID).FirstOrDefault(look => look?.playerID == character)
            ?? CharacterDataManager.instance.GetFirstSkinData(character);
}
