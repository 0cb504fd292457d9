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

    private readonly Court _court;
    private readonly float _pixelSize;

    private FloorPaint(Court court, int size) => (_court, _pixelSize) = (court, Extent / size);

    public static Picture Paint(Court court, int size)
    {
        FloorPaint paint = new(court, size);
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
        Texture texture = _court.GroundKind switch
        {
            GroundKind.Wood => Boards(spot),
            GroundKind.Sand => Sand(spot),
            _ => Asphalt(spot),
        };
        float line = LineDistance(spot);
        Vector3 paint = Vector3.Lerp(FieldColour(spot), _court.Line, Cover(line)) * texture.OnPaint;
        float worn = spot.Court > HalfLine ? 1 : texture.Rubbed * _court.Worn * (line < 0 ? 0.75f : 1);
        return Vector3.Lerp(paint, _court.Ground * texture.OnGround, worn) * Light(spot);
    }

    /// <summary>How bright the bare ground is and the paint on it, and how much of the paint has gone.</summary>
    private readonly record struct Texture(float OnGround, float OnPaint, float Rubbed);

    /// <summary>Paint rubs off where people play, and along cracks.</summary>
    private static Texture Asphalt(Spot spot)
    {
        float grit = Grit(spot);
        float stains = Noise.Layered(spot.X * 0.55f, spot.Z * 0.55f, 4);
        float crack = MathF.Abs(Noise.Layered(spot.X * 0.8f + 9, spot.Z * 0.8f, 5) - 0.47f);
        float traffic = MathF.Exp(-spot.ToRim * spot.ToRim / 26) * 0.10f + 0.02f;
        float patches = Noise.Layered(spot.X * 3.1f, spot.Z * 3.1f, 4);
        float rubbed = patches * 0.75f + grit * 0.30f + (stains - 0.45f) * 0.25f;
        float wear = Sdf.SmoothStep(0.735f - traffic, 0.80f - traffic, rubbed);
        return new Texture(
            (0.78f + 0.26f * grit) * (0.80f + 0.4f * stains) * (crack < 0.0018f ? 0.6f : 1),
            (0.90f + 0.14f * grit) * (0.90f + 0.22f * stains),
            crack < 0.0022f ? MathF.Max(wear, 0.55f) : wear);
    }

    /// <summary>Narrow varnished boards along the court, each a little lighter or darker than its neighbours.</summary>
    private static Texture Boards(Spot spot)
    {
        const float Width = 0.16f;
        float across = (spot.X + 20) / Width;
        int board = (int)across;
        float along = (spot.Z + 20) / 2.1f + Noise.Hash(board, 7) * 5;
        float grain = Noise.At(spot.X * 46, spot.Z * 2.3f);
        float joint =
            MathF.Min(MathF.Min(across % 1, 1 - across % 1) * Width, MathF.Min(along % 1, 1 - along % 1) * 2.1f);
        float tone = (0.86f + 0.17f * Noise.Hash(board, (int)along) + 0.07f * grain) * (joint < 0.007f ? 0.86f : 1);
        return new Texture(0.35f + 0.65f * tone, tone, 0);
    }

    /// <summary>Ripples and footprints around the court, and a little sand blown over its edges.</summary>
    private static Texture Sand(Spot spot)
    {
        float grit = Grit(spot);
        float drift = Noise.Layered(spot.X * 0.9f + 30, spot.Z * 0.9f, 4);
        float ripple = MathF.Sin((spot.Z * 1.4f + spot.X * 0.35f + drift * 7) * 5);
        float steps = Sdf.SmoothStep(0.60f, 0.70f, Noise.At(spot.X * 3.4f, spot.Z * 2.6f));
        float toEdge = MathF.Max(0, -spot.Court);
        float blown = Sdf.SmoothStep(0.62f, 0.74f, drift + 0.34f * MathF.Exp(-toEdge * 1.3f) + 0.10f * grit);

        // The picture ends in the middle of the sand: there it has to be as plain as what goes on.
        float toEnd = MathF.Min(Extent / 2 - spot.Side, MathF.Min(spot.Z - MinZ, MinZ + Extent - spot.Z));
        float strength = Sdf.SmoothStep(0, 2.5f, toEnd);
        return new Texture(
            1 + strength * (0.08f * (grit - 0.6f) + 0.03f * ripple - 0.07f * steps + 0.12f * (drift - 0.47f)),
            0.94f + 0.07f * grit + 0.08f * (drift - 0.45f),
            blown);
    }

    private static float Grit(Spot spot)
        => Noise.At(spot.X * 75, spot.Z * 75) * 0.6f + Noise.At(spot.X * 38, spot.Z * 38) * 0.4f;

    private float Cover(float distance) => Ink.Cover(distance, _pixelSize);

    private Vector3 FieldColour(Spot spot)
    {
        Vector3 colour = _court.Inside;
        if (spot.ThreePoint > 0)
        {
            // A sunburst around the rim, so that the outside is not one dull field.
            float angle = MathF.Atan2(spot.X, RimZ - spot.Z) * 180 / MathF.PI;
            float ray = MathF.Abs((angle + 360) % 24 - 12) - 6;
            colour = Vector3.Lerp(_court.Outside, _court.Rays, Cover(ray * 0.05f));
        }

        colour = Vector3.Lerp(colour, _court.Band, Cover(MathF.Abs(spot.ToRim - 4.6f) - 0.55f));
        colour = Vector3.Lerp(colour, _court.Key, Cover(spot.Key));
        float freeThrowHalf = MathF.Max(spot.FreeThrowCentre - CircleRadius, spot.Z - FreeThrowLine);
        colour = Vector3.Lerp(colour, _court.Circle, Cover(freeThrowHalf));
        return Vector3.Lerp(colour, _court.Key, Cover(spot.MiddleCentre - CircleRadius));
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

    /// <summary>Baked lamp light, and the dark under the benches and around the pole.</summary>
    private Vector3 Light(Spot spot)
    {
        float pool = MathF.Exp(-(spot.X * spot.X / 88 + (spot.Z - 7.8f) * (spot.Z - 7.8f) / 70));
        Vector3 light = _court.FloorLight + _court.LampPool * pool;
        bool underBench = spot.Side is > 1.7f and < 9.8f && spot.Z is > 14.6f and < 17;
        float fromPole = spot.X * spot.X + (spot.Z - PoleZ) * (spot.Z - PoleZ);
        return light * (underBench ? 0.72f : 1) * (1 - 0.45f * MathF.Exp(-fromPole * 3));
    }
}
