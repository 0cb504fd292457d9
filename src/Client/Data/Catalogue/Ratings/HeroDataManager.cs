/// <summary>The ratings of each position by level, and what a player takes into a match.</summary>
public sealed partial class HeroDataManager
{
    public readonly Dictionary<HeroType, HeroDataLevelTable> heroDatas = [];

    /// <summary>The levels from the second on, with their increases.</summary>
    public readonly Dictionary<HeroType, List<HeroData>> dic = [];

    /// <summary>What <see cref="GetLevelHeroAttributeDictionary"/> gave last.</summary>
    public Dictionary<int, HeroData> heroLevelAttributeDictionary = [];

    public enum HeroType
    {
        C = 0,
        PF = 1,
        SF = 2,
        PG = 3,
        SG = 4,
    }

    public static HeroDataManager instance { get; } = new();

    /// <summary>Nothing: <see cref="Load"/> reads the tables.</summary>
    public void Init()
    {
    }

    public void Load()
    {
        ClearAll();
        foreach (HeroType position in Enum.GetValues<HeroType>())
        {
            LobbyTable.Load($"herodata_{position.ToString().ToLowerInvariant()}.csv", text => Read(position, text));
        }
    }

    public void ClearAll()
    {
        heroDatas.Clear();
        dic.Clear();
    }

    public HeroDataLevelTable? getHeroDataLevelTable(HeroType position) => heroDatas.GetValueOrDefault(position);

    /// <summary>A position's levels from the second on, in a new map.</summary>
    public Dictionary<int, HeroData> GetLevelHeroAttributeDictionary(HeroType position) => heroLevelAttributeDictionary
        = (dic.GetValueOrDefault(position) ?? []).DistinctBy(row => row.level).ToDictionary(row => row.level);

    /// <summary>
    /// The second row has the highest ratings, the fourth the first level, and the rest the other levels.
    /// </summary>
    internal void Read(HeroType position, string text)
    {
        if (LobbyTable.Rows($"herodata {position}", text, 1).ToArray() is [{ } highest, _, { } first, .. { } rest])
        {
            HeroData caps = HeroData.FirstRowLoad(highest);
            caps.level = 0;
            heroDatas[position] = new()
            {
                fullLevelData = caps,
                heroLevelData = [HeroData.FirstRowLoad(first), .. rest.Select(HeroData.Load)],
            };
            dic.TryAdd(position, [.. rest.Select(HeroData.SetAttribute)]);
        }
    }
}
