using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;
using Sideline.Platform;

namespace Sideline.ContentBuilder;

/// <summary>
/// Paints the chat's emoji: for each a picture with all its frames in a row, and the description by which the game cuts them
/// out. "emoji ID ICON" begins one and "frame" each of its frames; between them lie layers as icons have them (IconSet), and
/// those before the first frame belong to all.
/// </summary>
internal sealed class EmojiProducer : IProducer
{
    private const string Ending = ".emoji";
    private const string Styles = "Interface/Styles/";

    /// <summary>The side of a frame, as the game counts it. An icon leaves a fifth of its width free.</summary>
    private const int Side = 38;

    /// <summary>Pixels for each of its units, so that it is sharp on a large screen.</summary>
    private const int Detail = 3;

    /// <summary>The width of an icon's grid that leaves room for its ink.</summary>
    private const int Grid = (Side * Detail) - 18;

    /// <inheritdoc/>
    public bool Takes(string path) => path.EndsWith(Ending, StringComparison.Ordinal);

    /// <inheritdoc/>
    public bool Reads(string path) => Takes(path) || path.StartsWith(Styles, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        SourceFile[] styles = [.. files.Where(file => !Takes(file.Path))];
        return files.Where(file => Takes(file.Path)).Select(file => new Job(
            $"emoji-{Path.GetFileNameWithoutExtension(file.Path)}", [file, .. styles], ()
                => Production.Try(made => Read(file, ColoursOf(styles), made))));
    }

    /// <summary>The colours by their names. One that stands twice is told where the styles are joined.</summary>
    private static Dictionary<string, Color> ColoursOf(SourceFile[] styles) => styles
        .SelectMany(file => Encoding.UTF8.GetString(file.Bytes).Split('\n'))
        .Select(LookNames.WordsOf)
        .Where(words => words is ["colour", _, _, ..])
        .DistinctBy(words => words[1])
        .ToDictionary(words => words[1], words => Color.Parse(words[2]));

    private static void Read(SourceFile file, Dictionary<string, Color> colours, Production made)
    {
        (string id, string icon) = ("", "");
        List<TextLine> common = [];
        List<List<TextLine>> frames = [];
        foreach (TextLine line in TextLine.ReadAll(file))
        {
            switch (line.Key)
            {
                case "emoji":
                    Finish();
                    (id, icon) = (line.Word(1), line.Word(2));
                    break;
                case "frame":
                    frames.Add([.. common]);
                    break;
                default:
                    (frames.LastOrDefault() ?? common).Add(line);
                    break;
            }
        }

        Finish();

        void Finish()
        {
            if (frames.Count > 0)
            {
                Make(id, icon, [.. frames.Select(layers => Paint(layers, colours))], made);
            }

            common.Clear();
            frames.Clear();
        }
    }

    private static Bitmap Paint(List<TextLine> layers, Dictionary<string, Color> colours)
    {
        IconArt art = new(isSticker: true);
        foreach (TextLine line in layers)
        {
            int paint = line.Key == "in" ? 1 : 0;
            line.Choose(paint, colours);
            try
            {
                art.Add([.. Enumerable.Range(0, line.Count).Select(line.Word)]);
            }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
            {
                throw line.Error("This is no layer of an icon.", paint + 1);
            }
        }

        System.Numerics.Vector4[] canvas = [];
        return art.Paint(Grid, name => colours[name], letterFont: null, ref canvas);
    }

    private static void Make(string id, string icon, List<Bitmap> frames, Production made)
    {
        int side = frames[0].Width;
        Picture picture = new(side * frames.Count, side);
        Dictionary<string, object> places = [];
        foreach ((int number, Bitmap frame) in frames.Index())
        {
            ReadOnlySpan<Rgba> pixels = MemoryMarshal.Cast<uint, Rgba>(frame.Pixels);
            for (int y = 0; y < side; y++)
            {
                for (int x = 0; x < side; x++)
                {
                    picture.Pixels[(((y * frames.Count) + number) * side) + x] = Straight(pixels[(y * side) + x]);
                }
            }

            places[$"{id}_{number}"] = new { frame = new { x = number * Side, y = 0, w = Side, h = Side } };
        }

        byte[] description = JsonSerializer.SerializeToUtf8Bytes(
            new { frames = places, meta = new { size = new { w = Side * frames.Count, h = Side }, icon } });
        made.Assets.Add(new BundleItem($"Assets/ZanraLobby/Text/Text/{id}.txt", AssetKinds.Text, description));
        made.Assets.Add(new BundleItem(
            $"Assets/ZanraLobby/Res/Images/Emoji/{id}.png", Picture.AssetKind, picture.Write()));
    }

    /// <summary>Icons are painted with colours multiplied by alpha; pictures are kept without.</summary>
    private static Rgba Straight(Rgba from)
    {
        return from.A == 0 ? default : new Rgba(Divide(from.R), Divide(from.G), Divide(from.B), from.A);

        byte Divide(byte value) => (byte)Math.Min(255, value * 255 / from.A);
    }
}
