/*
 * Computes two pictures pixel by pixel: the mural and a tile of wire mesh. For the mural each
 * pixel becomes a point on the wall, measured in wall heights with x = 0 in the middle and y = 0
 * at the floor; Graphic gives its flat colour, Brick a brightness to multiply it by, and
 * PaintMural then adds haze and light. Shapes are signed distances, negative inside.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>The mural behind the stands (waves, a sun, two words on brick) and the wire mesh of the fence.</summary>
internal static class WallPaint
{
    private static readonly int[] s_waves = [0xff7a4d, 0xe0457b, 0x7a3fb0, 0x3a3c9e, 0x1f7f9a];
    private static readonly Vector3 s_eveningHaze = Ink.Hex(0x3a2a66);
    private static readonly Vector3 s_eveningLight = new(0.54f, 0.50f, 0.72f);

    public static Picture PaintMural(int width, int height)
    {
        float aspect = (float)width / height;
        // The width of 1.6 pixel rows in wall heights, so that edges blend over the same number of
        // pixels at any resolution.
        float pixelSize = 1.6f / height;
        return Picture.Paint(width, height, (column, row) =>
        {
            // The wall is seen from inside the court, where its columns run from right to left.
            float x = aspect / 2 - (column + 0.5f) / height;
            float y = 1 - (row + 0.5f) / height;
            var colour = Graphic(x, y, pixelSize) * Brick(x, y);

            // Hazy and dark, brightest in the middle: the wall must not compete with the players.
            float towardFloor = 0.55f + 0.45f * Sdf.SmoothStep(0, 0.5f, y);
            // The factor is 1.14 at x = 0, about 0.82 at x = 2, and nears 0.72 farther out.
            float towardEdges = 0.72f + 0.42f * MathF.Exp(-x * x * 0.35f);
            colour = Vector3.Lerp(colour, s_eveningHaze, 0.22f) * s_eveningLight * towardFloor * towardEdges;
            return Rgba.From(colour);
        });
    }

    /// <summary>Diagonal wires that repeat in both directions; only the opacity matters.</summary>
    public static Picture PaintWireMesh(int size) => Picture.Paint(size, size, (column, row) =>
    {
        float u = (column + 0.5f) / size;
        float v = (row + 0.5f) / size;
        // This is the distance from u + v to the nearest whole number: 0.98 gives 0.02, which is
        // within a wire. Whole numbers look alike, so the tile joins its neighbours without a
        // seam.
        float rising = 0.5f - MathF.Abs((u + v) % 1 - 0.5f);
        // The added 1 keeps the left side of % positive, as u - v can be negative and % keeps the
        // sign.
        float falling = 0.5f - MathF.Abs((u - v + 1) % 1 - 0.5f);
        return new Rgba(255, 255, 255, MathF.Min(rising, falling) < 0.045f ? (byte)255 : (byte)0);
    });

    private static Vector3 Graphic(float x, float y, float pixelSize)
    {
        Vector3 colour = Ink.Hex(0x4d3358);
        void Paint(float distance, int ink) =>
            colour = Vector3.Lerp(colour, Ink.Hex(ink), Ink.Cover(distance, pixelSize));

        // Each wave fills everything below its edge, so they must be painted from the top one
        // down, or a higher wave would cover the lower ones.
        for (int i = 0; i < s_waves.Length; i++)
        {
            float swell = 0.07f * MathF.Sin(x * 1.9f + i * 0.8f) + 0.03f * MathF.Sin(x * 4.3f + i * 2);
            Paint(y - (0.86f - i * 0.165f + swell), s_waves[i]);
        }

        float fromSun = new Vector2(x, y - 0.50f).Length();
        Paint(fromSun - 0.46f, 0xffc04d);
        Paint(MathF.Abs(fromSun - 0.40f) - 0.012f, 0xff7a4d);

        float slant = (y - 0.70f) * 0.15f;
        float left = BlockLetters.Word("NIGHT", new Vector2(x + 1.50f - slant, y - 0.70f), 0.30f);
        float right = BlockLetters.Word("COURT", new Vector2(x - 1.50f - slant, y - 0.70f), 0.30f);
        float letters = MathF.Min(left, right) - 0.046f;
        // The dark letters are 0.022 wider on every side and come first, so that a rim of them
        // stays visible around the light ones.
        Paint(letters - 0.022f, 0x1d1438);
        Paint(letters, 0xfff3d6);
        return colour;
    }

    private static float Brick(float x, float y)
    {
        float up = y * 22;
        int row = (int)up;
        // Odd rows shift by half a brick. The 9 added to x keeps the value positive for x above
        // -9, which the cast and % below rely on.
        float along = (x + 9) * 9 + (row & 1) * 0.5f;
        // A brick is 1/22 high and 1/9 wide; the factor 0.45 brings both distances to about one
        // scale, so that level and upright joints look equally thick.
        float toJoint = MathF.Min(MathF.Min(up % 1, 1 - up % 1) * 0.45f, MathF.Min(along % 1, 1 - along % 1));
        float tone = 0.90f + 0.16f * Noise.Hash((int)along, row);
        float stains = 0.86f + 0.22f * Noise.Layered(x * 5 + 40, y * 5, 3);
        return tone * (toJoint < 0.05f ? 0.80f : 1) * stains;
    }
}
