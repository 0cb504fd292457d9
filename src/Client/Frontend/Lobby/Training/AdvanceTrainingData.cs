/// <summary>A section of the course.</summary>
public sealed class AdvanceTrainingData
{
    /// <summary>Its number, from 1.</summary>
    public int ID;

    /// <summary>How many stages it has.</summary>
    public int toralNum;

    /// <summary>For each stage: 0 while it is not passed.</summary>
    public List<int> curNum = [];
    public bool isGetReward;
    public List<RewardData> rewardList = [];

    public bool IsFinished => !curNum.Contains(0);

    /// <summary>Whether it is the first, or the one before it is finished.</summary>
    public bool IsOpen
        => ID == 1 || UsersDataManager.advancelist.Find(section => section.ID == ID - 1)?.IsFinished == true;

    public string Name => NameOf(ID);

    /// <summary>What opens it.</summary>
    public string Reason => string.Format(Localization.Localize("COURSE_LOCKED"), NameOf(ID - 1));

    public bool IsGetReward => isGetReward;

    /// <summary>Which stages are passed.</summary>
    public List<bool> ToAdvanceTrain() => curNum.ConvertAll(stage => stage != 0);

    private static string NameOf(int section) => Localization.Localize($"TrainningInfoLable{section}");
}
