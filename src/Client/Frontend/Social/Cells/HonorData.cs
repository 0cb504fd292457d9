/// <summary>An honour, with the levels that somebody has of it.</summary>
public sealed class HonorData
{
    public int id;
    public List<HonorLevelData> levelList = [];
}
