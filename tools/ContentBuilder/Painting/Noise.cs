namespace Sideline.ContentBuilder;

/// <summary>Smooth random values between 0 and 1 that are the same on every run.</summary>
internal static class Noise
{
    public static float Hash(int x, int y)
    {
        uint h = (uint)x * 374761393u + (uint)y * 668265263u;
        h = (h ^ (h >> 13)) * 1274126177u;
        return ((h ^ (h >> 16)) & 0xffffff) / 16777215f;
    }

    public static float At(float x, float y)
    {
        int column = (int)MathF.Floor(x);
        int row = (int)MathF.Floor(y);
        float u = Ease(x - column);
        float v = Ease(y - row);
        float near = float.Lerp(Hash(column, row), Hash(column + 1, row), u);
        float far = float.Lerp(Hash(column, row + 1), Hash(column + 1, row + 1), u);
        return float.Lerp(near, far, v);
    }

    /// <summary>Several layers, each finer and weaker than the last: stains, clouds, wear.</summary>
    public static float Layered(float x, float y, int layers)
    {
        float sum = 0;
        float strength = 0.5f;
        for (int i = 0; i < layers; i++)
        {
            sum += strength * At(x, y);
            x = x * 2.03f + 17;
            y = y * 2.03f + 31;
            strength *= 0.5f;
        }

        return sum;
    }

    private static float Ease(float t) => t * t * (3 - 2 * t);
}
