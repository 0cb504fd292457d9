using Newtonsoft.Json.Linq;

/// <summary>What activities give, and which rewards of the tutorial the account has had.</summary>
public sealed class GameActivityDataManager : SingletonNoMono<GameActivityDataManager>
{
    public readonly List<int> guideRewardReceiveIDList = [];

    /// <summary>The rewards of the tutorial's steps.</summary>
    public readonly Dictionary<int, List<RewardData>> guideRewardReceiveLocalData = [];
    public readonly List<RewardData> webViewRewardList = [];

    /// <summary>What the season's best by wins get, by their bands.</summary>
    public readonly Dictionary<int, RewardData> winRewardDic = [];

    public GameActivityDataManager() => LobbyTable.LoadText("ch_activity.txt", Read);

    /// <summary>Takes the reply that lists the tutorial's rewards which the account has had.</summary>
    public void GetGuideReward(string reply)
    {
        guideRewardReceiveIDList.Clear();
        guideRewardReceiveIDList.AddRange(
            Reply.Detail(reply).Items("guide_reward_list").Select(entry => entry.Int("id", 0)));
    }

    private static List<RewardData> RewardsOf(JToken entry)
    {
        RewardData.ParseRewardJsonList(entry.Field("rewards"), out List<RewardData> rewards);
        return rewards;
    }

    private void Read(string text)
    {
        JToken root = JsonUtil.Parse(text);
        foreach (JToken step in root.Items("guide_rewards"))
        {
            guideRewardReceiveLocalData[step.Int("id")] = RewardsOf(step);
        }

        foreach (JToken band in root.Items("3v3win_rewards"))
        {
            winRewardDic[band.Int("id")] = RewardsOf(band)[0];
        }

        RewardData.ParseRewardJsonList(root.Field("research_rewards"), out List<RewardData> research);
        webViewRewardList.AddRange(research);
    }
}
