/// <summary>The ratings of a position, level by level.</summary>
public sealed class HeroDataLevelTable
{
    /// <summary>The highest that each rating can become.</summary>
    public HeroData fullLevelData = new();
    public HeroData[] heroLevelData = [];
}
