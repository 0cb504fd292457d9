/*
 * Models headwear as signed distances, negative inside, with y upwards and z towards the face.
 * Distance picks a shape by gear; gear without a case of its own, such as Headband, gets a plain
 * band. Some shapes grow from Shell, the enlarged skull, others follow the scalp distance that the
 * caller passes in, and a few combine both. Covers and Accent test the same point against heights
 * and radii that belong to these shapes, so their numbers must move along with them. Nothing is
 * stored between calls.
 */
using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>Things worn on the head, in metres around the centre of an average head.</summary>
internal static class GearSurface
{
    /// <summary>
    /// Centre and radii behind Shell. Other shapes repeat the z of -0.012 as a plain number, so
    /// moving the skull means moving them too.
    /// </summary>
    private static readonly Vector3 s_skull = new(0, 0.036f, -0.012f);
    private static readonly Vector3 s_skullSize = new(0.101f, 0.110f, 0.120f);

    /// <summary>A thing on a head, whose scalp is as far away as given: skin, and hair where it lies flat.</summary>
    public static float Distance(Gear gear, Vector3 q, float scalp) => gear switch
    {
        Gear.Cap => MathF.Min(Cap(q), Intersect(scalp - 0.008f, 0.052f - q.Y, 0.004f)),
        Gear.Beanie => MathF.Min(Beanie(q), Intersect(scalp - 0.012f, 0.036f - q.Y, 0.006f)),
        Gear.Bandana => Bandana(q, scalp),
        Gear.Glasses => Glasses(q),
        Gear.BackCap => MathF.Min(Cap(Turned(q)), Intersect(scalp - 0.008f, 0.052f - q.Y, 0.004f)),
        Gear.StrawHat => StrawHat(q),
        Gear.ChefHat => ChefHat(q),
        Gear.HardHat => HardHat(q),
        Gear.PeakedCap => PeakedCap(q),
        Gear.Visor => Visor(q, scalp),
        Gear.HeadScarf => HeadScarf(q, scalp),
        Gear.SwimCap => Intersect(scalp - 0.011f, 0.030f + 0.5f * MathF.Min(0, q.Z) - q.Y, 0.005f),
        Gear.Headphones => Headphones(q),
        Gear.Shades => Intersect(
            Intersect(Shell(q, 0.022f), MathF.Abs(q.Y - 0.002f) - 0.020f, 0.008f), -0.02f - q.Z, 0.01f),
        Gear.Monocle => Monocle(q),
        Gear.Feather => Feather(q),
        Gear.Ribbons => Ribbons(q),
        Gear.Goggles => Goggles(q, scalp),
        Gear.DivingMask => DivingMask(q, scalp),
        _ => Intersect(scalp - 0.0085f, MathF.Abs(q.Y - 0.062f - q.Z * 0.08f) - 0.0175f, 0.006f),
    };

    /// <summary>Where hair is pressed flat or tucked away; a bun or a tail sticks out.</summary>
    public static bool Covers(Gear gear, Vector3 q) => gear switch
    {
        Gear.Cap or Gear.BackCap => q.Y > 0.056f && Shell(q, 0.200f) < 0,
        Gear.Beanie => q.Y > 0.040f && Shell(q, 0.200f) < 0,
        Gear.StrawHat or Gear.ChefHat or Gear.HardHat or Gear.PeakedCap => q.Y > 0.054f && Shell(q, 0.140f) < 0,
        Gear.HeadScarf => q.Y > 0.040f + 0.4f * MathF.Min(0, q.Z) && Shell(q, 0.140f) < 0,
        Gear.SwimCap => Shell(q, 0.140f) < 0,
        _ => false,
    };

    /// <summary>Whether something sits on the skin, with no hair between.</summary>
    public static bool Tucks(Gear gear)
        => gear is Gear.Cap or Gear.Beanie or Gear.BackCap or Gear.HeadScarf or Gear.SwimCap;

    /// <summary>How far inside a part in the second colour a point lies.</summary>
    public static float Accent(Gear gear, Vector3 q) => gear switch
    {
        Gear.StrawHat => 0.030f - MathF.Abs(q.Y - 0.080f) - MathF.Max(0, new Vector2(q.X, q.Z).Length() - 0.142f) * 4,
        Gear.ChefHat => 0.126f - q.Y,
        Gear.HardHat => 0.030f - MathF.Abs(q.X),
        Gear.PeakedCap => q.Z < 0 || q.Y < 0.06f ? 0 : 0.042f - new Vector2(q.X, q.Y - 0.102f).Length(),
        Gear.SwimCap => 0.026f - MathF.Abs(q.X),
        Gear.Headphones => 0.046f - new Vector2(q.Y + 0.004f, q.Z + 0.006f).Length()
            + MathF.Min(0, MathF.Abs(q.X) - 0.140f) * 9,
        Gear.Goggles => 0.034f - Lens(q, 0.092f),
        Gear.Shades => q.Z < 0.05f ? 0 : 0.020f - MathF.Abs(q.Y - 0.002f),
        Gear.DivingMask => 0.010f - RoundBox(q, new(0, 0.002f, 0.14f), new(0.064f, 0.026f, 0.05f), 0.02f),
        Gear.Feather => q.Y - 0.200f,
        Gear.Ribbons => q.X * 4,
        _ => 0,
    };

    /// <summary>The skull, grown by a thickness.</summary>
    public static float Shell(Vector3 q, float thickness)
        => Ellipsoid(q, s_skull, s_skullSize + new Vector3(thickness));

    private static float Cap(Vector3 q)
    {
        float dome = Intersect(Shell(q, 0.022f), 0.050f - q.Y, 0.006f);
        // Zero on the middle surface of the brim, which drops to the sides and the front: 0.062
        // high at x = 0, z = 0.10, but about 0.041 at x = 0.07.
        float arch = q.Y - 0.062f + 4.2f * q.X * q.X + 0.22f * (q.Z - 0.10f);
        float brim = new Vector2(q.X / 0.078f, (q.Z - 0.115f) / 0.092f).Length() - 1;
        // The ratio has no unit; 0.08, close to both radii of the brim, turns it roughly into
        // metres so that it can be blended with the other distances.
        brim = Intersect(brim * 0.08f, MathF.Abs(arch) - 0.0065f, 0.004f);
        // The button sits on the top of the dome: 0.036 + 0.110 + 0.022 = 0.168. A thicker dome
        // would swallow it.
        return Union(Union(dome, brim, 0.006f), Sphere(q, new(0, 0.168f, -0.012f), 0.011f), 0.004f);
    }

    private static float Beanie(Vector3 q)
    {
        // A whole number of waves, so the pattern meets itself where the angle jumps from pi to
        // -pi behind the head.
        float ribs = 0.0022f * MathF.Sin(MathF.Atan2(q.X, q.Z + 0.012f) * 26);
        float dome =
            Intersect(Ellipsoid(q, new(0, 0.052f, -0.018f), new(0.123f, 0.130f, 0.142f)), 0.034f - q.Y, 0.006f);
        float cuff = Intersect(Shell(q, 0.031f) + ribs, MathF.Abs(q.Y - 0.056f) - 0.021f, 0.008f);
        return Union(dome, cuff, 0.004f);
    }

    /// <summary>Tied behind the head, with two loose ends.</summary>
    private static float Bandana(Vector3 q, float scalp)
    {
        // The edge is level in front and sinks behind the middle, from 0.058 to about 0.013 at z =
        // -0.13, just below the centre of the knot.
        float cloth = Intersect(scalp - 0.007f, 0.058f + 0.35f * MathF.Min(0, q.Z) - q.Y, 0.005f);
        float knot = Sphere(q, new(0, 0.016f, -0.142f), 0.018f);
        float ends = MathF.Min(
            Capsule(q, new(0, 0.014f, -0.146f), new(-0.034f, -0.058f, -0.172f), 0.012f, 0.007f),
            Capsule(q, new(0, 0.014f, -0.146f), new(0.030f, -0.072f, -0.166f), 0.012f, 0.007f));
        return Union(Union(cloth, knot, 0.01f), ends, 0.006f);
    }

    private static float Glasses(Vector3 q)
    {
        Vector3 p = BodySurface.ToRightSide(q);
        Vector3 lens = p - new Vector3(0.037f, -0.001f, 0.121f);
        float ring = MathF.Abs(new Vector2(lens.X, lens.Y * 1.15f).Length() - 0.0285f);
        // A tube round the lens outline. The 0.28 sweeps the frame back with the curve of the
        // face, by 0.008 at the outer edge.
        float frame = new Vector2(ring, lens.Z + lens.X * 0.28f).Length() - 0.0058f;
        float bridge = Capsule(p, new(0, 0.003f, 0.130f), new(0.010f, 0.003f, 0.127f), 0.0050f, 0.0050f);
        float temple = Capsule(p, new(0.066f, 0.003f, 0.111f), new(0.108f, 0.006f, 0.000f), 0.0052f, 0.0052f);
        return MathF.Min(MathF.Min(frame, bridge), temple);
    }

    /// <summary>
    /// Half a turn about the upright axis through the skull's centre: z = -0.012 maps to itself,
    /// and a point at -0.139 reads the cap at 0.115, in the middle of the brim. Distances stay true
    /// because nothing is stretched.
    /// </summary>
    private static Vector3 Turned(Vector3 q) => new(-q.X, q.Y, -0.024f - q.Z);

    private static float Brim(Vector3 q, Vector2 size, float height, float thickness)
    {
        float round = new Vector2(q.X / size.X, (q.Z + 0.012f) / size.Y).Length() - 1;
        // Scaling by the smaller radius keeps the value from overstating the distance outside the
        // outline. The height may vary with the point, as the straw hat's does; the thickness
        // counts to either side of it.
        return Intersect(round * MathF.Min(size.X, size.Y), MathF.Abs(q.Y - height) - thickness, 0.005f);
    }

    private static float StrawHat(Vector3 q)
    {
        float squared = (q.X * q.X) + (q.Z * q.Z);
        float waves = 0.010f * MathF.Sin((2 * MathF.Atan2(q.Z, q.X)) + 0.8f);
        // The brim rises to the front and droops with the square of the distance from the middle,
        // by 0.018 at 0.2.
        float brim = Brim(q, new(0.258f, 0.236f), 0.074f + waves + (0.16f * q.Z) - (0.45f * squared), 0.0085f);
        // Uncut, the shell would reach 0.180; the limit of 0.166 gives the crown its flat top.
        float crown = Intersect(Shell(q, 0.034f), MathF.Max(0.050f - q.Y, q.Y - 0.166f), 0.014f);
        return Union(brim, crown, 0.008f);
    }

    private static float ChefHat(Vector3 q)
    {
        float around = MathF.Atan2(q.X, q.Z + 0.012f);
        float wide = new Vector2(q.X / 0.122f, (q.Z + 0.012f) / 0.138f).Length() * 0.122f - 0.122f;
        float band = Intersect(wide, MathF.Abs(q.Y - 0.094f) - 0.046f, 0.006f);
        float folds = 0.008f * MathF.Sin(around * 9);
        // The puff starts at about 0.136, below the band's upper edge of 0.140, so the two overlap
        // and blend into one piece.
        float puff = Ellipsoid(q, new(0, 0.240f, -0.016f), new(0.160f, 0.104f, 0.164f)) + folds;
        return Union(band, puff, 0.02f);
    }

    private static float HardHat(Vector3 q)
    {
        float dome = Intersect(Shell(q, 0.036f), 0.052f - q.Y, 0.004f);
        float ridge = Intersect(Intersect(Shell(q, 0.050f), MathF.Abs(q.X) - 0.020f, 0.006f), 0.060f - q.Y, 0.004f);
        // Shifted forwards, the brim reaches 0.206 in front but only 0.178 behind.
        float brim = Brim(q - new Vector3(0, 0, 0.026f), new(0.152f, 0.192f), 0.058f, 0.0085f);
        return Union(Union(dome, ridge, 0.004f), brim, 0.008f);
    }

    private static float PeakedCap(Vector3 q)
    {
        float tilted = q.Y - (0.30f * q.Z);
        float band = Intersect(Shell(q, 0.024f), MathF.Abs(q.Y - 0.074f) - 0.030f, 0.005f);
        // Shearing the height by z tips the plate up in front: at z = 0.15 it lies 0.045 higher
        // than in the middle.
        float plate = Ellipsoid(q with { Y = tilted }, new(0, 0.136f, -0.004f), new(0.178f, 0.046f, 0.176f));
        float arch = q.Y - 0.064f + (4.2f * q.X * q.X) + (0.26f * (q.Z - 0.10f));
        float peak = (new Vector2(q.X / 0.086f, (q.Z - 0.108f) / 0.082f).Length() - 1) * 0.08f;
        peak = Intersect(peak, MathF.Abs(arch) - 0.0075f, 0.004f);
        return MathF.Min(Union(band, plate, 0.012f), peak);
    }

    private static float Visor(Vector3 q, float scalp)
    {
        // Open at the top, between 0.042 and 0.082 only, which is why Covers leaves the hair alone
        // here.
        float band = Intersect(scalp - 0.010f, MathF.Abs(q.Y - 0.062f) - 0.020f, 0.006f);
        float arch = q.Y - 0.060f + (3.4f * q.X * q.X) + (0.12f * (q.Z - 0.10f));
        float brim = (new Vector2(q.X / 0.096f, (q.Z - 0.105f) / 0.112f).Length() - 1) * 0.09f;
        return Union(band, Intersect(brim, MathF.Abs(arch) - 0.0075f, 0.004f), 0.005f);
    }

    /// <summary>Round all the hair, with a knot of two ears above the forehead.</summary>
    private static float HeadScarf(Vector3 q, float scalp)
    {
        float folds = 0.004f * MathF.Sin((q.Y * 80) + (q.Z * 50));
        float cloth = Intersect(Shell(q, 0.026f) + folds, 0.046f + (0.45f * MathF.Min(0, q.Z)) - q.Y, 0.006f);
        // A second layer follows the scalp, so that hair bulging through the smooth shell is still
        // covered.
        cloth = MathF.Min(cloth, Intersect(scalp - 0.009f, 0.046f + (0.45f * MathF.Min(0, q.Z)) - q.Y, 0.006f));
        Vector3 p = BodySurface.ToRightSide(q);
        float ear = Capsule(p, new(0.010f, 0.156f, 0.078f), new(0.072f, 0.196f, 0.066f), 0.012f, 0.026f);
        return Union(Union(cloth, Sphere(q, new(0, 0.152f, 0.082f), 0.028f), 0.008f), ear, 0.006f);
    }

    private static float Headphones(Vector3 q)
    {
        Vector3 p = BodySurface.ToRightSide(q);
        float ring = new Vector2(q.X / 0.142f, (q.Y - 0.010f) / 0.170f).Length() - 1;
        // Squeezing z by 0.62 makes the bow a flat strap, about 0.022 to either side instead of
        // 0.0135.
        float bow = new Vector2(ring * 0.15f, (q.Z + 0.010f) * 0.62f).Length() - 0.0135f;
        float cup = new Vector2(p.Y + 0.004f, p.Z + 0.006f).Length() - 0.060f;
        // Only the upper half of the ring is kept; its ends at y = 0 vanish inside the cups.
        return Union(Intersect(bow, -q.Y, 0.004f), Intersect(cup, MathF.Abs(p.X - 0.128f) - 0.030f, 0.012f), 0.006f);
    }

    /// <summary>How far a point is from the middle of the nearer lens, in a row at some height.</summary>
    private static float Lens(Vector3 q, float height)
        => new Vector2(MathF.Abs(q.X) - 0.044f, (q.Y - height) * 1.1f).Length() + (q.Z > 0.05f ? 0 : 1);

    private static float Goggles(Vector3 q, float scalp)
    {
        float strap = Intersect(scalp - 0.008f, MathF.Abs(q.Y - 0.078f) - 0.014f, 0.005f);
        float front = Shell(q, 0.040f);
        // Lens adds a whole metre at z = 0.05 and behind, so no cups appear at the back of the
        // head. Accent uses the same height with radius 0.034 against 0.041 here, which leaves a
        // rim in the first colour.
        float cups = Intersect(Intersect(Lens(q, 0.092f) - 0.041f, front, 0.008f), 0.06f - q.Z, 0.004f);
        return Union(strap, cups, 0.006f);
    }

    private static float DivingMask(Vector3 q, float scalp)
    {
        float strap = Intersect(scalp - 0.014f, MathF.Abs(q.Y - 0.010f) - 0.014f, 0.005f);
        float pane = RoundBox(q, new(0, -0.002f, 0.112f), new(0.086f, 0.044f, 0.036f), 0.024f);
        return Union(strap, pane, 0.008f);
    }

    private static float Monocle(Vector3 q)
    {
        // Not folded to one side as for glasses, so there is one lens only.
        Vector3 lens = q - new Vector3(0.038f, -0.001f, 0.121f);
        float ring = MathF.Abs(new Vector2(lens.X, lens.Y).Length() - 0.032f);
        float frame = new Vector2(ring, lens.Z + (lens.X * 0.28f)).Length() - 0.0070f;
        float chain = Capsule(q, new(0.068f, -0.010f, 0.108f), new(0.098f, -0.120f, 0.060f), 0.0050f, 0.0050f);
        return MathF.Min(frame, chain);
    }

    private static float Feather(Vector3 q)
    {
        Vector3 from = new(0.080f, 0.080f, -0.080f);
        Vector3 to = new(0.150f, 0.310f, -0.150f);
        float along = SegmentFraction(q, from, to);
        Vector3 off = q - Vector3.Lerp(from, to, along);
        // Narrow at both ends and widest, at 0.040, about 37 percent of the way up. The fraction
        // must not be negative, or the power gives NaN.
        float width = 0.010f + (0.030f * MathF.Sin(MathF.PI * MathF.Pow(along, 0.7f)));
        return (new Vector3(off.X / 0.010f, off.Y / width, off.Z / width).Length() - 1) * 0.010f;
    }

    /// <summary>Three long ones on either side, flying backwards.</summary>
    private static float Ribbons(Vector3 q)
    {
        Vector3 p = BodySurface.ToRightSide(q);
        float d = Sphere(p, new(0.130f, 0.120f, -0.020f), 0.026f);
        for (int i = 0; i < 3; i++)
        {
            // The middles step outwards and down, from (0.200, 0.170) to (0.240, 0.030). Both
            // halves have radius 0.013 there, so the joint shows no step.
            Vector3 middle = new(0.200f + (0.020f * i), 0.170f - (0.070f * i), -0.070f);
            Vector3 tip = new(0.270f, 0.150f - (0.100f * i), -0.150f);
            d = MathF.Min(d, Capsule(p, new(0.130f, 0.120f, -0.020f), middle, 0.010f, 0.013f));
            d = MathF.Min(d, Capsule(p, middle, tip, 0.013f, 0.007f));
        }

        return d;
    }
}
