/// <summary>One of an account's first days, and what it gives.</summary>
public sealed class ProfigLoginDto
{
    public int Id;
    public int Day;
    public string Name = "";

    /// <summary>1 when its reward was taken.</summary>
    public int Status;
    public List<RewardData> Rewards = [];

    /// <summary>What the reward costs once the day has passed.</summary>
    public List<RewardData> Costs = [];

    /// <summary>The account's present day.</summary>
    public int CurDay;
    public long Date;

    public bool IfSigned => Status == 1;

    /// <summary>It has passed, and its reward can still be had.</summary>
    public bool IfRetroactive => Day < CurDay && Status == 0;

    /// <summary>It has yet to come.</summary>
    public bool IfPreTime => CurDay < Day;
}
