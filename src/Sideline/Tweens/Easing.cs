namespace Sideline;

/// <summary>The curves behind <see cref="EaseType"/>.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>
    /// How far the value is at a part of the time; both run from 0 to 1, some values overshoot on the way.
    /// </summary>
    public static float At(EaseType ease, float part)
    {
        if (part <= 0 || part >= 1 || ease is EaseType.Linear or EaseType.AnimationCurve)
        {
            return Math.Clamp(part, 0, 1);
        }

        // Three variants of each family stand together: in, out, in and out.
        int index = (int)(ease > EaseType.AnimationCurve ? ease - 2 : ease - 1);
        EaseType family = (EaseType)((index / 3 * 3) + 1);
        return (index % 3) switch
        {
            0 => In(family, part),
            1 => 1 - In(family, 1 - part),
            _ => part < 0.5f ? In(family, part * 2) / 2 : 1 - (In(family, 2 - (part * 2)) / 2),
        };
    }

    private static float In(EaseType family, float part) => family switch
    {
        EaseType.EaseInSine => 1 - MathF.Cos(part * MathF.PI / 2),
        EaseType.EaseInQuad => part * part,
        EaseType.EaseInCubic => part * part * part,
        EaseType.EaseInQuart => part * part * part * part,
        EaseType.EaseInExpo => MathF.Pow(2, 10 * (part - 1)),
        EaseType.EaseInCirc => 1 - MathF.Sqrt(1 - (part * part)),
        EaseType.EaseInElastic => -MathF.Pow(2, 10 * (part - 1)) * MathF.Sin((part - 1.075f) * 2 * MathF.PI / 0.3f),
        EaseType.EaseInBack => part * part * (((Overshoot + 1) * part) - Overshoot),
        EaseType.EaseInBounce => 1 - Bounce(1 - part),
        _ => part * part * part * part * part,
    };

    private static float Bounce(float part)
    {
        const float Height = 7.5625f;
        const float Length = 2.75f;
        (float middle, float floor) = part switch
        {
            < 1 / Length => (0, 0),
            < 2 / Length => (1.5f, 0.75f),
            < 2.5f / Length => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        float away = part - (middle / Length);
        return (Height * away * away) + floor;
    }
}
