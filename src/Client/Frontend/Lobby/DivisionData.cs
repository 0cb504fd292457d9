/// <summary>A rank of the ladder.</summary>
public sealed partial class DivisionData
{
    /// <summary>The number of its icon, from 0.</summary>
    public int icon;

    /// <summary>The number beside the icon; 0 for none.</summary>
    public int rank_list;
}
