/// <summary>A day of the week's sign-in.</summary>
public sealed class SignUpData
{
    public int day;
    public int status;
    public int last;
    public bool extraToke;
    public List<RewardData> rewards = [];

    /// <summary>Those that were not signed come first.</summary>
    public int sortIndex => status switch
    {
        0 => 1,
        1 => 2,
        _ => 0,
    };
}
