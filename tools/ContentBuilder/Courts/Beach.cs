/*
 * Makes the scenery of a seaside court as deferred drawing: a public method captures its measures
 * and returns an action, and the geometry appears when that action is run on a ShapeBuilder. An
 * action sets the builder's current colour before it adds the shapes that wear it. Shore and Cloud
 * also go back over the corners they have just added and recolour them. Chance comes from seeded
 * generators and hashes, so the same text gives the same scenery again.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>What makes a court one by the sea.</summary>
internal static class Beach
{
    /// <summary>
    /// Measured along z, which grows from the court toward the sea; the baseline is at 13.68, so
    /// the water starts about 13 metres behind it.
    /// </summary>
    private const float WaterLine = 27;
    private const float Horizon = 94;
    private const float HalfView = 95;

    /// <summary>Sand all around, and the sea behind the basket: its colour at the shore and at the horizon.</summary>
    public static Action<ShapeBuilder> Shore(Vector3 sand, Vector3 shallow, Vector3 deep) => shapes =>
    {
        // Three centimetres under the court's floor at y = 0, so that sand and floor do not share
        // a plane and flicker.
        const float BelowFloor = -0.03f;
        Flat(sand, BelowFloor, -HalfView, WaterLine - 3);
        Flat(sand * new Vector3(0.80f, 0.76f, 0.74f), BelowFloor, WaterLine - 3, WaterLine);
        Flat(new Vector3(0.96f, 0.99f, 0.98f), BelowFloor, WaterLine, WaterLine + 0.9f);
        (float Z, float Depth)[] bands =
            [(WaterLine + 0.9f, 0), (31, 0.15f), (36, 0.35f), (44, 0.6f), (58, 0.82f), (Horizon, 1)];
        for (int i = 0; i + 1 < bands.Length; i++)
        {
            int first = shapes.Mesh.Colors.Count;
            Flat(shallow, BelowFloor, bands[i].Z, bands[i + 1].Z);
            for (int corner = 0; corner < 4; corner++)
            {
                // Flat lists its far edge first, so corners 0 and 1 take the depth of the next
                // band and 2 and 3 that of this one. For i = 1 that is 0.35 at z = 36 and 0.15 at
                // z = 31, and neighbouring strips meet in the same colour.
                float depth = bands[corner < 2 ? i + 1 : i].Depth;
                shapes.Mesh.Colors[first + corner] = Rgba.From(Vector3.Lerp(shallow, deep, depth), 0);
            }
        }

        const float Above = 0.1f;
        Random random = new(4);
        shapes.Colour = Vector3.Lerp(shallow, Vector3.One, 0.65f);
        for (int i = 0; i < 70; i++)
        {
            float far = random.NextSingle();
            // Squaring crowds the glints near the shore: far = 0.5 gives z = 39.5, so about half
            // of them fall in the first 10 of the 40 metres.
            float z = WaterLine + 2.5f + (40 * far * far);
            float x = (random.NextSingle() - 0.5f) * (40 + (90 * far));
            float half = 0.5f + (1.6f * random.NextSingle());
            float deepness = 0.10f + (0.35f * far);
            shapes.Quad(new(x - half, Above, z), new(x, Above, z + deepness), new(x + half, Above, z),
                new(x, Above, z - deepness));
        }

        void Flat(Vector3 colour, float y, float from, float to)
        {
            shapes.Colour = colour;
            shapes.Quad(new(-HalfView, y, to), new(HalfView, y, to), new(HalfView, y, from), new(-HalfView, y, from));
        }
    };

    /// <summary>A hill in the haze on the horizon.</summary>
    public static Action<ShapeBuilder> Island(float x, float halfWidth, float height, Vector3 colour) => shapes =>
    {
        const int Steps = 14;
        const float Z = 70;
        for (int i = 0; i < Steps; i++)
        {
            (float left, float leftTop) = Outline(i);
            (float right, float rightTop) = Outline(i + 1);
            shapes.Colour = colour * (0.98f + (0.02f * (i % 3)));
            shapes.Quad(new(right, -0.5f, Z), new(left, -0.5f, Z), new(left, leftTop, Z), new(right, rightTop, Z));
        }

        (float X, float Top) Outline(int step)
        {
            // Runs from -1 to 1 across the island, so 1 - t * t is 0 at both ends and the outline
            // comes down to y = 0 there. The sine changes the height by up to a quarter, and x
            // shifts its phase.
            float t = (2f * step / Steps) - 1;
            float ridge = 1 + (0.25f * MathF.Sin((t * 5) + x));
            return (x + (t * halfWidth), height * (1 - (t * t)) * ridge);
        }
    };

    /// <summary>A ridge of hills around the land side, lower toward the shore.</summary>
    public static Action<ShapeBuilder> Dunes(float distance, float height, Vector3 colour) => shapes =>
    {
        const int Steps = 72;
        for (int i = 0; i < Steps; i++)
        {
            Vector3 left = Crest(i);
            Vector3 right = Crest(i + 1);
            // Leaves the seaward side open: a piece is dropped when either of its ends reaches z =
            // 25, two metres short of the water.
            if (left.Z < WaterLine - 2 && right.Z < WaterLine - 2)
            {
                shapes.Colour = colour * (0.97f + (0.03f * (i % 2)));
                shapes.Quad(left with { Y = -0.5f }, right with { Y = -0.5f }, right, left);
            }
        }

        Vector3 Crest(int step)
        {
            (float sin, float cos) = MathF.SinCos(step * MathF.Tau / Steps);
            // The noise is sampled on a circle, so the last crest meets the first without a step;
            // distance moves that circle, so another ring gets other hills.
            float hills = 0.35f + (0.9f * Noise.Layered((cos * 5) + distance, sin * 5, 3));
            float towardShore = 1 - Sdf.SmoothStep(0, WaterLine - 2, sin * distance);
            return new Vector3(cos * distance, height * hills * towardShore, sin * distance);
        }
    };

    /// <summary>A small boat.</summary>
    public static Action<ShapeBuilder> Sail(float x, float z, Vector3 cloth) => shapes =>
    {
        shapes.Colour = new Vector3(0.97f);
        shapes.Quad(new(x + 0.7f, 0, z), new(x - 0.7f, 0, z), new(x - 1, 0.4f, z), new(x + 1, 0.4f, z));
        shapes.Colour = cloth;
        shapes.Quad(new(x + 0.9f, 0.6f, z), new(x + 0.05f, 0.6f, z), new(x + 0.05f, 3.3f, z), new(x + 0.1f, 3.3f, z));
        shapes.Colour = Vector3.Lerp(cloth, Vector3.One, 0.6f);
        shapes.Quad(new(x - 0.05f, 0.6f, z), new(x - 0.75f, 0.6f, z), new(x - 0.1f, 2.8f, z), new(x - 0.05f, 2.8f, z));
    };

    /// <summary>Flat puffs on a straight base.</summary>
    public static Action<ShapeBuilder> Cloud(float x, float y, float size) => shapes =>
    {
        const float Z = 72;
        Random random = new((int)(x * 10));
        for (int puff = -3; puff <= 3; puff++)
        {
            // The parabola shrinks the outer puffs: its factor is 1 in the middle and 0.235 at the
            // ends. With size 10 the middle radius lies between 3.4 and 4.8.
            float radius = size * (0.34f + (0.14f * random.NextSingle())) * (1 - (0.085f * puff * puff));
            Puff(x + (puff * size * 0.36f), radius);
        }

        void Puff(float middle, float radius)
        {
            const int Steps = 10;
            for (int i = 0; i < Steps; i++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.PI * i / Steps);
                (float nextSin, float nextCos) = MathF.SinCos(MathF.PI * (i + 1) / Steps);
                int first = shapes.Mesh.Colors.Count;
                shapes.Quad(
                    new(middle + (cos * radius), y, Z),
                    new(middle + (nextCos * radius), y, Z),
                    new(middle + (nextCos * radius), y + (nextSin * radius), Z),
                    new(middle + (cos * radius), y + (sin * radius), Z));
                for (int corner = 0; corner < 4; corner++)
                {
                    // Corners 0 and 1 lie on the base and stay blue; 2 and 3 whiten with their
                    // height and are fully white at 0.4 of size.
                    float up = corner < 2 ? 0 : MathF.Min(1, (corner == 2 ? nextSin : sin) * radius / (size * 0.4f));
                    shapes.Mesh.Colors[first + corner] =
                        Rgba.From(Vector3.Lerp(new(0.80f, 0.90f, 0.98f), Vector3.One, up), 0);
                }
            }
        }
    };

    /// <summary>A palm that leans to one side as it grows.</summary>
    public static Action<ShapeBuilder> Palm(float x, float z, float height, float lean) => shapes =>
    {
        const int Rings = 7;
        const int Leaves = 11;
        for (int i = 0; i < Rings; i++)
        {
            shapes.Colour = Ink.Hex((i & 1) == 0 ? 0x9a7350 : 0x866244);
            // A ring narrows by 0.025, but the next starts only 0.012 thinner, so it stands out
            // 0.013 over the one below and the trunk looks notched.
            shapes.Tube(
                Trunk((float)i / Rings), Trunk((i + 1f) / Rings), 0.17f - (0.012f * i), 8, 0.145f - (0.012f * i));
        }

        Vector3 top = Trunk(1);
        shapes.Colour = Ink.Hex(0x6b4a2c);
        foreach (Vector3 nut in (ReadOnlySpan<Vector3>)[new(0.14f, -0.12f, 0.05f), new(-0.12f, -0.14f, 0.08f),
            new(0, -0.12f, -0.14f)])
        {
            shapes.Ball(top + nut, 0.12f, 5);
        }

        for (int leaf = 0; leaf < Leaves; leaf++)
        {
            float turn = (leaf + (0.3f * Noise.Hash(leaf, (int)(x * 7)))) * MathF.Tau / Leaves;
            shapes.Colour = Ink.Hex((leaf % 3) switch { 0 => 0x3f9a4c, 1 => 0x2f8449, _ => 0x58ad4d });
            BuildLeaf(shapes, top, turn, 2.3f + (0.5f * Noise.Hash(leaf, 3)), (leaf & 1) * 0.35f);
        }

        // The lean grows with the square of t, so the trunk leaves the ground upright and is a
        // quarter of the way over at half its height.
        Vector3 Trunk(float t) => new(x + (lean * t * t), height * t, z);
    };

    /// <summary>Two colours in turn on eight panels.</summary>
    public static Action<ShapeBuilder> Parasol(float x, float z, Vector3 colour, Vector3 other) => shapes =>
    {
        const int Panels = 8;
        const float Radius = 1.35f;
        Vector3 top = new(x, 2.65f, z);
        shapes.Colour = Vector3.One * 0.92f;
        shapes.Tube(new(x, 0, z), top, 0.03f, 6);
        for (int i = 0; i < Panels; i++)
        {
            shapes.Colour = (i & 1) == 0 ? colour : other;
            Vector3 a = Edge(i);
            Vector3 b = Edge(i + 1);
            // The top is given twice, which folds the quad into a triangle; the second call
            // reverses the order so that the panel also faces down.
            shapes.Quad(a, b, top, top);
            shapes.Quad(b, a, top, top);
        }

        Vector3 Edge(int panel)
        {
            (float sin, float cos) = MathF.SinCos(panel * MathF.Tau / Panels);
            return new Vector3(x + (cos * Radius), 2.15f, z + (sin * Radius));
        }
    };

    /// <summary>A leaf is a roof over its rib: it rises, then hangs.</summary>
    private static void BuildLeaf(ShapeBuilder shapes, Vector3 foot, float turn, float length, float droop)
    {
        const int Steps = 5;
        (float sin, float cos) = MathF.SinCos(turn);
        Vector3 outward = new(cos, 0, sin);
        Vector3 aside = new(-sin, 0, cos);
        for (int i = 0; i < Steps; i++)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                TwoSided(shapes, Rib(i), Rib(i + 1), Edge(i + 1, side), Edge(i, side));
            }
        }

        Vector3 Rib(int step)
        {
            float t = (float)step / Steps;
            // Without droop the rib peaks near t = 0.24, about 0.10 above the foot, and ends 0.9
            // below it; a droop of 0.35 takes the tip down to 1.25 below.
            return foot + (outward * (length * (t - (0.22f * t * t))))
                + new Vector3(0, (0.85f * t) - ((1.75f + droop) * t * t), 0);
        }

        Vector3 Edge(int step, int side)
        {
            float t = (float)step / Steps;
            // At the tip the sine is zero, and rounding can push it just below, where the root
            // would be NaN. The floor of 0.002 prevents that and leaves about 0.018 of width.
            float width = 0.40f * MathF.Sqrt(MathF.Max(0.002f, MathF.Sin(MathF.PI * (0.12f + (0.88f * t)))));
            return Rib(step) + (aside * (side * width)) - new Vector3(0, width * 0.55f, 0);
        }
    }

    private static void TwoSided(ShapeBuilder shapes, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        shapes.Quad(a, b, c, d);
        shapes.Quad(d, c, b, a);
    }
}
