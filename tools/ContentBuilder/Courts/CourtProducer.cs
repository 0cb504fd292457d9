using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder;

/// <summary>Paints and builds what the courts are made of: floors, walls, baskets, and the people around them.</summary>
internal sealed class CourtProducer : IProducer
{
    private const string Home = "Courts/";
    private const string Shared = "Assets/ZanraGame/Res/Courts/";
    private const string Folder = Shared + "Night/";

    /// <inheritdoc/>
    public string Version { get; } = OwnCode.StateOf("Courts", "Painting", "Text", "Moves", "Characters", "Animation", "Geometry", "Rendering");

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Home, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        yield return Paint("floor", () => FloorPaint.Paint(2048));
        yield return Paint("mural", () => WallPaint.PaintMural(2048, 410));
        yield return Paint("wires", () => WallPaint.PaintWireMesh(64));
        yield return Build("solids", Hoop.Build, Surroundings.Build);
        yield return Build("cords", Surroundings.BuildCable);
        yield return new Job("court-net", [], BuildNet);
        yield return Build("wall", BuildMuralWall);
        yield return Build("skyline", Skyline.Build);
        yield return Build("fence", Surroundings.BuildWireMesh);
        yield return new Job("court-night-crowd", files, () => SeatCrowd(files));
    }

    private static Job Paint(string name, Func<Picture> paint) => new($"court-night-{name}", [], () =>
    {
        Production made = new();
        made.Assets.Add(new BundleItem($"{Folder}{name}.picture", Picture.AssetKind, paint().Write()));
        return made;
    });

    private static Job Build(string name, params Action<ShapeBuilder>[] builders) => new($"court-night-{name}", [], () =>
    {
        ShapeBuilder shapes = new();
        foreach (Action<ShapeBuilder> build in builders)
        {
            build(shapes);
        }

        Production made = new();
        made.Assets.Add(new BundleItem($"{Folder}{name}.mesh", MeshData.AssetKind, shapes.Mesh.Write()));
        return made;
    });

    private static Production BuildNet()
    {
        MeshData mesh = NetMesh.Build();
        FigureLook look = new();
        Array.Fill(look.Palette, Ink.Hex(0xfaf6ea));
        Production made = new();
        made.Assets.Add(new BundleItem($"{Shared}net.figure", FigureModel.AssetKind, new FigureModel(mesh, mesh, NetCloth.Rows).Write()));
        made.Assets.Add(new BundleItem($"{Shared}net.look", FigureLook.AssetKind, look.Write()));
        return made;
    }

    private static Production SeatCrowd(IReadOnlyList<SourceFile> files)
    {
        MoveFolder moves = new(files);
        Fan[] fans =
        [
            .. files.Where(file => file.Path.EndsWith(".body", StringComparison.Ordinal)).Select(file => new Fan(Body.Read(file), moves)),
        ];
        Crowd crowd = new(fans);
        Production made = new();
        for (int row = 0; row < CourtPlan.BenchRows; row++)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                string name = $"{Folder}crowd{row}{(side < 0 ? "left" : "right")}.mesh";
                made.Assets.Add(new BundleItem(name, MeshData.AssetKind, crowd.FillBench(row, side).Write()));
            }
        }

        return made;
    }

    private static void BuildMuralWall(ShapeBuilder shapes)
    {
        shapes.Unlit = true;
        shapes.Quad(new Vector3(13, 0, 18.6f), new Vector3(-13, 0, 18.6f), new Vector3(-13, 5.2f, 18.6f), new Vector3(13, 5.2f, 18.6f));
    }
}
