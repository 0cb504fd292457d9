using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// Builds small stiff things of one colour, each as a figure and a look. A list says with "folder" where they belong;
/// "prop NAME COLOUR" begins one, and "ring", "tube" and "ball" add to it.
/// </summary>
internal sealed class PropProducer : IProducer
{
    /// <inheritdoc/>
    public bool Takes(string path) => path.EndsWith(".props", StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
        => files.Select(file => new Job(
            $"props-{Path.GetFileNameWithoutExtension(file.Path)}", [file], ()
                => Production.Try(made => Read(file, made))));

    private static void Read(SourceFile file, Production made)
    {
        List<(string Path, ShapeBuilder Shapes)> props = [];
        string folder = "";
        foreach (TextLine line in TextLine.ReadAll(file))
        {
            switch (line.Key)
            {
                case "folder":
                    folder = line.Word(1);
                    break;
                case "prop":
                    props.Add((folder + line.Word(1), new ShapeBuilder { Colour = Ink.Read(line, 2) }));
                    break;
                default:
                    AddShape(line, props.Count > 0 ? props[^1].Shapes : throw line.Error("First comes a \"prop\"."));
                    break;
            }
        }

        foreach ((string path, ShapeBuilder shapes) in props)
        {
            MeshData mesh = shapes.Mesh;
            for (int i = 0; i < mesh.Positions.Count; i++)
            {
                mesh.Colors[i] = new Rgba(255, (int)PartKind.Gear * FigureLook.PartCode, 128, 128);
                mesh.Skin.Add(new SkinBinding(0, 0, 0, 0, 1, 0, 0, 0));
            }

            FigureLook look = new();
            Array.Fill(look.Palette, shapes.Colour);
            made.Assets.Add(
                new BundleItem($"{path}.figure", FigureModel.AssetKind, new FigureModel(mesh, mesh, 1).Write()));
            made.Assets.Add(new BundleItem($"{path}.look", FigureLook.AssetKind, look.Write()));
        }
    }

    private static void AddShape(TextLine line, ShapeBuilder shapes)
    {
        switch (line.Key)
        {
            case "ring":
                shapes.Ring(Point(1), line.Number(4), line.Number(5));
                break;
            case "tube":
                shapes.Tube(Point(1), Point(4), line.Number(7), endRadius: line.Number(8, line.Number(7)));
                break;
            case "ball":
                shapes.Ball(Point(1), line.Number(4), rings: 6);
                break;
            default:
                throw line.Unknown(0, ["folder", "prop", "ring", "tube", "ball"]);
        }

        Vector3 Point(int word) => new(line.Number(word), line.Number(word + 1), line.Number(word + 2));
    }
}
