/*
 * Describes each hair style as a signed distance field: negative inside the hair, positive
 * outside, zero on its surface. HeadSurface calls Distance with a point already moved and scaled
 * into the space of the average head, and multiplies the result by the head's size. Distance picks
 * one recipe by style; many recipes lay Cap over the skull and blend ellipsoids, capsules or boxes
 * onto it, while others bring a large shape of their own and carve the face out of it. Nothing is
 * stored between calls; +x is the character's right, +y is up and the face looks along +z.
 */
using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>Every kind of hair, in metres around the centre of an average head.</summary>
internal static class HairSurface
{
    /// <summary>
    /// In radians, about 137.5 degrees. Spikes turned by it one after another do not fall into
    /// rows.
    /// </summary>
    private const float GoldenAngle = 2.39996f;

    /// <summary>
    /// A little larger than the skull ellipsoid in HeadSurface.Skin, 0.100 against 0.098 in half
    /// width. Change the two together, or skin shows through the thinnest caps.
    /// </summary>
    private static readonly Vector3 s_skull = new(0, 0.040f, -0.014f);
    private static readonly Vector3 s_skullSize = new(0.100f, 0.109f, 0.119f);

    /// <summary>
    /// Bald answers a constant 1, a metre outside everywhere, so no surface arises near the head.
    /// Fade has no arm of its own and gets the last one, a cap of at most 6.5 mm, as would a new
    /// style without a recipe. The last argument of Union, Intersect and Subtract sets how widely
    /// two shapes melt together.
    /// </summary>
    public static float Distance(HairStyle style, Vector3 q) => style switch
    {
        HairStyle.Bald => 1,
        HairStyle.Afro => Afro(q, new(0, 0.082f, -0.030f), new(0.158f, 0.142f, 0.148f)),
        HairStyle.Curls => Curls(q),
        HairStyle.FlatTop => FlatTop(q),
        HairStyle.Spikes => Spikes(q),
        HairStyle.Locs => Locs(q),
        HairStyle.Bun => Union(Cap(q, 0.009f), Sphere(q, new(0, 0.150f, -0.075f), 0.048f), 0.012f),
        HairStyle.Buns
            => Union(Cap(q, 0.010f), Sphere(BodySurface.ToRightSide(q), new(0.082f, 0.142f, -0.020f), 0.041f), 0.010f),
        HairStyle.Ponytail => Ponytail(q),
        HairStyle.Braids => Braids(q),
        HairStyle.Bob => Curtain(q, 0.104f, 0.088f),
        HairStyle.Long => Union(Sheet(q, 0.116f, 0.120f, 0.076f), Back(q), 0.03f),
        HairStyle.Mohawk => Mohawk(q),
        HairStyle.Undercut => Undercut(q),
        HairStyle.Pixie => Pixie(q),
        HairStyle.Plaits => Plaits(q),
        HairStyle.Plait => Plait(q),
        HairStyle.Veil => Union(Sheet(q, 0.118f, 0.150f, 0.052f), Back(q), 0.03f),
        HairStyle.TopKnot => TopKnot(q),
        HairStyle.Mop => Mop(q),
        HairStyle.Wedge => Wedge(q),
        HairStyle.Tower => Tower(q),
        HairStyle.Rolls => Rolls(q),
        HairStyle.Flame => Flame(q),
        HairStyle.Slick => Slick(q),
        HairStyle.HighTail => HighTail(q),
        HairStyle.Parting => Parting(q),
        HairStyle.Mane => Mane(q),
        HairStyle.HalfUp => Union(
            Union(Sheet(q, 0.112f, 0.120f, 0.084f), Back(q), 0.03f), Sphere(q, new(0, 0.142f, -0.112f), 0.048f), 0.010f),
        _ => Cap(q, 0.0065f),
    };

    /// <summary>Hair that follows the skull, cut off at the hairline.</summary>
    private static float Cap(Vector3 q, float thickness)
    {
        // The lowest height that hair reaches, which depends on how far forward the point is:
        // 0.072 from z = 0.060 forwards, falling to -0.012 at z = 0.026. The edges are given in
        // falling order because the blend grows toward the back.
        float hairline = 0.072f + (-0.012f - 0.072f) * SmoothStep(0.060f, 0.026f, q.Z); // forehead to sideburn
        hairline += (-0.058f - hairline) * SmoothStep(-0.015f, -0.075f, q.Z); // and down to the nape
        // Tapers to a tenth toward the neck, so the edge at the nape lies close to the skin: a cap
        // of 0.010 keeps that thickness above y = 0.07 but has only 0.001 below y = -0.05.
        thickness *= SmoothStep(-0.05f, 0.07f, q.Y) * 0.9f + 0.1f;
        // The second shape is negative above the hairline, so the intersection keeps just the hair
        // over it.
        return Intersect(Ellipsoid(q, s_skull, s_skullSize + new Vector3(thickness)), hairline - q.Y, 0.005f);
    }

    private static float Afro(Vector3 q, Vector3 centre, Vector3 size)
    {
        // The product of three sines makes rounded lumps of up to 4.5 mm, one wave being 2π / 95,
        // or about 66 mm. Added to a distance, it pushes the surface in and out.
        float curls = 0.0045f * MathF.Sin(q.X * 95) * MathF.Sin(q.Y * 95 + 1) * MathF.Sin(q.Z * 95);
        float d = Ellipsoid(q, centre, size) + curls;
        // There is no Cap beneath, so this ellipsoid in front of the head is what keeps the face
        // free.
        float face = Ellipsoid(q, new(0, -0.040f, 0.125f), new(0.098f, 0.105f, 0.125f));
        return Subtract(d, face, 0.012f);
    }

    /// <summary>A loose heap on top, short at the sides.</summary>
    private static float Curls(Vector3 q)
    {
        // Different frequencies and phases on the three axes keep the lumps from looking like a
        // regular grid.
        float wild = 0.009f * MathF.Sin(q.X * 62 + 1) * MathF.Sin(q.Y * 58) * MathF.Sin(q.Z * 60 + 2);
        float heap = Ellipsoid(q, new(0.006f, 0.108f, 0.004f), new(0.112f, 0.076f, 0.122f)) + wild;
        return Union(Cap(q, 0.010f), heap, 0.016f);
    }

    private static float FlatTop(Vector3 q)
    {
        // The size depends on the point itself: the half width is 0.102 at y = 0.10 and 0.114 at y
        // = 0.20. The result is therefore only near a true distance, which holds as long as the
        // slope stays gentle.
        Vector3 halfSize = new(0.090f + q.Y * 0.12f, 0.062f, 0.098f); // wider toward the top
        float block = RoundBox(q, new(0, 0.135f, -0.012f), halfSize, 0.022f);
        // Negative below a plane that leans forward: it cuts at 0.182 where z is 0.1 and at 0.202
        // where z is -0.1.
        float top = q.Y - 0.192f + q.Z * 0.10f;
        return Union(Cap(q, 0.009f), Intersect(block, top, 0.01f), 0.015f);
    }

    /// <summary>Spikes in sunflower order, which spaces them evenly, all swept the same way.</summary>
    private static float Spikes(Vector3 q)
    {
        float d = Cap(q, 0.014f);
        for (int i = 0; i < 17; i++)
        {
            float around = i * GoldenAngle;
            // The angle from the crown grows with the square root, which gives each spike about
            // the same area of scalp: 0.16 radians for the first, 1.21 for the last.
            float down = 0.30f * MathF.Sqrt(i + 0.3f);
            Vector3 outward = Vector3.Normalize(new Vector3(
                MathF.Sin(down) * MathF.Cos(around),
                MathF.Cos(down),
                MathF.Sin(down) * MathF.Sin(around) - 0.05f));
            bool onForehead = outward.Z > 0.8f && outward.Y < 0.45f;
            if (outward.Y < 0.12f || onForehead)
            {
                continue;
            }

            // Roots lie on an ellipsoid smaller than the skull, so the wide ends are buried and no
            // gap opens under them.
            Vector3 root = new Vector3(0, 0.045f, -0.014f) + outward * new Vector3(0.088f, 0.097f, 0.106f);
            // Between 0.028 and 0.072, varied by a sine and not at random, so that each call sees
            // the same spikes.
            float length = 0.050f + 0.022f * MathF.Sin(i * 2.7f);
            // The constant part bends each direction up, forward and to the right. Normalizing
            // before the multiplication keeps the length as chosen above.
            Vector3 tip = root + Vector3.Normalize(outward * 0.75f + new Vector3(0.22f, 0.45f, 0.42f)) * length;
            d = Union(d, Capsule(q, root, tip, 0.034f, 0.005f), 0.016f);
        }

        return d;
    }

    /// <summary>Strands from the parting over the skull and down to the shoulders, with the face left open.</summary>
    private static float Locs(Vector3 q)
    {
        float d = Cap(q, 0.010f);
        for (int i = 0; i < 15; i++)
        {
            // Fifteen strands fan out from a little in front of the right ear, round the back, to
            // the same place on the left. The extra 0.7 radians are shared by both ends; a larger
            // share would bring strands into the face.
            float around = -0.35f + i * (MathF.PI + 0.7f) / 14;
            float cosine = MathF.Cos(around);
            float sine = MathF.Sin(around);
            // The remainders of i stagger neighbouring strands: temples alternate by 12 mm, and
            // tips end at -0.085, -0.101 or -0.117 in turn.
            Vector3 temple = new(cosine * 0.104f, 0.040f + 0.012f * (i % 2), -sine * 0.118f - 0.008f);
            Vector3 parting = new(temple.X * 0.35f, 0.146f, temple.Z * 0.35f);
            Vector3 tip = new(
                cosine * (0.124f + 0.008f * (i % 3)),
                -0.085f - 0.016f * (i * 7 % 3),
                -sine * 0.135f - 0.012f);
            float strand = MathF.Min(
                Capsule(q, parting, temple, 0.017f, 0.0165f),
                Capsule(q, temple, tip, 0.0165f, 0.0135f));
            d = Union(d, strand, 0.005f);
        }

        return d;
    }

    private static float Ponytail(Vector3 q)
    {
        // Three capsules in a chain. Each starts at the point and radius where the one before
        // ends, so a plain minimum shows no step; move a joint in both places.
        float tail = MathF.Min(
            Capsule(q, new(0, 0.092f, -0.128f), new(0, 0.078f, -0.182f), 0.026f, 0.036f),
            MathF.Min(
                Capsule(q, new(0, 0.078f, -0.182f), new(0, -0.030f, -0.212f), 0.036f, 0.034f),
                Capsule(q, new(0, -0.030f, -0.212f), new(0.012f, -0.150f, -0.196f), 0.034f, 0.010f)));
        return Union(Cap(q, 0.011f), tail, 0.012f);
    }

    /// <summary>Two of them, from behind the ears down to the shoulders.</summary>
    private static float Braids(Vector3 q)
    {
        // Folding the point over to the right side makes one braid serve for both.
        Vector3 p = BodySurface.ToRightSide(q);
        float d = Cap(q, 0.010f);
        Vector3 from = new(0.088f, 0.002f, -0.070f);
        Vector3 to = new(0.112f, -0.185f, -0.052f);
        for (int i = 0; i < 7; i++)
        {
            float down = i / 6f;
            // Beads shrink from 0.0255 to 0.0155. Their centres are about 0.032 apart, less than
            // two radii together, so they overlap and leave a waist between them.
            float size = 0.0255f - 0.010f * down * down;
            d = Union(d, Sphere(p, Vector3.Lerp(from, to, down), size), 0.008f);
        }

        return d;
    }

    /// <summary>Hair that hangs around the head down to a length, open at the face.</summary>
    private static float Curtain(Vector3 q, float width, float length)
    {
        float top = Ellipsoid(q, new(0, 0.044f, -0.018f), new(width + 0.012f, 0.122f, 0.136f));
        // A distance measured in radii of an oval, 0 on its edge; the factor 0.115, near the mean
        // radius, turns it roughly into metres for the blends below.
        float hang = new Vector2(q.X / (width + 0.010f), (q.Z + 0.024f) / 0.126f).Length() - 1;
        // The larger of the two is negative only between y = -length and y = 0.060, which limits
        // the hanging part to that band.
        hang = Intersect(hang * 0.115f, MathF.Max(q.Y - 0.060f, -length - q.Y), 0.020f);
        float d = Union(top, hang, 0.02f);
        d = Intersect(d, -length - q.Y, 0.015f);
        float face = Ellipsoid(q, new(0, -0.046f, 0.128f), new(0.088f, 0.116f, 0.126f));
        return Subtract(d, face, 0.014f);
    }

    /// <summary>
    /// The mass of hair behind the shoulders. It is joined after Sheet has made its cut, so it goes
    /// on down to about y = -0.22 where Sheet ends at -0.120 or -0.150.
    /// </summary>
    private static float Back(Vector3 q) => RoundBox(q, new(0, -0.090f, -0.098f), new(0.094f, 0.130f, 0.034f), 0.030f);

    private static float Mohawk(Vector3 q)
    {
        float ridge = Ellipsoid(q, new(0, 0.058f, -0.016f), new(0.160f, 0.158f, 0.158f));
        // Teeth follow the angle around the head as seen from the side. The factor has to be a
        // whole number, or the wave would break where the angle jumps from π to -π.
        float teeth = 0.010f * MathF.Sin(MathF.Atan2(q.Z + 0.016f, q.Y - 0.05f) * 13);
        ridge = Intersect(ridge + teeth, MathF.Abs(q.X) - 0.021f, 0.012f);
        // Keeps the ridge above 0.055 at the front, but lets it run lower behind: at z = -0.12 the
        // limit is -0.005.
        ridge = Intersect(ridge, 0.055f + 0.5f * MathF.Min(0, q.Z) - q.Y, 0.01f);
        return Union(Cap(q, 0.004f), ridge, 0.010f);
    }

    /// <summary>Shaved at the sides, swept over on top.</summary>
    private static float Undercut(Vector3 q)
    {
        float top = Ellipsoid(q, new(0.014f, 0.106f, 0.000f), new(0.090f, 0.064f, 0.122f));
        float quiff = Capsule(q, new(-0.050f, 0.128f, 0.078f), new(0.062f, 0.146f, 0.084f), 0.030f, 0.036f);
        return Union(Cap(q, 0.004f), Union(top, quiff, 0.03f), 0.010f);
    }

    /// <summary>Short, with a fringe to one side.</summary>
    private static float Pixie(Vector3 q)
    {
        // Both capsules meet at one point with radius 0.020 and sweep from the left of the
        // forehead to the right temple.
        float fringe = MathF.Min(
            Capsule(q, new(-0.066f, 0.104f, 0.070f), new(0.030f, 0.082f, 0.108f), 0.024f, 0.020f),
            Capsule(q, new(0.030f, 0.082f, 0.108f), new(0.090f, 0.034f, 0.066f), 0.020f, 0.010f));
        float nape = Ellipsoid(q, new(0, -0.004f, -0.070f), new(0.082f, 0.072f, 0.062f));
        return Union(Union(Cap(q, 0.016f), fringe, 0.018f), nape, 0.02f);
    }

    private static float Plaits(Vector3 q)
    {
        Vector3 p = BodySurface.ToRightSide(q);
        float d = Cap(q, 0.011f);
        for (int i = 0; i < 6; i++)
        {
            float down = i / 5f;
            // Height falls with the square of the way down while the sine carries the knots
            // outward early, so the plait first stands off the head and then drops. The sixth knot
            // is smaller and ends it.
            Vector3 knot = new(0.100f + 0.076f * MathF.Sin(down * 1.9f), 0.004f - 0.150f * down * down, -0.030f);
            d = Union(d, Sphere(p, knot, i == 5 ? 0.024f : 0.035f), 0.006f);
        }

        return d;
    }

    /// <summary>Wound round the head like the rim of a basket before it goes down the back.</summary>
    private static float Plait(Vector3 q)
    {
        float around = MathF.Atan2(q.X, q.Z + 0.014f);
        // Roughly the metres to an oval around the head, which together with the height gives the
        // distance to a ring.
        float wide = (new Vector2(q.X / 0.100f, (q.Z + 0.014f) / 0.114f).Length() - 1) * 0.106f;
        // The ring sits at 0.092 and higher toward the back. Its radius swells from 0.030 to 0.037
        // in fourteen bumps, since the absolute value doubles the seven waves; a whole number
        // closes them behind the head.
        float rim = new Vector2(wide, q.Y - 0.092f + 0.10f * q.Z).Length() - 0.030f
            - 0.007f * MathF.Abs(MathF.Sin(around * 7));
        float nape = Capsule(q, new(0, 0.060f, -0.122f), new(0, -0.120f, -0.122f), 0.034f, 0.038f);
        return Union(Cap(q, 0.012f), MathF.Min(rim, nape), 0.008f);
    }

    private static float TopKnot(Vector3 q)
    {
        float strip = Ellipsoid(q, new(0, 0.092f, -0.008f), new(0.064f, 0.070f, 0.116f));
        float knot = Ellipsoid(q, new(0, 0.196f, -0.030f), new(0.050f, 0.044f, 0.050f));
        return Union(Cap(q, 0.004f), Union(strip, knot, 0.014f), 0.008f);
    }

    private static float Mop(Vector3 q)
    {
        // Lumps four times as deep as those of the Afro and nearly twice as long, on a heap that
        // replaces the Cap.
        float curls = 0.018f * MathF.Sin(q.X * 52 + 0.6f) * MathF.Sin(q.Y * 52) * MathF.Sin(q.Z * 52 + 1);
        float heap = Ellipsoid(q, new(0, 0.084f, -0.026f), new(0.176f, 0.134f, 0.158f)) + curls;
        return Subtract(heap, Ellipsoid(q, new(0, -0.050f, 0.130f), new(0.104f, 0.112f, 0.120f)), 0.012f);
    }

    private static float Wedge(Vector3 q)
    {
        // Ends at y = -0.050 at the back and at -0.135 beside the chin, which makes the two
        // points. The width also grows by 0.30 for each metre below y = 0.03.
        float length = 0.050f + 0.085f * SmoothStep(-0.090f, 0.070f, q.Z);
        return Sheet(q, 0.116f + 0.30f * MathF.Max(0, 0.03f - q.Y), length, 0.052f);
    }

    /// <summary>Straight hair down to a length, cut square round the face from the fringe downwards.</summary>
    private static float Sheet(Vector3 q, float width, float length, float fringe)
    {
        float top = Ellipsoid(q, new(0, 0.044f, -0.018f), new(0.122f, 0.120f, 0.136f));
        float hang = (new Vector2(q.X / width, (q.Z + 0.018f) / 0.130f).Length() - 1) * 0.115f;
        float d = Union(top, Intersect(hang, q.Y - 0.060f, 0.02f), 0.02f);
        d = Intersect(d, -length - q.Y, 0.006f);
        // The box hangs its own half height below the fringe, so its upper edge follows that
        // value: a fringe of 0.076 puts the centre at -0.074. The narrow blend keeps the cut
        // crisp.
        return Subtract(d, RoundBox(q, new(0, fringe - 0.150f, 0.120f), new(0.082f, 0.150f, 0.110f), 0.02f), 0.006f);
    }

    private static float Tower(Vector3 q)
    {
        Vector3 halfSize = new(0.094f + MathF.Max(0, q.Y) * 0.03f, 0.120f, 0.100f);
        float curls = 0.005f * MathF.Sin(q.X * 85) * MathF.Sin(q.Y * 85) * MathF.Sin(q.Z * 85);
        float block = RoundBox(q, new(0, 0.142f, -0.012f), halfSize, 0.034f) + curls;
        // Pads over the ears join the cap to the block, which is trimmed by a plane that falls
        // steeply toward the front.
        float sides = RoundBox(
            BodySurface.ToRightSide(q), new(0.094f, 0.034f, -0.020f), new(0.018f, 0.060f, 0.066f), 0.016f);
        return Union(Union(Cap(q, 0.010f), sides, 0.01f), Intersect(block, q.Y - 0.246f + q.Z * 0.24f, 0.016f), 0.015f);
    }

    private static float Rolls(Vector3 q)
    {
        Vector3 p = BodySurface.ToRightSide(q);
        // Its inner end, at x = 0.086, lies within the cap, so the roll is attached and does not
        // float.
        float roll = Ellipsoid(p, new(0.138f, 0.028f, -0.016f), new(0.052f, 0.068f, 0.068f));
        return Union(Cap(q, 0.011f), roll, 0.006f);
    }

    private static float Flame(Vector3 q)
    {
        float d = Union(Cap(q, 0.012f), Ellipsoid(q, new(0, 0.098f, 0.004f), new(0.094f, 0.068f, 0.112f)), 0.01f);
        // The tallest tongue comes first, and three lower ones lean right, left and back. All
        // start deep in the heap and taper to 4 mm.
        d = Union(d, Capsule(q, new(0, 0.130f, 0.050f), new(0.020f, 0.290f, 0.010f), 0.052f, 0.004f), 0.022f);
        d = Union(d, Capsule(q, new(0.050f, 0.120f, 0.000f), new(0.104f, 0.232f, -0.026f), 0.044f, 0.004f), 0.018f);
        d = Union(d, Capsule(q, new(-0.050f, 0.120f, 0.000f), new(-0.084f, 0.240f, -0.030f), 0.044f, 0.004f), 0.018f);
        return Union(d, Capsule(q, new(0, 0.110f, -0.070f), new(-0.010f, 0.216f, -0.132f), 0.044f, 0.004f), 0.018f);
    }

    private static float Slick(Vector3 q)
    {
        // Depends on x alone, so the grooves run from front to back like the marks of a comb.
        float combed = 0.004f * MathF.Sin(q.X * 110);
        float top = Ellipsoid(q, new(0, 0.092f, -0.022f), new(0.100f, 0.084f, 0.130f)) + combed;
        float flick = Capsule(q, new(0, 0.000f, -0.118f), new(0, -0.070f, -0.176f), 0.046f, 0.008f);
        return Union(Cap(q, 0.008f), Union(top, flick, 0.03f), 0.010f);
    }

    private static float HighTail(Vector3 q)
    {
        // Chained like Ponytail: each joint repeats the point and radius of the one before.
        float tail = MathF.Min(
            Capsule(q, new(0, 0.140f, -0.060f), new(0, 0.212f, -0.092f), 0.026f, 0.040f),
            MathF.Min(
                Capsule(q, new(0, 0.212f, -0.092f), new(0, 0.160f, -0.196f), 0.040f, 0.050f),
                Capsule(q, new(0, 0.160f, -0.196f), new(0, -0.070f, -0.236f), 0.050f, 0.008f)));
        return Union(Cap(q, 0.010f), tail, 0.010f);
    }

    private static float Parting(Vector3 q)
    {
        float wide = Ellipsoid(q, new(-0.022f, 0.096f, 0.006f), new(0.092f, 0.066f, 0.118f));
        float narrow = Ellipsoid(q, new(0.080f, 0.076f, 0.004f), new(0.036f, 0.060f, 0.100f));
        // The plain minimum leaves a sharp crease where the two halves meet, and that crease is
        // the parting; a smooth union would fill it.
        return Union(Cap(q, 0.009f), MathF.Min(wide, narrow), 0.006f);
    }

    private static float Mane(Vector3 q)
    {
        // Adding x inside the second sine slants the waves.
        float wild = 0.022f * MathF.Sin(q.X * 34 + 1) * MathF.Sin(q.Y * 30 + q.X * 12) * MathF.Sin(q.Z * 33);
        float top = Ellipsoid(q, new(0, 0.066f, -0.034f), new(0.168f, 0.132f, 0.150f));
        float sides = Ellipsoid(q, new(0, -0.044f, -0.060f), new(0.206f, 0.112f, 0.116f));
        float d = Union(top, sides, 0.04f) + wild;
        // Carved after the waves are added, so they do not reach the rim of the face.
        return Subtract(d, Ellipsoid(q, new(0, -0.046f, 0.120f), new(0.096f, 0.118f, 0.130f)), 0.014f);
    }
}
