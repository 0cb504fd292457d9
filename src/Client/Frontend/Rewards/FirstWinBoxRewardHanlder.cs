using Newtonsoft.Json.Linq;

/// <summary>
/// The chain of boxes for wins, as the back end keeps it. A lookup that finds none gives an empty box.
/// </summary>
public sealed class FirstWinBoxRewardHanlder : SingletonNoMono<FirstWinBoxRewardHanlder>
{
    public int WinNum;
    public int NextFinishId;
    public List<FirstWinBoxRewardDto> firstWinRewardList = [];

    private static string Session => UsersDataManager.instance.playUserData.sid;

    private IEnumerable<FirstWinBoxRewardDto> Boxes
        => firstWinRewardList.Where(box => box.Id > 0).OrderBy(box => box.Id);

    public HqSocket.HqSocketMsg? GetWinRewardInfo(Action? after)
        => HttpModule.instance.WinReward(Session, null, Read, () => after?.Invoke());

    /// <summary>Takes a box, and shows and credits what it held.</summary>
    public HqSocket.HqSocketMsg? CompleteFirstWinReward(int id, Action? after)
        => HttpModule.instance.GetWinReward(Session, id, null, ReadTaken, () => after?.Invoke());

    public FirstWinBoxRewardDto? FirstWinRewardDataById(int id) => firstWinRewardList.Count > 0
        ? firstWinRewardList.Find(box => box.Id == id)
        : throw new InvalidOperationException("FirstWinRewardDataList is null,please check!");

    /// <summary>The first box that is not taken.</summary>
    public FirstWinBoxRewardDto NearestTowardsCanReceive() => Boxes.FirstOrDefault(box => box.Status == 0) ?? new();

    /// <summary>The first box that can be taken now.</summary>
    public FirstWinBoxRewardDto NearestCanReceive() => Boxes.FirstOrDefault(box => box.IsCanReceive) ?? new();

    /// <summary>The last box that is taken.</summary>
    public FirstWinBoxRewardDto NearestReceived() => Boxes.LastOrDefault(box => box.IsReceived) ?? new();

    public bool IfReceiveAll() => firstWinRewardList.TrueForAll(box => box.IsReceived);

    /// <summary>Takes over how far the boxes are, and has the main screen show it.</summary>
    internal void Read(string reply)
    {
        JToken detail = Reply.Detail(reply);
        WinNum = detail.Int("winNum");
        firstWinRewardList =
        [
            .. detail.Items("rewardList").Select(box => new FirstWinBoxRewardDto
            {
                Id = box.Int("id"),
                Cur = box.Int("winTime"),
                Win = box.Int("battle"),
                Status = box.Int("status"),
                Rewards = [.. box.Items("rewards").Select(
                    each => new RewardData(each.Int("type"), each.Int("key"), each.Int("param"), each.Int("value")))],
            }),
        ];
        ZanraGame_Main.instance?.UpdateFirstWinRewardsInfo();
    }

    private void ReadTaken(string reply)
    {
        JToken detail = Reply.Detail(reply);
        FirstWinBoxRewardDto? box = firstWinRewardList.Find(each => each.Id == detail.Int("id"));
        box?.Status = detail.Int("status");
        if (box is { Rewards.Count: > 0 })
        {
            Utile.ShowReward(box.Rewards, "", null, GetRewardType.Activity, StoryPartState.None);
            RewardData.GetRewardDataList(box.Rewards);
        }
    }
}
