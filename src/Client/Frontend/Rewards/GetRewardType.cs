/// <summary>Why rewards are shown.</summary>
public enum GetRewardType
{
    Buying = 1,
    Activity = 2,
    Duty = 3,
    LevelUp = 4,
    TrainReward = 5,
}
