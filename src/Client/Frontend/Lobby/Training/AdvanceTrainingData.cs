/// <summary>A section of the advanced training.</summary>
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

    public bool IsGetReward => isGetReward;

    /// <summary>Which stages are passed.</summary>
    public List<bool> ToAdvanceTrain() => curNum.ConvertAll(stage => stage != 0);
}
