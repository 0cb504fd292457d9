/*
 * Draws debug spheres, sectors and lines on the court. The public static methods pass each call to
 * the overlay's Instance, so without one they do nothing. A keyed shape is copied from its
 * template on the first call, kept in the dictionary of its kind, and found there again by later
 * calls, which move it. The remove methods take it out of the dictionary and destroy it, after
 * which the key starts afresh. Spheres drawn through the overloads with a debug flag enter no
 * dictionary, so no key reaches them.
 */
using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// Shapes on the court, each under a key of its own kind: drawn again, it moves. They are drawn while the overlay is
/// closed too, and hide with it.
/// </content>
public sealed partial class DebugUI
{
    /// <summary>
    /// Also the radius that the sphere template counts as having at scale 1, since Put divides by
    /// it.
    /// </summary>
    public const float SPHERE_RADIUS = 0.5f;

    private const float SphereDepth = 1.5f;
    private const double SecondsOfPassingSphere = 1;
    private const float SectorHeight = 0.1f;
    private const float EllipseHeight = 0.25f;
    /// <summary>
    /// Degrees at which the first point of an ellipse lies, counted from the z axis towards the x
    /// axis.
    /// </summary>
    private const float EllipseBegin = 20;

    /// <summary>
    /// Each kind has its own dictionary, so a sphere, a line and a sector may share a key without
    /// touching each other.
    /// </summary>
    private readonly Dictionary<string, Primitive> spheres = [];
    private readonly Dictionary<string, Ribbon> lines = [];
    private readonly Dictionary<string, CircularSectorMeshRenderer> circularSectors = [];

    public static void Sphere(string key, Vector3 pos) => Sphere(key, pos, SPHERE_RADIUS, Color.White);

    public static void Sphere(string key, Vector3 pos, float radius, Color color)
        => Instance?._Sphere(key, pos, radius, color);

    /// <summary>Shows a sphere for a second, beside all others.</summary>
    public static void Sphere(string key, Vector3 pos, float radius, Color color, bool debug)
        => Instance?.MakeSphere(pos, radius, color).Object.Destroy(SecondsOfPassingSphere);

    /// <summary>Shows a sphere that stays, beside all others.</summary>
    public static void Sphere(Character character, Vector3 pos, float radius, Color color, bool debug)
        => Instance?.m_Sphere(character, pos, radius, color);

    public static void RemoveSphere(string key) => Instance?._RemoveSphere(key);

    /// <summary>Shows a sector that opens from the yaw 0.</summary>
    public static void CircularSector(string key, Vector3 pos, float radius, float degree)
        => Instance?._CircularSector(key, pos, radius, degree, 90 - degree);

    /// <summary>Shows a sector round a yaw.</summary>
    public static void CircularSector(string key, Vector3 pos, float radius, float degree, float beginOffsetDegree)
        => Instance?._CircularSector(key, pos, radius, degree, BeginOf(degree, beginOffsetDegree));

    /// <summary>Shows a sector that turns with a rotation, and keeps its first size.</summary>
    public static void CircularSector(
        string key, Vector3 pos, Quaternion rotation, float radius, float degree, float beginOffsetDegree)
        => Instance?.s_CircularSector(key, pos, rotation, radius, degree, BeginOf(degree, beginOffsetDegree));

    public static void RemoveCircularSector(string key) => Instance?._RemoveCircularSector(key);

    public static void Line(string key, Vector3 start, Vector3 end) => Instance?._Line(key, start, end, null);

    public static void Line(string key, Vector3 start, Vector3 end, Color color)
        => Instance?._Line(key, start, end, color);

    /// <summary>Shows an ellipse over the floor, which keeps its first number of segments.</summary>
    public static void Line(string key, Vector3 position, int segment, float radiusX, float radiusY, Color color)
        => Instance?._Line(key, position, segment, radiusX, radiusY, color);

    public static void RemoveLine(string key) => Instance?._RemoveLine(key);

    /// <summary>Shows the range in which the ball's holder is wide open, while nobody marks him.</summary>
    public static void WideopenRangeDispaly()
    {
        const string Key = "wideopenRange";
        if (Instance is not { wideopenRangeDisplay: true }
            || Ball.Instance?.state is not { behaviour: BallBehaviour.ID.OWNED or BallBehaviour.ID.SHOOT } ball
            || Character.GetByID(ball.charID) is not { } shooter)
        {
            return;
        }

        // Once somebody marks the shooter the sector goes. Removing a key that is not there does
        // nothing, so this can run again and again.
        if (CharacterManager.Current.ExistShootMarkmans(shooter))
        {
            RemoveCircularSector(Key);
            return;
        }

        GlobalTable.Row range = shooter.stat.global;
        // The yaw of the way to the rim becomes the middle of the sector. With an angle of 60 and
        // a yaw of 30, BeginOf gives 90 - 30 - 30 = 30, so the sector covers 30 to 90 degrees from
        // the x axis, and its middle, 60, is the yaw 30.
        float yaw = VectorEx.Yaw(Stage.Current.ToRim(shooter.position));
        CircularSector(Key, shooter.position.YZero(), range.wideopenDistance, range.wideopenAngle, yaw);
    }

    /// <summary>A sector counts its degrees from the x axis, and the other way round than a yaw.</summary>
    private static float BeginOf(float degree, float yaw) => 90 - yaw - (degree / 2);

    private static void Remove<T>(Dictionary<string, T> shapes, string key)
        where T : Component
    {
        // The entry leaves the dictionary along with the shape, so the next draw under this key
        // makes a new copy instead of finding a destroyed one.
        if (shapes.Remove(key, out T? shape))
        {
            shape.Object.Destroy();
        }
    }

    private static void Put(Primitive ball, Vector3 pos, float radius, Color color)
    {
        // A radius of 1 gives the scale 2, and 3 along z, because SphereDepth stretches the ball
        // that way.
        float scale = radius / SPHERE_RADIUS;
        ball.Transform.Position = pos;
        ball.Transform.LocalScale = new Vector3(scale, scale, SphereDepth * scale);
        ball.Color = color;
    }

    private void _Sphere(string key, Vector3 pos, float radius, Color color)
    {
        if (!spheres.TryGetValue(key, out Primitive? ball))
        {
            // The copy goes under the overlay's own object, which is why it hides with the
            // overlay.
            spheres[key] = ball = sphere.Copy<Primitive>(Object);
            ball.Object.Name = "sphere_" + key;
        }

        Put(ball, pos, radius, color);
    }

    private void m_Sphere(Character character, Vector3 pos, float radius, Color color)
    {
        // The count appears beside the character only while the overlay is open; the sphere is
        // made either way.
        Text(character.Transform, nameof(characterList), characterList.Count);
        MakeSphere(pos, radius, color);
    }

    private Primitive MakeSphere(Vector3 pos, float radius, Color color)
        => sphere.Copy<Primitive>(Object, made => Put(made, pos, radius, color));

    private void _RemoveSphere(string key) => Remove(spheres, key);

    private void _CircularSector(string key, Vector3 pos, float radius, float degree, float begin)
    {
        CircularSectorMeshRenderer sector = SectorOf(key, "circularSector_" + key);
        (sector.radius, sector.degree, sector.beginOffsetDegree) = (radius, degree, begin);
        sector.Transform.Position = pos with { Y = pos.Y + SectorHeight };
    }

    private void s_CircularSector(
        string key, Vector3 pos, Quaternion rotation, float radius, float degree, float begin)
    {
        // Must be asked before SectorOf, which adds the key and would make every sector look old.
        bool isNew = !circularSectors.ContainsKey(key);
        CircularSectorMeshRenderer sector = SectorOf(key, "circularSector" + Object.Name);
        if (isNew)
        {
            (sector.radius, sector.degree, sector.beginOffsetDegree) = (radius, degree, begin);
            sector.slice.Follows = true;
        }

        // Place and rotation follow every call, unlike the size, which is set only for a new
        // sector.
        sector.Transform.Position = pos with { Y = pos.Y + SectorHeight };
        sector.Transform.Rotation = rotation;
    }

    /// <summary>
    /// The name is used only when the sector is made; afterwards the key alone finds it.
    /// </summary>
    private CircularSectorMeshRenderer SectorOf(string key, string name)
    {
        if (!circularSectors.TryGetValue(key, out CircularSectorMeshRenderer? sector))
        {
            circularSectors[key] = sector = circularSector.Copy<CircularSectorMeshRenderer>(Object);
            sector.Object.Name = name;
        }

        return sector;
    }

    private void _RemoveCircularSector(string key) => Remove(circularSectors, key);

    /// <summary>
    /// Without a colour the band keeps the colours it has, which for a new one come from the
    /// template.
    /// </summary>
    private void _Line(string key, Vector3 start, Vector3 end, Color? color)
    {
        Ribbon band = LineOf(key, points: 2);
        (band.Points[0], band.Points[1]) = (start, end);
        (band.Color, band.EndColor) = (color ?? band.Color, color ?? band.EndColor);
    }

    private void _Line(string key, Vector3 position, int segment, float radiusX, float radiusY, Color color)
    {
        // A closed outline needs one point more than it has segments. The lower bound of 1 keeps
        // the division below from dividing by zero.
        Ribbon band = LineOf(key, points: Math.Max(segment, 1) + 1);
        band.Transform.Position = position;
        (band.Color, band.EndColor) = (color, color);
        // Reckoned from the points that the band really has, as a later call may ask for another
        // number. With 36 segments there are 37 points and a step of 10, so they run from 20 to
        // 380 degrees and the last meets the first.
        float step = 360f / (band.Points.Count - 1);
        for (int i = 0; i < band.Points.Count; i++)
        {
            (float sine, float cosine) = MathF.SinCos(float.DegreesToRadians(EllipseBegin + (i * step)));
            band.Points[i] = position + new Vector3(sine * radiusX, EllipseHeight, cosine * radiusY);
        }
    }

    /// <summary>
    /// The number of points counts only when the band is made. Straight lines and ellipses share
    /// these keys, so a key should stay with one kind of line.
    /// </summary>
    private Ribbon LineOf(string key, int points)
    {
        if (!lines.TryGetValue(key, out Ribbon? band))
        {
            // The list gets its full length here because the callers set points by index and never
            // add any.
            lines[key] = band = line.Copy<Ribbon>(Object, made => made.Points = [.. new Vector3[points]]);
            band.Object.Name = "line_" + key;
        }

        return band;
    }

    private void _RemoveLine(string key) => Remove(lines, key);
}
