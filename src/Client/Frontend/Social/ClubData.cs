using Newtonsoft.Json.Linq;

/// <summary>A club as the back end tells of it. Of the user's own it says more.</summary>
public sealed class ClubData
{
    public int id;
    public string name = "";
    public string notice = "";

    /// <summary>What its leader is called.</summary>
    public string createName = "";

    /// <summary>Its league by the numbers of the cheerleaders: 405 is D5, 101 is A1.</summary>
    public int level;

    /// <summary>1 whoever comes may join, 2 who is accepted, 3 nobody.</summary>
    public int status;

    /// <summary>Its <see cref="ClubBadge"/>.</summary>
    public string icon = "";
    public int memembers;

    /// <summary>1 while the user waits to be let in.</summary>
    public int ifApply;

    /// <summary>Its leader.</summary>
    public int createUID;

    /// <summary>How many wait for an answer, if the user can give one.</summary>
    public int applyNum;

    /// <summary>The lowest stage of the ladder that may join; 0 for any.</summary>
    public int rankStage;

    /// <summary>For how many seconds the user cannot join a club, because he has left one.</summary>
    public int exitGuild;

    public List<MememberData> clubMememberList = [];

    /// <summary>The points of this week.</summary>
    public int week;

    /// <summary>The user's own matches for the club this week.</summary>
    public int matches;
    public List<ClubChest> chests = [];

    /// <summary>The user's place in his own club.</summary>
    public MememberData? Own => clubMememberList.Find(member => member.uid == UsersDataManager.instance.playUserData.uid);

    /// <summary>A chest of the week waits for the user.</summary>
    public bool HasChest => chests.Exists(chest => chest.status == ClubChest.Open);

    public static ClubData Read(JToken? json) => new()
    {
        id = json.Int("id", 0),
        name = json.Text("name", ""),
        notice = json.Text("notice", ""),
        createName = json.Text("createName", ""),
        level = json.Int("level", 0),
        status = json.Int("status", 0),
        icon = json.Text("icon", ""),
        memembers = json.Int("memembers", 0),
        ifApply = json.Int("ifApply", 0),
        createUID = json.Int("createUID", 0),
        applyNum = json.Int("applyNum", 0),
        rankStage = json.Int("rankStage", 0),
        exitGuild = json.Int("exitGuild", 0),
        clubMememberList = [.. json.Items("clubMememberList").Select(MememberData.Read)],
        week = json.Int("week", 0),
        matches = json.Int("matches", 0),
        chests = [.. json.Items("chests").Select(ClubChest.Read)],
    };
}
