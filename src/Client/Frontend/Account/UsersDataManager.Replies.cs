using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorra;

/// <content>What the back end says of friends, the ladder, the tutorial and the account's name.</content>
public sealed partial class UsersDataManager
{
    public static void OnSuccessGetRankUser(string reply)
    {
        Log.Info("$$$$$$$$$$$$$$$$  OnSuccessGetRankUser " + reply);
        GameRankUser user = rankUser = new();
        foreach (JToken detail in Reply.Details(reply))
        {
            Follow(detail, "stage", ref user.stage, ref stage, ref laststage);
            Follow(detail, "star", ref user.star, ref stageStar, ref lastStageStar);
            Follow(detail, "upgrade_status", ref user.upgrade_status, ref upgradeStatus, ref lastUpgradeStatus);
            user.stage_name = detail.Text("stage_name", user.stage_name);
            user.score = detail.Int("score", user.score);
            user.upgrade_win = detail.Int("upgrade_win", user.upgrade_win);
            user.upgrade_lose = detail.Int("upgrade_lose", user.upgrade_lose);
            user.upgrade_total = detail.Int("upgrade_total", user.upgrade_total);
            user.upgrade_list = detail.Text("upgrade_list", user.upgrade_list);
            user.zero_lose = detail.Int("zero_lose", user.zero_lose);
            user.partid = detail.Int("partid", user.partid);
            user.total = detail.Int("total", user.total);
            user.stayWin = detail.Int("stay_win", user.stayWin);
            user.totalWin = detail.Int("total_win", user.totalWin);
            user.totalLose = detail.Int("total_lose", user.totalLose);
            user.maxStayWin = detail.Int("max_stay_win", user.maxStayWin);
            start = detail.Long("start_dt", start);
            end = detail.Long("end_dt", end);
            last_rank = detail.Int("last_rank", last_rank);
            winAddition = detail.Int("stay_win_add_score", winAddition);
            seasonID = detail.Int("season_id", seasonID);
        }
    }

    /// <summary>Where the user stands on the ladder now: a season may have ended since he last looked at it.</summary>
    internal static void FollowStage(JToken detail)
    {
        int now = 0;
        Follow(detail, "rank_stage", ref now, ref stage, ref laststage);
    }

    /// <summary>The player has seen where he stands now, so the ladder neither tells him nor shows where he stood.</summary>
    internal static void HasSeen(GameRankUser standing)
    {
        laststage = stage = standing.stage;
        lastStageStar = stageStar = standing.star;
        lastUpgradeStatus = upgradeStatus = standing.upgrade_status;
        if (rankUser is { } known)
        {
            (known.stage, known.star) = (standing.stage, standing.star);
            (known.upgrade_status, known.upgrade_list) = (standing.upgrade_status, standing.upgrade_list);
        }
    }

    public static void OnSuccessChangeUserName(string reply)
    {
        using JsonTextReader reader = JsonUtil.Open(reply);
        while (reader.Read() && !JsonUtil.IsArrayEndToken(reader))
        {
            switch (JsonUtil.IsPropertyToken(reader) ? reader.Value : null)
            {
                case "name":
                    instance.playUserData.userName = JsonUtil.GetValue(reader);
                    break;
                case "card":
                    instance.playUserData.nameCard = JsonUtil.GetValueInt(reader);
                    break;
            }
        }
    }

    /// <summary>
    /// Makes the friends those of a reply. Who was known keeps his place and what the client noted of him.
    /// </summary>
    public void ParseFriendList(string reply)
    {
        HashSet<int> named = [];
        FriendData friend = new();
        using JsonTextReader reader = JsonUtil.Open(reply);
        while (reader.Read() && !JsonUtil.IsArrayEndToken(reader))
        {
            if (JsonUtil.IsObjectStartToken(reader))
            {
                friend = new();
            }
            else if (JsonUtil.IsObjectEndToken(reader))
            {
                named.Add(friend.uid);
                UpdateFriendState(friend);

                // Only this list says how he has framed his head.
                friendList.Find(each => each.uid == friend.uid)?.frame = friend.frame;
            }
            else if (JsonUtil.IsPropertyToken(reader))
            {
                ReadField(reader, friend);
            }
        }

        friendList.RemoveAll(each => !named.Contains(each.uid));
    }

    /// <summary>Brings a friend up to date, or adds him.</summary>
    public void UpdateFriendState(FriendData friend)
    {
        if (friendList.Find(each => each.uid == friend.uid) is { } known)
        {
            known.UpdateServerData(friend);
        }
        else
        {
            friendList.Add(friend);
        }
    }

    public bool IsFriend(int uid) => friendList.Exists(friend => friend.uid == uid);

    /// <summary>Takes the marks of recent messages off all friends.</summary>
    public void ClearFriendRecentlyMsg()
    {
        PublicGameData.isGetOffLineNum = false;
        friendList.ForEach(friend => friend.isGetNearly = false);
    }

    /// <summary>Has the scripts hand out the reward of a step of the tutorial, and notes that it was taken.</summary>
    public void OnSuccessFinishGuide(string reply)
    {
        Util.CallMethod("ZanraLuaFuncUtil", "GetRewards", reply);
        try
        {
            GuideRewardDic.GetValueOrDefault(Reply.Detail(reply).StrictInt("step"))?.status = 1;
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            Log.Info("guide reward error : " + error.Message);
        }
    }

    public int GetHeadIconID(int head) => head;

    /// <summary>Reads a value whose last change the ladder's screen plays back.</summary>
    private static void Follow(JToken detail, string key, ref int record, ref int now, ref int before)
    {
        if (!detail.Has(key))
        {
            return;
        }

        record = detail.Int(key);
        if (now != record)
        {
            (before, now) = (now, record);
        }
    }

    private static void ReadField(JsonReader reader, FriendData friend)
    {
        switch (reader.Value)
        {
            case "uid":
                friend.uid = JsonUtil.GetValueInt(reader);
                break;
            case "name":
                friend.name = JsonUtil.GetValue(reader);
                break;
            case "level":
                friend.level = JsonUtil.GetValueInt(reader);
                break;
            case "iconid":
                friend.iconid = JsonUtil.GetValueInt(reader);
                break;
            case "frame":
                friend.frame = JsonUtil.GetValueInt(reader);
                break;
            case "rank_stage":
                friend.rank_stage = JsonUtil.GetValueInt(reader);
                break;
            case "pre_online_seconds":
                friend.pre_online_seconds = JsonUtil.GetValueLong(reader);
                break;
            case "status":
                friend.status = JsonUtil.GetValueInt(reader);
                break;
            case "region":
                friend.region = JsonUtil.GetValueInt(reader);
                break;
            case "vipLevel":
                friend.vipLevel = JsonUtil.GetValueInt(reader);
                break;
        }
    }
}
