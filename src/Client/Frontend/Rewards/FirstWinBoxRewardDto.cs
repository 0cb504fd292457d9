/// <summary>A box that so many wins open.</summary>
public sealed class FirstWinBoxRewardDto
{
    /// <summary>Its number, from 1; 0 stands for no box.</summary>
    public int Id;

    /// <summary>The wins so far.</summary>
    public int Cur;

    /// <summary>The wins that it needs.</summary>
    public int Win;

    /// <summary>1 once it is taken.</summary>
    public int Status;
    public List<RewardData> Rewards = [];

    public bool IsCanReceive => Cur >= Win && Status == 0;

    public bool IsReceived => Status == 1;

    public bool IsFirstWin => Id == 1;
}
