using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>The screen of the advanced training, and what it asks the back end.</summary>
public sealed class GameAdvancedTrainingContext() : UIContext(
    63, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/GameAdvancedTraining.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>The sections that have a slot and a reward; the back end may send more.</summary>
    private const int Shown = 3;

    private static List<AdvanceTrainingData> Sections => UsersDataManager.advancelist;

    /// <summary>Fetches how far the account has come.</summary>
    public HqSocket.HqSocketMsg? GetAdvancedTrainingInfo(HqSocket.CallAfterFun? after = null)
        => HttpModule.instance.GetAdvanceTrainningInfo(null, ParseAdvancedTrainningInfo, after);

    /// <summary>Reports which stages of a section are passed: 0 for one that is not.</summary>
    public void SetAdvanceTrainingInfo(int section, int stage1, int stage2, int stage3)
        => HttpModule.instance.SetAdvanceTrainningInfo(
            section, stage1, stage2, stage3, null, ParseSetAdvanceTrainingInfo);

    /// <summary>Claims the reward of a section.</summary>
    public HqSocket.HqSocketMsg? GetAdvanceTrainingInfo(int section)
        => HttpModule.instance.GetAdvanceTrainningRewardInfo(section, null, ParseAdvanceReward);

    public void ParseAdvancedTrainningInfo(string reply)
    {
        List<AdvanceTrainingData> read = [.. (Reply.Detail(reply).Field("list") as JArray ?? []).Select(ReadSection)];
        Sections.Clear();
        Sections.AddRange(read);
        if (read.Take(Shown).ToList().FindLastIndex(section => section.IsFinished) is >= 0 and int last)
        {
            GlobalConfigureManager.MAX_VALUE_GAMETRAIN = last + 1;
        }
    }

    public void ParseSetAdvanceTrainingInfo(string reply)
    {
        JToken detail = Reply.Detail(reply);
        SectionOf(detail)?.curNum = Stages(detail.Text("stage"));
        if (Sections.FindIndex(section => section is { IsFinished: true, isGetReward: false })
            is >= 0 and < Shown and int due)
        {
            GlobalConfigureManager.MAX_VALUE_GAMETRAIN = due + 1;
            AppFacade.Instance.SendMessageCommand(NotiConst.AdvanceTrain_GetReward, due + 1);
        }

        AppFacade.Instance.SendMessageCommand(NotiConst.AdvanceTrain_ReUpdateUI);
    }

    public void ParseAdvanceReward(string reply)
    {
        if (SectionOf(Reply.Detail(reply)) is { } section)
        {
            section.isGetReward = true;
            KoPOPWINMgr.ShowPOPWin(
                new PopRewardsWindowWContext("", section.rewardList, GetRewardType.TrainReward, StoryPartState.None));
            RewardData.GetRewardDataList(section.rewardList);

            // Else the slot would go on offering what has been handed out.
            AppFacade.Instance.SendMessageCommand(NotiConst.AdvanceTrain_ReUpdateUI);
        }
    }

    private static AdvanceTrainingData? SectionOf(JToken detail)
        => Sections.Find(section => section.ID == detail.Int("section", 0));

    /// <summary>A stage that is no number counts as not passed.</summary>
    private static List<int> Stages(string list)
        => [.. list.Split(';').Select(stage => int.TryParse(stage, out int number) ? number : 0)];

    private static AdvanceTrainingData ReadSection(JToken entry)
    {
        RewardData.ParseRewardJsonList(entry.Field("rewards"), out List<RewardData> rewards);
        return new AdvanceTrainingData
        {
            ID = entry.Int("id"),
            toralNum = entry.Int("totalNum"),
            isGetReward = entry.Int("tag") == 1,
            curNum = Stages(entry.Text("curNum")),
            rewardList = rewards,
        };
    }
}
