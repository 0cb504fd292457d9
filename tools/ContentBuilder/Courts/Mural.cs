using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// The painted wall behind the stands: shapes over each other in the order of the text, in metres from its middle.
/// </summary>
internal sealed class Mural
{
    private const float HalfWidth = 13;
    private const float Z = 18.6f;
    private const int PictureWidth = 2048;

    private static readonly Dictionary<string, Func<float, float, float>> s_textures = new()
    {
        ["bricks"] = Bricks,
        ["panels"] = Panels,
    };

    private readonly float _height;
    private readonly Func<float, float, float> _texture;
    private readonly Vector3 _ground;
    private readonly Vector3 _haze;
    private readonly Vector3 _light;
    private readonly List<Layer> _layers = [];
    private int _waves;

    /// <summary>Height, texture, colour of the ground, haze and light.</summary>
    public Mural(TextLine line)
    {
        _height = line.Number(1);
        _texture = line.Choose(2, s_textures);
        _ground = Ink.Read(line, 3);
        _haze = Ink.Read(line, 4);
        _light = Ink.Read(line, 5);
    }

    /// <summary>The distance to a shape (negative inside), and what fills it.</summary>
    private readonly record struct Layer(Func<Vector2, float> Distance, Vector3 Colour);

    /// <summary>Height of its crest, colour: everything below is filled.</summary>
    public void AddWave(TextLine line)
    {
        float crest = line.Number(1);
        int number = _waves++;
        Add(Ink.Read(line, 2), p => p.Y - crest
            - (0.36f * MathF.Sin((p.X * 0.365f) + (number * 0.8f)))
            - (0.16f * MathF.Sin((p.X * 0.827f) + (number * 2))));
    }

    /// <summary>Place, radius, colour, and the colour of the ring in it.</summary>
    public void AddDisc(TextLine line)
    {
        Vector2 centre = new(line.Number(1), line.Number(2));
        float radius = line.Number(3);
        Add(Ink.Read(line, 4), p => (p - centre).Length() - radius);
        Add(Ink.Read(line, 5), p => MathF.Abs((p - centre).Length() - (radius * 0.87f)) - 0.06f);
    }

    /// <summary>Left, right, bottom, top, colour.</summary>
    public void AddField(TextLine line) => Add(
        Ink.Read(line, 5),
        Rectangle(line.Number(1), line.Number(2), line.Number(3), line.Number(4)));

    /// <summary>Middle, top, colour, colour of border and number, number: a hanging cloth with a point below.</summary>
    public void AddBanner(TextLine line)
    {
        const float HalfBanner = 0.62f;
        const float Length = 2.1f;
        Vector2 middle = new(line.Number(1), line.Number(2) - (Length / 2));
        Vector3 cloth = Ink.Read(line, 3);
        Vector3 print = Ink.Read(line, 4);
        int number = (int)line.Number(5);
        Add(cloth * 0.55f, p => Cloth(p - new Vector2(0.07f, -0.07f)));
        Add(print, Cloth);
        Add(cloth, p => Cloth(p) + 0.08f);
        Add(print, p => BlockLetters.Number(number, p - middle - new Vector2(0, 0.12f), 0.62f) - 0.07f);

        float Cloth(Vector2 p)
        {
            Vector2 d = p - middle;
            return MathF.Max(MathF.Abs(d.X) - HalfBanner,
                MathF.Max(d.Y - (Length / 2), -d.Y - (Length / 2) + (MathF.Abs(d.X) * 0.6f)));
        }
    }

    /// <summary>Middle, height of its middle, height of its letters, text, colours of letters and outline.</summary>
    public void AddWord(TextLine line)
    {
        Vector2 middle = new(line.Number(1), line.Number(2));
        float size = line.Number(3);
        string word = BlockLetters.Check(line, 4);
        Add(Ink.Read(line, 6), p => Letters(p) - (0.073f * size));
        Add(Ink.Read(line, 5), Letters);

        float Letters(Vector2 p)
        {
            Vector2 d = p - middle;
            return BlockLetters.Word(word, d with { X = d.X - (d.Y * 0.15f) }, size) - (0.153f * size);
        }
    }

    public Picture Paint()
    {
        float pixelSize = 2 * HalfWidth / PictureWidth;
        int rows = (int)(_height / pixelSize);
        return Picture.Paint(PictureWidth, rows, (column, row) =>
        {
            // The wall is seen from inside the court, where its columns run from right to left.
            Vector2 p = new(HalfWidth - ((column + 0.5f) * pixelSize), _height - ((row + 0.5f) * pixelSize));
            Vector3 colour = _ground;
            foreach (Layer layer in _layers)
            {
                colour = Vector3.Lerp(colour, layer.Colour, Ink.Cover(layer.Distance(p), pixelSize * 1.6f));
            }

            // Hazy, and brightest in the middle: the wall must not compete with the players.
            float towardFloor = 0.55f + (0.45f * Sdf.SmoothStep(0, 2.6f, p.Y));
            float towardEdges = 0.72f + (0.42f * MathF.Exp(-p.X * p.X * 0.013f));
            return Rgba.From(
                Vector3.Lerp(colour * _texture(p.X, p.Y), _haze, 0.22f) * _light * towardFloor * towardEdges);
        });
    }

    /// <summary>The wall, and another like it at the players' backs: some cameras look that way.</summary>
    public void Build(ShapeBuilder shapes)
    {
        shapes.Unlit = true;
        shapes.Quad(
            new(HalfWidth, 0, Z), new(-HalfWidth, 0, Z), new(-HalfWidth, _height, Z), new(HalfWidth, _height, Z));
        shapes.Quad(
            new(-HalfWidth, 0, -Z), new(HalfWidth, 0, -Z), new(HalfWidth, _height, -Z), new(-HalfWidth, _height, -Z));
    }

    private static Func<Vector2, float> Rectangle(float left, float right, float bottom, float top)
        => p => MathF.Max(MathF.Max(left - p.X, p.X - right), MathF.Max(bottom - p.Y, p.Y - top));

    private static float Bricks(float x, float y)
    {
        float up = y * 4.23f;
        int row = (int)up;
        float along = ((x + 46.8f) * 1.73f) + ((row & 1) * 0.5f);
        float toJoint = MathF.Min(MathF.Min(up % 1, 1 - (up % 1)) * 0.45f, MathF.Min(along % 1, 1 - (along % 1)));
        float tone = 0.90f + (0.16f * Noise.Hash((int)along, row));
        float stains = 0.86f + (0.22f * Noise.Layered(x + 40, y, 3));
        return tone * (toJoint < 0.05f ? 0.80f : 1) * stains;
    }

    /// <summary>Upright boards of a quiet wall.</summary>
    private static float Panels(float x, float y)
    {
        float along = (x + 52) / 1.3f;
        float toJoint = MathF.Min(along % 1, 1 - (along % 1));
        return (0.95f + (0.07f * Noise.Hash((int)along, (int)(y / 2.4f)))) * (toJoint < 0.014f ? 0.82f : 1);
    }

    private void Add(Vector3 colour, Func<Vector2, float> distance) => _layers.Add(new Layer(distance, colour));
}
