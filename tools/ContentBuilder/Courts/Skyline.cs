using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>s_dusk sky, three rows of houses with lit windows, and the walls that close the view at the sides.</summary>
internal sealed class Skyline
{
    private const float SkyRadius = 95;
    private const int SkySegments = 12;

    private static readonly (float Height, int Colour)[] s_dusk = [
        (0, 0xffa06a), (9, 0xe8688a), (17, 0xa0489a), (27, 0x5a3492), (40, 0x2f2570), (58, 0x1a174e), (95, 0x110f38),
    ];

    /// <summary>Far rows are tall and pale, near rows low and dark: that is what makes the depth.</summary>
    private static readonly Row[] s_rows = [
        new(62, 22, 15, 0x6a4294, 0.55f, 2.5f),
        new(49, 13, 9, 0x40306f, 0.75f, 1.8f),
        new(36, 7, 5, 0x272052, 0.90f, 2.5f),
    ];

    private readonly record struct Row(
        float Z, float MinHeight, float ExtraHeight, int Colour, float WindowLight, float MaxGap);

    private readonly ShapeBuilder _shapes;
    private readonly Random _random = new(11);

    private Skyline(ShapeBuilder shapes) => _shapes = shapes;

    public static void Build(ShapeBuilder shapes)
    {
        shapes.Unlit = true;
        Skyline skyline = new(shapes);
        skyline.BuildWalls();
        skyline.BuildSky();
        foreach (var row in s_rows)
        {
            skyline.BuildRow(row);
        }
    }

    private float Chance() => (float)_random.NextDouble();

    private void BuildWalls()
    {
        const float Top = 4.4f;
        _shapes.Colour = Ink.Hex(0x15122e);
        _shapes.Quad(new(-60, -0.03f, 60), new(60, -0.03f, 60), new(60, -0.03f, -20), new(-60, -0.03f, -20));
        foreach (float x in (ReadOnlySpan<float>)[-15, 15])
        {
            _shapes.Colour = Ink.Hex(0x2c2150);
            _shapes.Quad(new(x, 0, -14), new(x, 0, 19), new(x, Top, 19), new(x, Top, -14));
            _shapes.Quad(new(x, 0, 19), new(x, 0, -14), new(x, Top, -14), new(x, Top, 19));
            _shapes.Colour = Ink.Hex(0x5a3f86);
            _shapes.Box(new(x - 0.15f, Top, -14), new(x + 0.15f, Top + 0.2f, 19));
        }

        _shapes.Colour = Ink.Hex(0x2c2150);
        _shapes.Quad(new(15, 0, 18.7f), new(-15, 0, 18.7f), new(-15, Top, 18.7f), new(15, Top, 18.7f));
    }

    private void BuildSky()
    {
        for (int band = 0; band + 1 < s_dusk.Length; band++)
        {
            var (bottom, bottomColour) = s_dusk[band];
            var (top, topColour) = s_dusk[band + 1];
            for (int segment = 0; segment < SkySegments; segment++)
            {
                int first = _shapes.Mesh.Colors.Count;
                _shapes.Quad(
                    OnSky(segment, bottom), OnSky(segment + 1, bottom), OnSky(segment + 1, top), OnSky(segment, top));
                PaintVertex(first, bottomColour);
                PaintVertex(first + 1, bottomColour);
                PaintVertex(first + 2, topColour);
                PaintVertex(first + 3, topColour);
            }
        }

        static Vector3 OnSky(int segment, float height)
        {
            float angle = segment * MathF.PI / SkySegments;
            return new Vector3(MathF.Cos(angle) * SkyRadius, height, MathF.Sin(angle) * SkyRadius - 4);
        }

        void PaintVertex(int index, int colour) =>
            _shapes.Mesh.Colors[index] = Rgba.From(Ink.Hex(colour) * 0.80f, 0);
    }

    private void BuildRow(Row row)
    {
        float x = -62;
        while (x < 62)
        {
            float width = 6 + 5 * Chance();
            float height = row.MinHeight + row.ExtraHeight * Chance();
            BuildHouse(x + width / 2, row, width, height);
            x += width + row.MaxGap * Chance();
        }
    }

    private void BuildHouse(float x, Row row, float width, float height)
    {
        float half = width / 2;
        float z = row.Z;
        Vector3 colour = Ink.Hex(row.Colour);
        _shapes.Colour = colour;
        _shapes.Quad(new(x + half, 0, z), new(x - half, 0, z), new(x - half, height, z), new(x + half, height, z));
        _shapes.Colour = colour * 0.7f;
        foreach (float side in (ReadOnlySpan<float>)[x - half, x + half])
        {
            _shapes.Quad(new(side, 0, z), new(side, 0, z + 7), new(side, height, z + 7), new(side, height, z));
        }

        _shapes.Colour = colour * 1.25f;
        _shapes.Box(new(x - half - 0.1f, height, z - 0.1f), new(x + half + 0.1f, height + 0.3f, z + 0.2f));
        if (Chance() < 0.45f)
        {
            BuildWaterTower(x + (Chance() - 0.5f) * width * 0.5f, height, z + 1, colour * 0.8f);
        }

        BuildWindows(x - half, width, height, z, row.WindowLight);
    }

    private void BuildWaterTower(float x, float roof, float z, Vector3 colour)
    {
        _shapes.Colour = colour;
        _shapes.Tube(new(x, roof + 0.8f, z), new(x, roof + 2.8f, z), 1.0f, 8);
        _shapes.Tube(new(x, roof + 2.8f, z), new(x, roof + 3.7f, z), 1.1f, 8, 0.05f);
    }

    private void BuildWindows(float left, float width, float height, float z, float light)
    {
        const float HalfWidth = 0.27f;
        const float Height = 0.85f;
        int columns = (int)(width / 1.25f);
        int floors = (int)(height / 1.7f);
        for (int floor = 2; floor < floors; floor++)
        {
            for (int column = 0; column < columns; column++)
            {
                if (Chance() < 0.62f)
                {
                    continue;
                }

                float kind = Chance();
                int lamp = kind < 0.7f ? 0xffb85c : kind < 0.88f ? 0xff7f6a : 0x6fd0e0;
                _shapes.Colour = Ink.Hex(lamp) * (light * (0.45f + 0.55f * Chance()));
                float x = left + (column + 0.5f) * width / columns;
                float y = floor * 1.7f;
                float front = z - 0.05f;
                _shapes.Quad(
                    new(x + HalfWidth, y, front),
                    new(x - HalfWidth, y, front),
                    new(x - HalfWidth, y + Height, front),
                    new(x + HalfWidth, y + Height, front));
            }
        }
    }
}
