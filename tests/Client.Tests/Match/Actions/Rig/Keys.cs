using Sideline;

/// <summary>The five buttons, as the rows name them.</summary>
public static class Keys
{
    public const Key Shoot = HeadlessMatch.Shoot;
    public const Key Pass = HeadlessMatch.Pass;
    public const Key Drive = HeadlessMatch.Drive;
    public const Key Guard = HeadlessMatch.Defend;
    public const Key Special = HeadlessMatch.Special;
}
