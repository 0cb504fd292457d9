/*
 * Reads the drawn maps into one list of heads and rows, checks that list against the needed maps,
 * and writes it out as a single XML table. The text is a run of map lines, each followed by its
 * rows, and a row belongs to the map line read last. A line of the wrong form throws at once,
 * while a needed map that is missing or lacks a group is recorded as a mistake, so that one run
 * names them all.
 */
using System.Text;
using System.Xml.Linq;
using Zanra;

namespace Sideline.ContentBuilder;

/// <summary>
/// Turns the drawn court maps into the XML that the game reads, and proves that no brain will miss a place.
/// </summary>
internal sealed class CourtMapProducer : IProducer
{
    private const int Rows = 23;
    private const int Columns = 32;
    /// <summary>
    /// The place of a character in this string is the number written for its cell: '.' gives 0, '9'
    /// gives 9, 'A' gives 10 and 'Z' gives 35. Reordering it renumbers the groups in the table.
    /// </summary>
    private const string Groups = ".123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>The maps that the brains ask for, each with the groups that they ask for by number.</summary>
    private static readonly Dictionary<string, string> s_needed = new()
    {
        [CourtMapInfo.ThreePoints] = "P",
        [CourtMapInfo.Middle] = "",
        [CourtMapInfo.Inside] = "",
        ["C"] = "P9",
        ["PF"] = "9",
        ["SF"] = "9",
        ["PG"] = "",
        ["SG"] = "",
    };

    /// <inheritdoc/>
    public bool Takes(string path) => path == "Ai/courtmaps.txt";

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
        => files.Select(file => new Job("court-maps", [file], () => Production.Try(made => Read(file, made))));

    private static void Read(SourceFile file, Production made)
    {
        List<(TextLine Head, List<string> Rows)> maps = [];
        foreach (TextLine line in TextLine.ReadAll(file))
        {
            if (line.Key == "map")
            {
                maps.Add((line, []));
            }
            else if (maps is [.., (_, { Count: < Rows } rows)] && line.Key.Length == Columns
                && line.Key.All(Groups.Contains))
            {
                rows.Add(line.Key);
            }
            else
            {
                throw line.Error(
                    $"A map has a line \"map TYPE INFO\" and up to {Rows} rows of {Columns} of these: {Groups}");
            }
        }

        foreach ((string info, string groups) in s_needed)
        {
            // Find gives a default tuple when no map has this info, so Rows is null there and an
            // empty list stands in. Without its dots, a map that holds no place at all counts as
            // missing too.
            string cells = string.Concat(maps.Find(map => map.Head.Word(2) == info).Rows ?? []).Replace(".", "");
            if (cells.Length == 0 || !groups.All(cells.Contains))
            {
                made.Mistakes.Add(
                    new Mistake(file.Path, 1, 1, $"The map \"{info}\" needs places, with these groups: \"{groups}\"."));
            }
        }

        // Trailing dots are not written: a row that begins "..1" and has only dots after it gives
        // the cells 0, 0 and 1, and a row of dots alone gives an empty Row. ColumnsCount still
        // tells the full width.
        XElement root = new("root", maps.Select((map, index) => new XElement(
            "CourtMap",
            new XAttribute("Index", index),
            new XAttribute("Type", map.Head.Word(1)),
            new XAttribute("Info", map.Head.Word(2)),
            new XAttribute("RowsCount", Rows),
            new XAttribute("ColumnsCount", Columns),
            map.Rows.Select((row, number) => new XElement(
                "Row", new XAttribute("Index", number),
                row.TrimEnd('.').Select(cell => new XElement("C", Groups.IndexOf(cell))))))));
        made.Assets.Add(new BundleItem(
            "Assets/ZanraShare/Res/Tables/courtmaps.xml", AssetKinds.Text,
            Encoding.UTF8.GetBytes(root.ToString(SaveOptions.DisableFormatting))));
    }
}
