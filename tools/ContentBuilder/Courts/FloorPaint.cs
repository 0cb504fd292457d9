using System.Numerics;
using static Sideline.ContentBuilder.CourtPlan;

namespace Sideline.ContentBuilder;

/// <summary>The painted court seen from above: colour fields, lines, wear, cracks and the lamps' warm pool.</summary>
internal sealed class FloorPaint
{
    public const float MinX = -12.5f;
    public const float MinZ = -6;
    public const float Extent = 25;
    private const float HalfLine = 0.035f;

    private static readonly Vector3 s_asphalt = Ink.Hex(0x51536f);
    private static readonly Vector3 s_inside = Ink.Hex(0x23808a);
    private static readonly Vector3 s_outside = Ink.Hex(0x3a3c7e);
    private static readonly Vector3 s_key = Ink.Hex(0x8c3a74);
    private static readonly Vector3 s_circle = Ink.Hex(0x3fa39a);
    private static readonly Vector3 s_line = Ink.Hex(0xf6f0e0);

    private readonly float _pixelSize;

    private FloorPaint(int size) => _pixelSize = Extent / size;

    public static Picture Paint(int size)
    {
        FloorPaint paint = new(size);
        return Picture.Paint(size, size, (column, row) =>
        {
            float x = MinX + (column + 0.5f) * paint._pixelSize;
            float z = MinZ + (row + 0.5f) * paint._pixelSize;
            return Rgba.From(paint.ColourAt(new Spot(x, z)));
        });
    }

    /// <summary>A point on the floor and its distances to the shapes on it (negative inside).</summary>
    private readonly struct Spot
    {
        public Spot(float x, float z)
        {
            X = x;
            Z = z;
            Side = MathF.Abs(x);
            ToRim = new Vector2(x, z - RimZ).Length();
            Court = MathF.Max(Side - HalfWidth, MathF.Max(z - Baseline, HalfwayLine - z));
            ThreePoint = ThreePointLine(Side, z, ToRim);
            Key = MathF.Max(Side - KeyHalfWidth, FreeThrowLine - z);
            FreeThrowCentre = new Vector2(x, z - FreeThrowLine).Length();
            MiddleCentre = new Vector2(x, z - HalfwayLine).Length();
        }

        public float X { get; }
        public float Z { get; }
        public float Side { get; }
        public float ToRim { get; }
        public float Court { get; }
        public float ThreePoint { get; }
        public float Key { get; }
        public float FreeThrowCentre { get; }
        public float MiddleCentre { get; }

        /// <summary>An arc around the rim that runs into straight lines beside it.</summary>
        private static float ThreePointLine(float side, float z, float toRim)
        {
            float arcEnds = RimZ - MathF.Sqrt(
                ThreePointRadius * ThreePointRadius - ThreePointSide * ThreePointSide);
            return z > arcEnds ? side - ThreePointSide : toRim - ThreePointRadius;
        }
    }

    private Vector3 ColourAt(Spot spot)
    {
        float grit = Noise.At(spot.X * 75, spot.Z * 75) * 0.6f + Noise.At(spot.X * 38, spot.Z * 38) * 0.4f;
        float stains = Noise.Layered(spot.X * 0.55f, spot.Z * 0.55f, 4);
        float crack = MathF.Abs(Noise.Layered(spot.X * 0.8f + 9, spot.Z * 0.8f, 5) - 0.47f);

        var ground = s_asphalt * (0.78f + 0.26f * grit) * (0.80f + 0.4f * stains) * (crack < 0.0018f ? 0.6f : 1);
        float line = LineDistance(spot);
        Vector3 paint = Vector3.Lerp(FieldColour(spot), s_line, Cover(line));
        paint *= (0.90f + 0.14f * grit) * (0.90f + 0.22f * stains);

        float worn = spot.Court > HalfLine ? 1 : Wear(spot, grit, stains, crack, line) * 0.60f;
        return Vector3.Lerp(paint, ground, worn) * Light(spot);
    }

    private float Cover(float distance) => Ink.Cover(distance, _pixelSize);

    private Vector3 FieldColour(Spot spot)
    {
        var colour = s_inside;
        if (spot.ThreePoint > 0)
        {
            // A sunburst around the rim, so that the outside is not one dull field.
            float angle = MathF.Atan2(spot.X, RimZ - spot.Z) * 180 / MathF.PI;
            float ray = MathF.Abs((angle + 360) % 24 - 12) - 6;
            var brighter = s_outside * 1.16f + new Vector3(0.015f, 0, 0.02f);
            colour = Vector3.Lerp(s_outside, brighter, Cover(ray * 0.05f));
        }

        colour = Vector3.Lerp(colour, s_inside * 0.80f, Cover(MathF.Abs(spot.ToRim - 4.6f) - 0.55f));
        colour = Vector3.Lerp(colour, s_key, Cover(spot.Key));
        float freeThrowHalf = MathF.Max(spot.FreeThrowCentre - CircleRadius, spot.Z - FreeThrowLine);
        colour = Vector3.Lerp(colour, s_circle, Cover(freeThrowHalf));
        return Vector3.Lerp(colour, s_key, Cover(spot.MiddleCentre - CircleRadius));
    }

    private static float LineDistance(Spot spot)
    {
        float pastBaseline = spot.Z - Baseline;
        float freeThrowCircle = MathF.Abs(spot.FreeThrowCentre - CircleRadius);

        float line = MathF.Abs(spot.Court) - HalfLine;
        Add(MathF.Max(MathF.Abs(spot.ThreePoint) - HalfLine, pastBaseline));
        Add(MathF.Max(MathF.Abs(spot.Key) - HalfLine, pastBaseline));
        Add(MathF.Max(freeThrowCircle - HalfLine, spot.Z - FreeThrowLine));
        Add(MathF.Max(MathF.Max(freeThrowCircle - 0.03f, FreeThrowLine - spot.Z), Dashes(spot) * 0.35f));
        Add(MathF.Max(MathF.Abs(spot.ToRim - 1.22f) - 0.03f, spot.Z - RimZ));
        Add(MathF.Abs(spot.MiddleCentre - CircleRadius) - HalfLine);
        for (int mark = 0; mark < 4; mark++)
        {
            float alongKey = MathF.Abs(spot.Z - (Baseline - 2.15f - mark * 0.95f)) - 0.03f;
            Add(MathF.Max(alongKey, MathF.Abs(spot.Side - 2.54f) - 0.10f));
        }

        return line;

        void Add(float distance) => line = MathF.Min(line, distance);
    }

    private static float Dashes(Spot spot)
    {
        float turn = MathF.Atan2(spot.X, spot.Z - FreeThrowLine) * 5.2f;
        return MathF.Abs((turn % 1 + 1) % 1 - 0.5f) - 0.27f;
    }

    /// <summary>Paint rubs off where people play, and along cracks.</summary>
    private static float Wear(Spot spot, float grit, float stains, float crack, float line)
    {
        float traffic = MathF.Exp(-spot.ToRim * spot.ToRim / 26) * 0.10f + 0.02f;
        float patches = Noise.Layered(spot.X * 3.1f, spot.Z * 3.1f, 4);
        float rubbed = patches * 0.75f + grit * 0.30f + (stains - 0.45f) * 0.25f;
        float wear = Sdf.SmoothStep(0.735f - traffic, 0.80f - traffic, rubbed);
        if (crack < 0.0022f)
        {
            wear = MathF.Max(wear, 0.55f);
        }

        return line < 0 ? wear * 0.75f : wear;
    }

    /// <summary>Baked lamp light, and the dark under the benches and around the pole.</summary>
    private static Vector3 Light(Spot spot)
    {
        float pool = MathF.Exp(-(spot.X * spot.X / 88 + (spot.Z - 7.8f) * (spot.Z - 7.8f) / 70));
        Vector3 light = new Vector3(0.42f, 0.42f, 0.56f) + new Vector3(0.66f, 0.58f, 0.38f) * pool;
        bool underBench = spot.Side > 1.7f && spot.Z > 14.6f;
        float fromPole = spot.X * spot.X + (spot.Z - PoleZ) * (spot.Z - PoleZ);
        return light * (underBench ? 0.72f : 1) * (1 - 0.45f * MathF.Exp(-fromPole * 3));
    }
}
