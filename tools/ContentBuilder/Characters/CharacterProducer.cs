/*
 * Plans one job for the ball and one for each character text, and carries them out. Plan sorts the
 * files by their endings and yields jobs whose delegates do the work later. Build reads a
 * character and goes through its outfits: it meshes a body when it differs from the last one
 * meshed, dresses the outfit in the colours of each team, and writes the scene objects. The
 * results gather in production.Assets.
 */
using System.Numerics;
using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>Builds every character's mesh, colours and scene objects out of a few lines of text.</summary>
internal sealed class CharacterProducer : IProducer
{
    private const string BodyEnding = ".body";
    private const string BallPath = "Assets/ZanraGame/Res/Ball/ball";

    // Half the triangles look the same from a few metres away.
    private const float FarDetail = 0.5f;

    private static readonly Vector3 s_laces = Ink.Hex(0xfdfaf2);

    /// <inheritdoc/>
    public bool Takes(string path)
        => path.StartsWith("Looks/", StringComparison.Ordinal) || path.StartsWith("Bodies/", StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        // The name is the key by which a character's body line finds its shape, so two .body files
        // of one name make ToDictionary throw. As Plan is an iterator, that happens when the first
        // job is asked for.
        Dictionary<string, SourceFile> shapes = files
            .Where(file => file.Path.EndsWith(BodyEnding, StringComparison.Ordinal))
            .ToDictionary(MoveFolder.NameOf);
        SourceFile[] teams = [.. files.Where(file => file.Path.EndsWith(TeamColours.Ending, StringComparison.Ordinal))];
        yield return new Job("ball", [], () => Production.Try(BuildBall));
        foreach (SourceFile file in files.Where(
            file => file.Path.EndsWith(CharacterText.Ending, StringComparison.Ordinal)))
        {
            // Every body and team file counts as input: which body is needed stands inside the
            // text, and Build writes a look for each team.
            yield return new Job(
                $"character-{MoveFolder.NameOf(file)}",
                [file, .. shapes.Values, .. teams],
                () => Production.Try(production => Build(production, file, shapes, teams)));
        }
    }

    private static void BuildBall(Production production)
    {
        MeshData mesh = BallMesh.Build();
        FigureLook look = new();
        look.Palette[0] = Ball.Leather;
        look.Palette[1] = Ball.Seam;
        // One mesh serves both near and far, and the ball has a single bone.
        production.Assets.Add(
            new BundleItem($"{BallPath}.figure", FigureModel.AssetKind, new FigureModel(mesh, mesh, 1).Write()));
        production.Assets.Add(new BundleItem($"{BallPath}.look", FigureLook.AssetKind, look.Write()));
    }

    private static void Build(
        Production production, SourceFile file, Dictionary<string, SourceFile> shapes, SourceFile[] teamFiles)
    {
        CharacterText character = CharacterText.Read(file, shapes);
        TeamColours[] teams = [.. teamFiles.Select(team => TeamColours.Read(team, character.OwnKit))];
        ModelPaths? mesh = null;
        Body? meshed = null;
        CharacterMesher? mesher = null;
        foreach (Outfit outfit in character.Outfits)
        {
            string shape = character.Shape.Name;
            // Shape tall, file name bob and suffix _away give tall_bob_away; the first outfit has
            // an empty suffix and gives tall_bob.
            ModelPaths paths = new(shape, $"{shape}_{MoveFolder.NameOf(file)}{outfit.Suffix}");
            HumanSkeleton skeleton = new(outfit.Body, character.Shape);
            // Compares with the last meshed body alone, so equal bodies share a mesh when their
            // outfits follow one another; the order A, B, A meshes three times. The first outfit
            // always enters, which leaves mesh set for ModelObjects.Write.
            if (mesh is null || outfit.Body != meshed)
            {
                mesher = new CharacterMesher(skeleton, meshed?.HasShapeOf(outfit.Body) == true ? mesher : null);
                mesh = paths;
                meshed = outfit.Body;
                MeshData[] meshes = mesher.Build(1, FarDetail);
                FigureModel model = new(meshes[0], meshes[1], skeleton.BoneCount);
                production.Assets.Add(new BundleItem(paths.Figure, FigureModel.AssetKind, model.Write()));
                production.Assets.Add(new BundleItem(paths.Skeleton, Skeleton.AssetKind, skeleton.Write()));
            }

            foreach (TeamColours team in teams)
            {
                production.Assets.Add(new BundleItem(
                    paths.Look(team.Side), FigureLook.AssetKind, Dress(character, outfit, team).Write()));
            }

            // Here paths belongs to this outfit and mesh to the one whose figure and skeleton were
            // written last; they differ when a mesh is shared.
            string objects = ModelObjects.Write(paths, mesh, outfit.Body.Bulk * outfit.Body.Scale);
            production.Assets.Add(new BundleItem(paths.Model, AssetKinds.Template, Encoding.UTF8.GetBytes(objects)));
        }
    }

    /// <summary>The order of the palette is known to the shader.</summary>
    private static FigureLook Dress(CharacterText character, Outfit outfit, TeamColours team)
    {
        // Gear without a colour takes the team's trim, and without an accent half its own colour:
        // (0.8, 0.4, 0.2) gives (0.4, 0.2, 0.1).
        Vector3 gear = outfit.GearColour ?? team.Trim;
        // CoverArm takes the first match, so gloves win over wristbands when both are worn.
        return new FigureLook
        {
            Palette =
            [
                outfit.Face.Skin, outfit.Face.Hair, team.Jersey, team.Trim, team.Shorts,
                outfit.Body.Wears.Contains(Gear.Leggings) ? team.Trim : team.Socks,
                outfit.Shoes, outfit.ShoeAccent, s_laces, gear, outfit.GearAccent ?? gear * 0.5f, default,
            ],
            Sleeve = CoverArm(outfit.Body.Wears),
            Decals = DecalSheet.Paint(character, outfit.Face, team),
        };
    }

    /// <summary>What stretch of an arm is under cloth; see <see cref="FigureLook.Sleeve"/>.</summary>
    private static Vector2 CoverArm(IReadOnlyList<Gear> wears)
        => wears.Contains(Gear.Sleeve) ? new(0.30f, 0.93f)
        : wears.Contains(Gear.Sleeves) ? new(-1, 0.93f)
        : wears.Contains(Gear.Gloves) ? new(0.86f, 9)
        : wears.Contains(Gear.Wristbands) ? new(0.70f, 0.95f)
        : new(2, 3);
}
