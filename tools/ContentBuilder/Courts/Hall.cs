using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>The room around an indoor court, with its light painted on.</summary>
internal static class Hall
{
    private const float HalfWidth = 13;
    private const float Front = -18.7f;
    private const float Back = 18.7f;
    private const float Eaves = 5.6f;
    private const float Ridge = 11.6f;
    private const int RoofSteps = 8;

    /// <summary>Walls with windows under a round roof on ribs.</summary>
    public static Action<ShapeBuilder> Room(Vector3 wall, Vector3 roof, Vector3 window, Vector3 floor) => shapes =>
    {
        BuildSides(shapes, wall, window);
        BuildRoof(shapes, roof);
        shapes.Colour = floor;
        shapes.Quad(new(-HalfWidth, -0.02f, Back), new(HalfWidth, -0.02f, Back), new(HalfWidth, -0.02f, Front),
            new(-HalfWidth, -0.02f, Front));
    };

    /// <summary>
    /// A row of long lamps across the hall, close below the roof: the cameras of play pass under them.
    /// </summary>
    public static Action<ShapeBuilder> Tubes(float z, float drop, float spacing, Vector3 shine) => shapes =>
    {
        const float HalfLength = 0.95f;
        for (float x = -HalfWidth + 2; x <= HalfWidth - 1.9f; x += spacing)
        {
            float height = RoofHeight(x) - drop;
            shapes.Colour = shine;
            shapes.Box(new(x - HalfLength, height, z - 0.14f), new(x + HalfLength, height + 0.10f, z + 0.14f));
            shapes.Quad(
                new(x - HalfLength, height, z - 0.14f),
                new(x + HalfLength, height, z - 0.14f),
                new(x + HalfLength, height, z + 0.14f),
                new(x - HalfLength, height, z + 0.14f));
            shapes.Colour = shine * 0.22f;
            shapes.Box(new(x - HalfLength - 0.05f, height + 0.10f, z - 0.2f),
                new(x + HalfLength + 0.05f, height + 0.20f, z + 0.2f));
            foreach (float end in (ReadOnlySpan<float>)[-0.7f, 0.7f])
            {
                shapes.Tube(new(x + end, height + 0.2f, z), new(x + end, RoofHeight(x + end), z), 0.015f, 3);
            }
        }
    };

    /// <summary>A cloth on both side walls.</summary>
    public static Action<ShapeBuilder> Pennant(float z, float length, Vector3 cloth, Vector3 stripe) => shapes =>
    {
        const float Top = 4.1f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Hang(0.70f, 0.03f, cloth, Top, Top - length);
            Hang(0.70f, 0.04f, stripe, Top - 0.25f, Top - 0.40f);
            Hang(0.70f, 0.04f, stripe, Top - length + 0.40f, Top - length + 0.25f);
            Hang(0.16f, 0.04f, stripe, Top - 0.65f, Top - length + 0.65f);

            void Hang(float half, float before, Vector3 colour, float top, float bottom)
            {
                float x = side * (HalfWidth - before);
                shapes.Colour = colour;
                shapes.Quad(
                    new(x, bottom, z - (side * half)),
                    new(x, bottom, z + (side * half)),
                    new(x, top, z + (side * half)),
                    new(x, top, z - (side * half)));
            }
        }
    };

    private static void BuildSides(ShapeBuilder shapes, Vector3 wall, Vector3 window)
    {
        const float Wainscot = 1.5f;
        const float Sill = 4.4f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Strip(wall * 0.55f, 0, 0, Wainscot, Front, Back);
            Strip(wall, 0, Wainscot, Eaves, Front, Back);
            Strip(wall * 1.2f, 0.02f, Wainscot, Wainscot + 0.08f, Front, Back);
            for (float z = Front + 0.7f; z < Back - 2; z += 3.1f)
            {
                Strip(window, 0.02f, Sill, Eaves - 0.25f, z, z + 2.5f);
                Strip(wall * 0.7f, 0.03f, Sill, Eaves - 0.25f, z + 1.21f, z + 1.29f);
            }

            void Strip(Vector3 colour, float before, float bottom, float top, float from, float to)
            {
                float x = side * (HalfWidth - before);
                (float left, float right) = side > 0 ? (from, to) : (to, from);
                shapes.Colour = colour;
                shapes.Quad(new(x, bottom, left), new(x, bottom, right), new(x, top, right), new(x, top, left));
            }
        }
    }

    private static void BuildRoof(ShapeBuilder shapes, Vector3 roof)
    {
        for (int step = 0; step < RoofSteps; step++)
        {
            float left = HalfWidth * ((2f * step / RoofSteps) - 1);
            float right = HalfWidth * ((2f * (step + 1) / RoofSteps) - 1);
            float leftHeight = RoofHeight(left);
            float rightHeight = RoofHeight(right);
            shapes.Colour = roof * (0.8f + (0.35f * (leftHeight + rightHeight - (2 * Eaves)) / (2 * (Ridge - Eaves))));
            shapes.Quad(new(left, leftHeight, Front), new(right, rightHeight, Front), new(right, rightHeight, Back),
                new(left, leftHeight, Back));
            shapes.Colour = roof * 0.5f;
            for (float z = Front + 3; z < Back; z += 4.2f)
            {
                shapes.Tube(new(left, leftHeight - 0.15f, z), new(right, rightHeight - 0.15f, z), 0.11f, 4);
            }
        }
    }

    private static float RoofHeight(float x) => Ridge - ((Ridge - Eaves) * x * x / (HalfWidth * HalfWidth));
}
