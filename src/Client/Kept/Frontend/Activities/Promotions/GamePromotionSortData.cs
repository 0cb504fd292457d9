using Sideline;

/// <summary>The template in which an offer is shown, for scripts.</summary>
public sealed class GamePromotionSortData
{
    public int Id;
    public Template? Prefab;
}
