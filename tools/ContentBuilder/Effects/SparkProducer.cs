using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// Paints the white pictures that particles and ribbons give their colour. A list says with "folder" where they belong;
/// then each line has a name, a shape and its measures, as shares of the picture's half width.
/// </summary>
internal sealed class SparkProducer : IProducer
{
    private const int Size = 96;
    private const float Pixel = 3f / Size;

    /// <summary>How much a shape covers of a point between -1 and 1, by two measures.</summary>
    private static readonly Dictionary<string, Func<Vector2, float, float, float>> s_shapes = new()
    {
        ["disc"] = (p, blur, _) => (1 - p.Length()) / MathF.Max(blur, Pixel),
        ["ring"] = (p, width, blur) => MathF.Min(
            (1 - p.Length()) / Pixel, (p.Length() - 1 + width) / MathF.Max(blur, Pixel)),
        ["star"] = (p, points, waist) => InStar(p, points, waist) / Pixel,
        ["rays"] = (p, points, hole)
            => MathF.Min(InStar(p, points, hole * 0.9f), p.Length() - hole) / Pixel,
        ["leaf"] = (p, width, _) => ((width * (1 - (p.X * p.X))) - MathF.Abs(p.Y)) / Pixel,
        ["slip"] = (p, width, _) => MathF.Min(0.8f - MathF.Abs(p.X), width - MathF.Abs(p.Y)) / Pixel,
        ["note"] = (p, width, _) => -Note(p, width) / Pixel,
        ["band"] = (p, blur, ripple) => (1 - (ripple * (1 + MathF.Cos(p.X * MathF.PI)) / 2) - MathF.Abs(p.Y)) / blur,
    };

    /// <inheritdoc/>
    public bool Takes(string path) => path.EndsWith(".sparks", StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
        => files.Select(file => new Job(
            $"sparks-{Path.GetFileNameWithoutExtension(file.Path)}", [file], ()
                => Production.Try(made => Read(file, made))));

    private static void Read(SourceFile file, Production made)
    {
        string folder = "";
        foreach (TextLine line in TextLine.ReadAll(file))
        {
            if (line.Key == "folder")
            {
                folder = line.Word(1);
                continue;
            }

            Func<Vector2, float, float, float> cover = line.Choose(1, s_shapes);
            (float first, float second) = (line.Number(2), line.Number(3, 0));
            Picture picture = Picture.Paint(Size, Size, (x, y) => new Rgba(
                255, 255, 255,
                Rgba.ToByte(cover((new Vector2(x + 0.5f, y + 0.5f) * 2 / Size) - Vector2.One, first, second))));
            made.Assets.Add(new BundleItem($"{folder}{line.Key}.picture", Picture.AssetKind, picture.Write()));
        }
    }

    /// <summary>How far a point is from a quaver whose stem is so wide.</summary>
    private static float Note(Vector2 p, float width)
    {
        Vector3 q = new(p, 0);
        float head = Sdf.Ellipsoid(q, new(-0.22f, 0.62f, 0), new(0.36f, 0.27f, 1));
        float stem = Sdf.Capsule(q, new(0.06f, 0.60f, 0), new(0.06f, -0.84f, 0), width, width);
        float flag = Sdf.Capsule(q, new(0.08f, -0.78f, 0), new(0.58f, -0.26f, 0), width * 1.6f, width);
        return MathF.Min(head, MathF.Min(stem, flag));
    }

    /// <summary>How deep a point lies in a star with straight edges from each tip to the waist between two.</summary>
    private static float InStar(Vector2 p, float points, float waist)
    {
        float half = MathF.PI / points;
        float fromTip = MathF.Abs(MathF.IEEERemainder(MathF.Atan2(p.X, -p.Y), 2 * half));
        Vector2 edge = Vector2.Normalize((new Vector2(MathF.Cos(half), MathF.Sin(half)) * waist) - Vector2.UnitX);
        Vector2 q = (new Vector2(MathF.Cos(fromTip), MathF.Sin(fromTip)) * p.Length()) - Vector2.UnitX;
        return (edge.X * q.Y) - (edge.Y * q.X);
    }
}
