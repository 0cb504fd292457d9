/// <summary>A level of an honour.</summary>
public sealed class HonorLevelData
{
    public int level;
    public int iconid;
}
