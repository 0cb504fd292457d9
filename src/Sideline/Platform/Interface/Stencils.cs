using System.Numerics;

namespace Sideline.Platform;

/// <summary>
/// White textures made by formula, tinted when drawn: the paint of the mural (spray, roller) and the light of the
/// lamps.
/// </summary>
internal sealed class Stencils(Atlas atlas)
{
    private readonly Dictionary<string, Sprite> _cache = [];
    private int _generation;

    /// <summary>The stencils that templates and drawings may name.</summary>
    public static IReadOnlyList<string> Names { get; } = ["glow", "spray", "roller"];

    public Sprite Get(string name) => Get(name, () => name switch
    {
        "glow" => Bake(128, 128, (x, y) => MathF.Pow(Math.Max(0, 1 - Length(x, y)), 2)),
        "spray" => Spray(),
        "roller" => Roller(),
        _ => Unknown(name),
    });

    private static Mask Unknown(string name)
    {
        Engine.Current.ReportOnce($"There is no stencil \"{name}\".");
        return Bake(8, 8, (_, _) => 1);
    }

    private Sprite Get(string name, Func<Mask> make)
    {
        if (_generation != atlas.Generation)
        {
            _cache.Clear();
        }

        _generation = atlas.Generation;
        if (_cache.TryGetValue(name, out Sprite sprite))
        {
            return sprite;
        }

        sprite = atlas.Add(make().ToBitmap(), Vector2.Zero);
        return _cache[name] = sprite;
    }

    /// <summary>
    /// Rows of dots filling a convex outline (in pixels, starting at 0,0), large where `direction` begins.
    /// </summary>
    public Sprite Dots(Vector2[] outline, Vector2 direction, float pitch)
    {
        var extent = new Vector2(outline.Max(p => p.X), outline.Max(p => p.Y));
        string name = $"dots {string.Join(' ', outline.Select(p => $"{p.X:0},{p.Y:0}"))} {direction} {pitch}";
        return Get(name, () =>
        {
            var mask = new Mask((int)extent.X + 1, (int)extent.Y + 1);
            var start = new Vector2(direction.X > 0 ? 0 : extent.X, direction.Y > 0 ? 0 : extent.Y);
            float span = Vector2.Dot(Vector2.Abs(direction), extent);
            for (int row = 0; row * pitch < extent.Y; row++)
            {
                for (float x = row % 2 * pitch; x < extent.X; x += pitch * 2)
                {
                    var centre = new Vector2(x, (row + .5f) * pitch);
                    float along = Vector2.Dot(centre - start, direction) / span;
                    float radius = Math.Min(pitch * .92f * (1 - along * 1.35f), Outline.Depth(outline, centre));
                    if (radius > .12f * pitch)
                    {
                        Drop(mask, centre.X, centre.Y, radius, 1);
                    }
                }
            }
            return mask;
        });
    }

    private static float Length(float x, float y) => MathF.Sqrt(x * x + y * y);

    /// <summary>x and y run from -1 to 1.</summary>
    private static Mask Bake(int width, int height, Func<float, float, float> cover)
    {
        var mask = new Mask(width, height);
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                mask.Cover[y * width + x] = cover((x + .5f) / width * 2 - 1, (y + .5f) / height * 2 - 1);
            }
        }

        return mask;
    }

    /// <summary>A cloud of paint: dense in the middle, single drops outside.</summary>
    private static Mask Spray()
    {
        var random = new Random(7);
        Mask mask = Bake(384, 384, (x, y) => MathF.Pow(Math.Clamp(1.08f - Length(x, y) * 1.25f, 0, 1), 1.6f));
        for (int i = 0; i < 900; i++)
        {
            float angle = random.NextSingle() * MathF.Tau, distance = 60 + MathF.Pow(random.NextSingle(), 1.3f) * 125;
            float radius = .5f + 2.6f * MathF.Pow(random.NextSingle(), 5);
            Drop(mask, 192 + MathF.Cos(angle) * distance, 192 + MathF.Sin(angle) * distance, radius,
                .75f - distance / 330);
        }
        return mask;
    }

    /// <summary>One stroke of a paint roller: solid body, torn ends, a few dry streaks.</summary>
    private static Mask Roller()
    {
        const int width = 768, height = 160;
        var random = new Random(11);
        var left = Noise(random, height, 10, 70);
        var right = Noise(random, height, 10, 110);
        var mask = new Mask(width, height);
        for (int y = 0; y < height; y++)
        {
            float edge = Math.Clamp(Math.Min(y - 3, height - 4 - y) / 2f, 0, 1);
            for (int x = 0; x < width; x++)
            {
                mask.Cover[y * width + x] = edge * Math.Clamp((x - left[y]) / 3, 0, 1)
                    * Math.Clamp((width - right[y] - x) / 3, 0, 1);
            }
        }
        for (int i = 0; i < 120; i++)
        {
            Drop(mask, random.Next(width), random.Next(2) == 0 ? random.Next(6) : height - random.Next(6),
                1 + random.NextSingle() * 2, .9f);
        }

        return mask;
    }

    private static float[] Noise(Random random, int length, float min, float max)
    {
        var result = new float[length];
        float value = min;
        for (int i = 0; i < length; i++)
        {
            if (i % 5 == 0)
            {
                value = min + (max - min) * MathF.Pow(random.NextSingle(), 2);
            }

            result[i] = value + random.NextSingle() * 3;
        }
        return result;
    }

    private static void Drop(Mask mask, float cx, float cy, float radius, float strength)
    {
        for (int y = (int)(cy - radius - 1); y <= cy + radius + 1; y++)
        {
            for (int x = (int)(cx - radius - 1); x <= cx + radius + 1; x++)
            {
                if (x < 0 || y < 0 || x >= mask.Width || y >= mask.Height)
                {
                    continue;
                }

                float cover = Math.Clamp(radius + .5f - Length(x - cx, y - cy), 0, 1) * strength;
                ref float pixel = ref mask.Cover[y * mask.Width + x];
                pixel = Math.Min(1, pixel + cover * (1 - pixel));
            }
        }
    }
}
