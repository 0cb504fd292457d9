namespace Sideline.Platform;

internal static class ColorExtensions
{
    public static Raylib_cs.Color ToRaylib(this Color color) => new(
        Rgba.ToByte(color.Red), Rgba.ToByte(color.Green), Rgba.ToByte(color.Blue), Rgba.ToByte(color.Alpha));
}
