using Sideline;

/// <summary>A head that accounts can show.</summary>
public sealed class HeadIconData
{
    public int icon;
    public Drawing? img;
}
