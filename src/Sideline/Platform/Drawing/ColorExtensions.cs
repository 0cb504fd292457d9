namespace Sideline.Platform;

internal static class ColorExtensions
{
    public static Raylib_cs.Color ToRaylib(this Color color) => new(
        Rgba.ToByte(color.Red), Rgba.ToByte(color.Green), Rgba.ToByte(color.Blue), Rgba.ToByte(color.Alpha));

    /// <summary>
    /// Packed for a vertex buffer, already multiplied by its alpha. With <paramref name="light"/> the colour adds to
    /// what is below instead of covering it.
    /// </summary>
    public static uint Pack(this Color color, bool light = false)
    {
        return Part(color.Red * color.Alpha)
            | (Part(color.Green * color.Alpha) << 8)
            | (Part(color.Blue * color.Alpha) << 16)
            | (light ? 0 : Part(color.Alpha) << 24);

        static uint Part(float value) => (uint)((Math.Clamp(value, 0, 1) * 255) + 0.5f);
    }
}
