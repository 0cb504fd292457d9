namespace Sideline.ContentBuilder;

/// <summary>Diagonal wires that repeat in both directions; only the opacity matters.</summary>
internal static class WireMeshPaint
{
    public static Picture Paint(int size) => Picture.Paint(size, size, (column, row) =>
    {
        float u = (column + 0.5f) / size;
        float v = (row + 0.5f) / size;
        float rising = 0.5f - MathF.Abs((u + v) % 1 - 0.5f);
        float falling = 0.5f - MathF.Abs((u - v + 1) % 1 - 0.5f);
        return new Rgba(255, 255, 255, MathF.Min(rising, falling) < 0.045f ? (byte)255 : (byte)0);
    });
}
