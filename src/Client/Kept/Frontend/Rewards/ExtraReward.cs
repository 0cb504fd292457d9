/// <summary>A further reward for doing something so many times.</summary>
public sealed class ExtraReward
{
    public bool isFinished;
    public int extraTimes;
    public RewardData reward = new();
}
