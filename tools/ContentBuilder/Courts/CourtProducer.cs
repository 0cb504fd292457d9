/*
 * Plans and runs the work that turns court texts into pictures and meshes. Plan yields one job for
 * the net, which the courts share, and three for a court: its paint, its shapes and its crowd.
 * These three read the court anew, so they pass no state between them and need no order. What they
 * make goes into the Assets of a Production, under a folder named after the court.
 */
using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder;

/// <summary>
/// Paints and builds what the courts are made of: floors, walls, baskets, and the people around them.
/// </summary>
internal sealed class CourtProducer : IProducer
{
    private const string Home = "Courts/";
    private const string Shared = "Assets/ZanraGame/Res/Courts/";

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Home, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        yield return new Job("court-net", [], BuildNet);
        // Whatever is not a court counts as material for the people; the crowd jobs list it as
        // input because SeatCrowd reads from it.
        SourceFile[] people = [.. files.Where(file => !IsCourt(file))];
        foreach (SourceFile file in files.Where(IsCourt))
        {
            string name = Path.GetFileNameWithoutExtension(file.Path);
            yield return new Job(
                $"court-{name}-paint", [file], () => Production.Try(made => Paint(Court.Read(file), made)));
            yield return new Job(
                $"court-{name}-shapes", [file], () => Production.Try(made => Build(Court.Read(file), made)));
            yield return new Job($"court-{name}-crowd", [file, .. people],
                () => Production.Try(made => SeatCrowd(Court.Read(file), people, made)));
        }
    }

    private static bool IsCourt(SourceFile file) => file.Path.EndsWith(".court", StringComparison.Ordinal);

    private static void Paint(Court court, Production made)
    {
        Add("floor", FloorPaint.Paint(court, 2048));
        if (court.Mural is { } mural)
        {
            Add("mural", mural.Paint());
        }

        // A court gets wires only from a fence, so one without a fence gets no such picture.
        if (court.Wires.Count > 0)
        {
            Add("wires", WireMeshPaint.Paint(64));
        }

        void Add(string name, Picture picture)
            => made.Assets.Add(
                new BundleItem($"{Shared}{court.Name}/{name}.picture", Picture.AssetKind, picture.Write()));
    }

    private static void Build(Court court, Production made)
    {
        Add("solids", court.Solids);
        Add("cords", court.Cords);
        Add("fence", court.Wires);
        Add("distance", court.Distance, unlit: true);
        if (court.Mural is { } mural)
        {
            Add("wall", [mural.Build]);
        }

        void Add(string name, List<Action<ShapeBuilder>> builders, bool unlit = false)
        {
            // An empty list makes no asset. A group gets a fresh builder, and its actions run in
            // list order, so the near-to-far order of Distance carries over into the mesh.
            if (builders.Count > 0)
            {
                ShapeBuilder shapes = new() { Unlit = unlit };
                builders.ForEach(build => build(shapes));
                AddMesh(made, court, name, shapes.Mesh);
            }
        }
    }

    private static void AddMesh(Production made, Court court, string name, MeshData mesh)
        => made.Assets.Add(new BundleItem($"{Shared}{court.Name}/{name}.mesh", MeshData.AssetKind, mesh.Write()));

    private static Production BuildNet()
    {
        MeshData mesh = NetMesh.Build();
        FigureLook look = new();
        // One colour fills the whole palette, so it does not matter which part a corner of the net
        // belongs to.
        Array.Fill(look.Palette, Ink.Hex(0xfaf6ea));
        Production made = new();
        made.Assets.Add(new BundleItem(
            $"{Shared}net.figure", FigureModel.AssetKind, new FigureModel(mesh, mesh, NetCloth.Rows).Write()));
        made.Assets.Add(new BundleItem($"{Shared}net.look", FigureLook.AssetKind, look.Write()));
        return made;
    }

    private static void SeatCrowd(Court court, IReadOnlyList<SourceFile> files, Production made)
    {
        MoveFolder moves = new(files);
        Fan[] fans =
        [
            .. files.Where(file => file.Path.EndsWith(".body", StringComparison.Ordinal))
            .Select(file => new Fan(Body.Read(file), moves)),
        ];
        Crowd crowd = new(fans, court.CrowdShade, court.CrowdLight);
        // Two meshes for each of three rows, six in all. The benches draw from one random sequence
        // in the crowd, so another order of these calls would seat other people.
        for (int row = 0; row < CourtPlan.BenchRows; row++)
        {
            AddMesh(made, court, $"crowd{row}left", crowd.FillBench(row, -1));
            AddMesh(made, court, $"crowd{row}right", crowd.FillBench(row, 1));
        }
    }
}
