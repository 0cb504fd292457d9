/// <summary>The levels of a character before and after a match in which he rose.</summary>
public sealed class ResultLevelUpData
{
    public int model;
    public int preLevel;
    public int currentLevel;
}
