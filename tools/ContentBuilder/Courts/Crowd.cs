/*
 * Freezes spectators into one coloured mesh a bench. FillBench walks along the bench and calls
 * Seat for the places that are taken; Seat draws one person twice, sitting and cheering, into two
 * builders that grow corner for corner alike. The difference between the two is then written into
 * the sitting mesh, which is the one handed out. A single seeded random sequence makes the
 * choices, so an added draw or another order of benches changes the people after it.
 */
using System.Numerics;
using static Sideline.ContentBuilder.CourtPlan;

namespace Sideline.ContentBuilder;

/// <summary>
/// Spectators from the same generator as the players, at a sixth of the triangles: posed, coloured and lit once,
/// then frozen into one mesh a bench. Each of its corners also knows the way to where it is when its owner cheers.
/// </summary>
internal sealed class Crowd
{
    private static readonly int[] s_skins = [0x7a4a32, 0xe6ac82, 0x99623f, 0xcf9264, 0x5f3a2b, 0xf3c6a0];
    private static readonly int[] s_hairs = [0x1f1719, 0x40261b, 0x1c161b, 0xe9b548, 0x2e1d17, 0x8a3a24];
    private static readonly int[] s_shirts =
        [0xd9573f, 0x3a6fd0, 0xe9b44c, 0x4aa58c, 0xc9c3d8, 0x8a4fb0, 0xe07a9a];
    private static readonly Vector3 s_light = Vector3.Normalize(new Vector3(-0.2f, 0.8f, -0.6f));

    private readonly Fan[] _fans;
    private readonly Random _random = new(5);
    private readonly Vector3 _shade;
    private readonly Vector3 _lit;
    private ShapeBuilder _sitting = new();
    private ShapeBuilder _cheering = new();

    /// <summary>
    /// People, and the light that they sit in: what multiplies their colours in shade and where it is bright.
    /// </summary>
    public Crowd(Fan[] fans, Vector3 shade, Vector3 lit) => (_fans, _shade, _lit) = (fans, shade, lit);

    private readonly record struct Outfit(Vector3 Shirt, Vector3 Trousers, Vector3 Skin, Vector3 Hair);

    private float Chance() => (float)_random.NextDouble();

    /// <summary>The people on one bench: -1 left of the hoop, 1 right of it.</summary>
    public MeshData FillBench(int row, int side)
    {
        (_sitting, _cheering) = (new ShapeBuilder { Unlit = true }, new ShapeBuilder { Unlit = true });
        // Places are 0.92 to 1.52 apart, which gives five to eight on a bench, with about a fifth
        // left empty. x is a distance from the middle; Seat gives it its sign.
        for (float x = 2.5f; x < 9.4f; x += 0.92f + 0.60f * Chance())
        {
            bool seatIsEmpty = Chance() < 0.20f;
            if (!seatIsEmpty)
            {
                Seat(row, side, x);
            }
        }

        return _sitting.Mesh;
    }

    private void Seat(int row, int side, float x)
    {
        Fan fan = _fans[_random.Next(_fans.Length)];
        // Drawn once, before both poses, so that the person keeps the same clothes in each.
        Outfit outfit = new(
            Ink.Hex(s_shirts[_random.Next(s_shirts.Length)]),
            Ink.Hex(_random.Next(2) == 0 ? 0x2c3358 : 0x4a4560),
            Ink.Hex(s_skins[_random.Next(s_skins.Length)]),
            Ink.Hex(s_hairs[_random.Next(s_hairs.Length)]));
        float turn = MathF.PI + (Chance() - 0.5f) * 0.5f + side * 0.25f;
        int first = _sitting.Mesh.Positions.Count;
        Draw(_sitting, fan.Sit, floor: -0.44f, forward: 0.02f);
        // Brings cheering feet to a level to stand on: the front row comes to 0.46 - 0.46 = 0, the
        // floor, and row 1 to 0.88 - 0.42 = 0.46, the height of the bench before it.
        Draw(_cheering, fan.Cheer, floor: row == 0 ? -0.46f : -0.42f, forward: 0.32f);

        float beat = Chance();
        for (int i = first; i < _sitting.Mesh.Positions.Count; i++)
        {
            // The way is split over two channels that Freeze left at default: X and Y go to
            // TexCoords, Z to Masks beside the person's beat. A corner at height 0.9 that cheers
            // at 1.5 stores 0.6 as its Y. This needs index i to be the same corner in both meshes.
            Vector3 way = _cheering.Mesh.Positions[i] - _sitting.Mesh.Positions[i];
            (_sitting.Mesh.TexCoords[i], _sitting.Mesh.Masks[i]) = (new(way.X, way.Y), new(way.Z, beat));
        }

        void Draw(ShapeBuilder shapes, AnimationClip clip, float floor, float forward)
        {
            Pose pose = new(fan.Skeleton.BoneCount);
            clip.Sample(Chance() * 2, pose);
            SolvedPose solved = new(fan.Skeleton);
            // The skin matrices follow from the solved pose, so Solve must come before they are
            // filled.
            solved.Solve(pose);
            solved.FillSkinMatrices();
            Placement place = new(new Vector3(side * x, BenchHeight(row) + floor, BenchZ(row) - forward), turn);
            Freeze(shapes.Mesh, fan, solved, place, outfit, distance: 1 - 0.10f * row);
            DrawEyes(shapes, fan, solved.SkinMatrices[(int)Bone.Head] * place.ToMatrix());
        }
    }

    private void Freeze(
        MeshData mesh, Fan fan, SolvedPose pose, Placement place, Outfit outfit, float distance)
    {
        Skinner skinner = new(fan.Mesh);
        skinner.Deform(pose.SkinMatrices);
        int first = mesh.Positions.Count;
        for (int i = 0; i < skinner.Positions.Length; i++)
        {
            Vector3 normal = Vector3.Transform(skinner.Normals[i], place.Rotation);
            Rgba info = fan.Mesh.Colors[i];
            // A hard step between two tones: a unit normal within about 75 degrees of s_light
            // counts as lit.
            Vector3 tone = Vector3.Dot(normal, s_light) > 0.25f ? _lit : _shade;
            float occlusion = 0.55f + 0.45f * info.R / 255f;
            Vector3 colour = ColourOf((PartKind)FigureLook.PartOf(info), outfit) * tone * distance * occlusion;
            mesh.AddVertex(place.ToWorld(skinner.Positions[i]), normal, default, default, Rgba.From(colour, 0));
        }

        foreach (int index in fan.Mesh.Triangles)
        {
            // The body's indices count from 0, so they move up by the corners already in the
            // bench: with first = 600, 5 becomes 605.
            mesh.Triangles.Add(first + index);
        }
    }

    private static Vector3 ColourOf(PartKind part, Outfit outfit) => part switch
    {
        PartKind.Skin or PartKind.Head => outfit.Skin,
        PartKind.Hair => outfit.Hair,
        PartKind.Shorts or PartKind.Leg => outfit.Trousers,
        PartKind.Shoe => Ink.Hex(0xd8d4e0),
        _ => outfit.Shirt,
    };

    /// <summary>Two dark squares are enough to make a face at this distance.</summary>
    private static void DrawEyes(ShapeBuilder shapes, Fan fan, Matrix4x4 headMatrix)
    {
        const float HalfSize = 0.012f;
        float size = fan.Skeleton.Scale * 1.13f;
        shapes.Colour = Ink.Hex(0x1a1020);
        foreach (float side in (ReadOnlySpan<float>)[-0.037f, 0.037f])
        {
            shapes.Quad(
                Corner(side - HalfSize, -HalfSize),
                Corner(side + HalfSize, -HalfSize),
                Corner(side + HalfSize, HalfSize),
                Corner(side - HalfSize, HalfSize));
        }

        // The point is laid out from the head bone at rest; headMatrix then carries it along with
        // the skin and out to the bench.
        Vector3 Corner(float x, float y) => Vector3.Transform(
            fan.Skeleton[Bone.Head] + new Vector3(x, 0.118f + y, 0.128f) * size, headMatrix);
    }
}
