/// <summary>Where a stick points, in degrees to the right of the player's way to the rim.</summary>
public static class Way
{
    /// <summary>A little off the exact line, which some buttons count to no sector.</summary>
    public const float ToRim = 1;
    public const float Right = 90;
    public const float Left = -90;
    public const float Back = 179;
}
