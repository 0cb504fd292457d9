/// <summary>A made-up player of the tutorial's match.</summary>
public sealed class Guide_Robot_character_data(int index, string name)
{
    /// <summary>His seat, from 1.</summary>
    public int index = index;
    public string name = name;
}
