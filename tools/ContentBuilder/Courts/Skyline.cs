using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>The sky, rows of houses with lit windows, and the walls that close the view at the sides.</summary>
internal sealed class Skyline
{
    private const float SkyRadius = 95;
    private const int SkySegments = 24;

    private readonly ShapeBuilder _shapes;
    private readonly Random _random;

    private Skyline(ShapeBuilder shapes, int seed)
    {
        _shapes = shapes;
        _random = new Random(seed);
    }

    private readonly record struct Row(
        float Z, float MinHeight, float ExtraHeight, Vector3 Colour, float WindowLight, float MaxGap);

    /// <summary>The dark beyond the fence: its ground, walls and their tops.</summary>
    public static Action<ShapeBuilder> Yard(Vector3 ground, Vector3 wall, Vector3 edge) => shapes =>
    {
        const float Top = 4.4f;
        foreach (float x in (ReadOnlySpan<float>)[-15, 15])
        {
            shapes.Colour = wall;
            shapes.Quad(new(x, 0, -19), new(x, 0, 19), new(x, Top, 19), new(x, Top, -19));
            shapes.Quad(new(x, 0, 19), new(x, 0, -19), new(x, Top, -19), new(x, Top, 19));
            shapes.Colour = edge;
            shapes.Box(new(x - 0.15f, Top, -19), new(x + 0.15f, Top + 0.2f, 19));
        }

        shapes.Colour = wall;
        shapes.Quad(new(15, 0, 18.7f), new(-15, 0, 18.7f), new(-15, Top, 18.7f), new(15, Top, 18.7f));
        shapes.Quad(new(-15, 0, -18.7f), new(15, 0, -18.7f), new(15, Top, -18.7f), new(-15, Top, -18.7f));
        shapes.Colour = ground;
        shapes.Quad(new(-95, -0.03f, 95), new(95, -0.03f, 95), new(95, -0.03f, -95), new(-95, -0.03f, -95));
    };

    /// <summary>
    /// A row of houses: far rows are tall and pale, near rows low and dark, which is what makes the depth. At a
    /// negative distance it stands at the players' backs.
    /// </summary>
    public static Action<ShapeBuilder> Houses(TextLine line)
    {
        float distance = line.Number(1);
        Row row = new(
            MathF.Abs(distance), line.Number(2), line.Number(3), Ink.Read(line, 4), line.Number(5), line.Number(6));
        return shapes =>
        {
            List<Vector3> places = shapes.Mesh.Positions;
            int first = places.Count;
            new Skyline(shapes, (int)distance).BuildRow(row);
            for (int i = first; distance < 0 && i < places.Count; i++)
            {
                places[i] *= new Vector3(-1, 1, -1);
            }
        };
    }

    /// <summary>A dome of colours that run into each other, from the lowest up.</summary>
    public static Action<ShapeBuilder> Sky(IReadOnlyList<(float Height, Vector3 Colour)> bands) => shapes =>
    {
        for (int band = 0; band + 1 < bands.Count; band++)
        {
            (float bottom, Vector3 bottomColour) = bands[band];
            (float top, Vector3 topColour) = bands[band + 1];
            for (int segment = 0; segment < SkySegments; segment++)
            {
                int first = shapes.Mesh.Colors.Count;
                shapes.Quad(
                    OnSky(segment, bottom), OnSky(segment + 1, bottom), OnSky(segment + 1, top), OnSky(segment, top));
                for (int corner = 0; corner < 4; corner++)
                {
                    shapes.Mesh.Colors[first + corner] = Rgba.From(corner < 2 ? bottomColour : topColour, 0);
                }
            }
        }

        static Vector3 OnSky(int segment, float height)
        {
            (float sin, float cos) = MathF.SinCos(segment * MathF.Tau / SkySegments);
            return new Vector3(cos * SkyRadius, height, (sin * SkyRadius) - 4);
        }
    };

    private float Chance() => (float)_random.NextDouble();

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
        Vector3 colour = row.Colour;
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
