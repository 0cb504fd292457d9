using Newtonsoft.Json.Linq;

/// <content>What the account asks of the back end, and the pushes about friends.</content>
public sealed partial class UsersDataManager
{
    private const int LargestStack = 999;

    private static string Session => instance.playUserData.sid;

    public static void GetFriendList(HqSocket.CallAfterFun? after = null)
        => HttpModule.instance.GetFriendList(Session, null, instance.ParseFriendList, after);

    /// <summary>Takes over what the back end says the account has.</summary>
    public void ReadPurses(JToken detail)
    {
        // The clock here stands while the machine sleeps.
        now_dt = detail.Long("nowdt", now_dt);
        UserData user = playUserData;
        (user.coin, user.cash) = (detail.Int("coin", user.coin), detail.Int("cash", user.cash));
        user.exp = detail.Int("exp", user.exp);

        // Setting it is news to many, also when it is the same.
        if (detail.Int("level", user.level) is var level && level != user.level)
        {
            user.level = level;
        }

        if (detail.Has("player_frag"))
        {
            (user.playerFrag, user.skinFrag) = (detail.Int("player_frag"), detail.Int("skin_frag"));
            SetInBag(Reward.CharacterFragment, user.playerFrag);
            SetInBag(Reward.SkinFragment, user.skinFrag);
        }

        TopMain.NotifyTopMainUpdate();
    }

    /// <summary>How many of an item the account has, in all its stacks.</summary>
    public int CountInBag(int id) => backpackList.Where(item => item.id == id).Sum(item => item.RewardValue);

    /// <summary>
    /// Takes over how many of an item the account has. Many of one lie in stacks; one that the client doesn't know is left
    /// out.
    /// </summary>
    public void SetInBag(int id, int count)
    {
        int place = backpackList.FindIndex(item => item.id == id);
        backpackList.RemoveAll(item => item.id == id);
        List<BackPackData> stacks = [];
        for (int left = count; left > 0 && PublicGameData.GetBackpackDataByID(id) is { } kind; left -= LargestStack)
        {
            BackPackData stack = kind.Clone();
            stack.RewardValue = Math.Min(left, LargestStack);
            stacks.Add(stack);
        }

        backpackList.InsertRange(place < 0 ? backpackList.Count : place, stacks);
    }

    /// <summary>Asks where the account stands on the ladder.</summary>
    public static void OnEnterGameLadderTournament()
        => HttpModule.instance.GetRankGameUserInfo(Session, null, OnSuccessGetRankUser);

    /// <summary>Takes the reward of a step of the tutorial.</summary>
    public void FinishGuideInGame(int step)
        => HttpModule.instance.ReceiveInGameGuideReward(Session, step, null, OnSuccessFinishGuide);

    /// <summary>Asks how often each character has played and won.</summary>
    public void GetAllPlayersBattleInfo(Action? done = null) => HttpModule.instance.CommonAccess(
        "GetAllPlayerGameInfo", "{}", null, reply =>
    {
        ParsePlayerBattleInfo(reply);
        done?.Invoke();
    });

    /// <summary>
    /// Listens for the status of all friends. The listener gets the same map each time, by their accounts.
    /// </summary>
    public void FriendOnlineStatusChange(Action<Dictionary<int, int>>? listener, HqSocket.CallAfterFun? after = null)
    {
        Dictionary<int, int> statuses = [];
        HqFuncSocket.instance.AddMatchSocketMsg(
            MatchStatusKey.GetFriendOnlineStatus, null, Read, after, null, true);

        void Read(string push)
        {
            statuses.Clear();
            foreach (JToken friend in Reply.Details(push).SelectMany(detail => detail.Items("friend_status")))
            {
                statuses.TryAdd(friend.Int("uid", 0), friend.Int("status", 0));
            }

            listener?.Invoke(statuses);
        }
    }

    /// <summary>Listens for a friend whose status changes. The listener gets his account and the status.</summary>
    public void FriendStatusChange(Action<int, int>? listener)
    {
        HqFuncSocket.instance.AddMatchSocketMsg(
            MatchStatusKey.FriendStatusChange, null, Read, null, null, true);

        void Read(string push)
        {
            (int uid, int status) = (0, 0);
            foreach (JToken detail in Reply.Details(push))
            {
                (uid, status) = (detail.Int("uid", uid), detail.Int("status", status));
                listener?.Invoke(uid, status);
            }
        }
    }
}
