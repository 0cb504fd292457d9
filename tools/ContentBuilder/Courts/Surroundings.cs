/*
 * Builds the geometry around a court: cables, fence mesh and posts, lamps and benches. Each public
 * method only captures its arguments and returns an action; the shapes arise when that action is
 * run with a ShapeBuilder. Colour and Unlit are state of that builder, so an action sets them
 * before the shapes they are meant for. The fence constants are shared by mesh and posts, which
 * keeps the two in one plane, while the bench rows take their places from CourtPlan.
 */
using System.Numerics;
using static Sideline.ContentBuilder.CourtPlan;

namespace Sideline.ContentBuilder;

/// <summary>Fence, lamps and benches around a court.</summary>
internal static class Surroundings
{
    private const float FenceX = 10.4f;
    private const float FenceFront = -4.4f;
    private const float FenceBack = 18.0f;
    private const float FenceHeight = 4;
    private const float PostSpacing = 2.5f;

    private static readonly int[] s_sides = [-1, 1];

    /// <summary>
    /// A cable between two posts, one at the given end and one across the court; it sags in the middle.
    /// </summary>
    public static Action<ShapeBuilder> Cable(Vector3 end) => shapes =>
    {
        const int Pieces = 22;
        const float Sag = 1.1f;
        shapes.Colour = Ink.Hex(0x15172c);
        // Neighbouring pieces share a point, since piece i ends at the t where piece i + 1 begins,
        // so the cable has no gaps.
        for (int i = 0; i < Pieces; i++)
        {
            shapes.Tube(At((float)i / Pieces), At((i + 1f) / Pieces), 0.012f, 4);
        }

        // As t goes from 0 to 1, x goes from end.X to -end.X. The factor 4t(1 - t) is 0 at both
        // ends and 1 at t = 0.5, so the middle hangs exactly Sag below the ends.
        Vector3 At(float t) => new(end.X * (1 - (2 * t)), end.Y - (Sag * 4 * t * (1 - t)), end.Z);
    };

    public static Action<ShapeBuilder> WireMesh(Vector3 colour) => shapes =>
    {
        const float LinksPerMetre = 1 / 0.20f;
        shapes.Colour = colour;
        shapes.Quad(
            new(FenceX, 0, FenceBack),
            new(-FenceX, 0, FenceBack),
            new(-FenceX, FenceHeight, FenceBack),
            new(FenceX, FenceHeight, FenceBack),
            2 * FenceX * LinksPerMetre,
            FenceHeight * LinksPerMetre);
        foreach (int side in s_sides)
        {
            float x = side * FenceX;
            shapes.Quad(
                new(x, 0, FenceFront),
                new(x, 0, FenceBack),
                new(x, FenceHeight, FenceBack),
                new(x, FenceHeight, FenceFront),
                20 * LinksPerMetre,
                FenceHeight * LinksPerMetre);
        }
    };

    public static Action<ShapeBuilder> FencePosts(Vector3 colour) => shapes =>
    {
        const float Radius = 0.035f;
        shapes.Colour = colour;
        // Posts stand at -10, -7.5 and so on up to 10, nine in all; the corners at 10.4 are left
        // to the side rows.
        for (float x = -10; x <= 10.01f; x += PostSpacing)
        {
            shapes.Tube(new(x, 0, FenceBack), new(x, FenceHeight, FenceBack), Radius, 6);
        }

        // From -4.4 in steps of 2.5 the tenth post comes to 18.1, just past FenceBack. The margin
        // of 0.1 lets it in; without it the row would end at 15.6 and leave the corner bare.
        for (float z = FenceFront; z <= FenceBack + 0.1f; z += PostSpacing)
        {
            foreach (int side in s_sides)
            {
                shapes.Tube(new(side * FenceX, 0, z), new(side * FenceX, FenceHeight, z), Radius, 6);
            }
        }

        foreach (float y in (ReadOnlySpan<float>)[0.1f, 2, FenceHeight])
        {
            shapes.Tube(new(-FenceX, y, FenceBack), new(FenceX, y, FenceBack), 0.025f, 6);
            foreach (int side in s_sides)
            {
                shapes.Tube(new(side * FenceX, y, FenceFront), new(side * FenceX, y, FenceBack), 0.025f, 6);
            }
        }
    };

    /// <summary>A lamp on a post that stands a little farther out.</summary>
    public static Action<ShapeBuilder> Lamp(Vector3 lamp) => shapes =>
    {
        // The sign points away from the middle of the court: a lamp at x = -9 has its post at
        // -9.9, and the arm reaches back to -8.8. At x = 0 the sign is 0 and the post stands
        // straight under the lamp.
        float outward = MathF.Sign(lamp.X);
        float postX = lamp.X + outward * 0.9f;
        shapes.Colour = Ink.Hex(0x2b3050);
        shapes.Tube(new(postX, 0, lamp.Z), new(postX, lamp.Y + 0.25f, lamp.Z), 0.09f, 8, 0.06f);
        shapes.Tube(new(postX, lamp.Y + 0.2f, lamp.Z), lamp + new Vector3(-outward * 0.2f, 0.12f, 0), 0.05f, 6);
        shapes.Box(lamp - new Vector3(0.42f, 0.02f, 0.2f), lamp + new Vector3(0.42f, 0.12f, 0.2f));

        // Only the glowing box is unlit. The flag must go back to false, or shapes added later to
        // the same builder would be unlit too.
        shapes.Unlit = true;
        shapes.Colour = Ink.Hex(0xfff0c0);
        shapes.Box(lamp - new Vector3(0.36f, 0.05f, 0.16f), lamp + new Vector3(0.36f, -0.02f, 0.16f));
        shapes.Unlit = false;
    };

    public static Action<ShapeBuilder> Benches(Vector3 seat, Vector3 riser) => shapes =>
    {
        for (int row = 0; row < BenchRows; row++)
        {
            BuildBench(shapes, -1, row, seat, riser);
            BuildBench(shapes, 1, row, seat, riser);
        }
    };

    private static void BuildBench(ShapeBuilder shapes, int side, int row, Vector3 seat, Vector3 riser)
    {
        // The two blocks mirror each other and leave an aisle of 4 between x = -2 and x = 2.
        float left = side < 0 ? -9.6f : 2.0f;
        float right = side < 0 ? -2.0f : 9.6f;
        float z = BenchZ(row);
        float y = BenchHeight(row);
        shapes.Colour = seat;
        shapes.Box(new(left, y - 0.06f, z - 0.2f), new(right, y, z + 0.2f));
        shapes.Colour = riser;
        shapes.Box(new(left, 0, z + 0.2f), new(right, y - 0.02f, z + 0.26f));
        // Legs start 0.2 from the left end and end at the underside of the seat, which is 0.06
        // thick.
        for (float x = left + 0.2f; x < right; x += 1.85f)
        {
            shapes.Box(new(x, 0, z - 0.12f), new(x + 0.07f, y - 0.06f, z + 0.1f));
        }
    }
}
