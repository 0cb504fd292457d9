/*
 * Reads style sheets and icon sets line by line into entries and writes them back as one text
 * each. Styles are reordered so that a parent comes before what starts from it, while icon lines
 * keep their order because details belong to the icon above them. Mistakes are thrown with the
 * path and line of the entry at fault.
 */
using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>Makes the one style sheet and the one icon set of the interface out of many files.</summary>
internal static class LookLists
{
    private const string Parent = "from=";

    /// <summary>All entries of the sheets, each below the one that it starts from, in whichever file that is.</summary>
    public static string JoinStyles(SourceFile[] files)
    {
        Dictionary<string, Entry> entries = [];
        foreach (Entry entry in files.SelectMany(EntriesOf))
        {
            // The kind is part of the key, so two kinds of style may use the same name.
            Add(entries, $"{entry.Words[0]} {entry.Name}", entry);
        }

        List<Entry> ordered = [];
        // Holds entries whose placing has started, while ordered holds those that are finished;
        // the difference reveals a circle.
        HashSet<Entry> begun = [];
        foreach (Entry entry in entries.Values)
        {
            Place(entry);
        }

        return TextOf(ordered);

        void Place(Entry entry)
        {
            if (!begun.Add(entry))
            {
                return;
            }

            if (entry.Words.FirstOrDefault(word => word.StartsWith(Parent, StringComparison.Ordinal)) is { } from)
            {
                // A parent is sought among entries of the same kind: "from=base" in a line that
                // begins with "text" means "text base".
                string name = $"{entry.Words[0]} {from[Parent.Length..]}";
                Entry parent = entries.GetValueOrDefault(name)
                    ?? throw entry.Wrong($"There is no {name}.{Spelling.Suggest(name, entries.Keys)}");
                Place(parent);
                // If A starts from B and B from A, placing A places B, which finds A begun but not
                // yet ordered, and the mistake is told at B.
                if (!ordered.Contains(parent))
                {
                    throw entry.Wrong($"\"{entry.Name}\" would start from itself.");
                }
            }

            ordered.Add(entry);
        }
    }

    /// <summary>All icons and signs of the sets.</summary>
    public static string JoinIcons(SourceFile[] files)
    {
        Dictionary<string, Entry> icons = [];
        List<Entry> lines = [];
        foreach (Entry line in files.SelectMany(EntriesOf))
        {
            if (line.Words[0] is "icon" or "sign")
            {
                // Icons and signs share one set of names, so "icon ball" and "sign ball" clash.
                Add(icons, line.Name, line);
            }
            else if (lines.LastOrDefault()?.Path != line.Path)
            {
                // Without this check, a detail at the top of a file would join the last icon of
                // the file before.
                throw line.Wrong("A set of icons begins with \"icon NAME\" or \"sign NAME\".");
            }

            lines.Add(line);
        }

        return TextOf(lines);
    }

    private static void Add(Dictionary<string, Entry> entries, string name, Entry entry)
    {
        if (!entries.TryAdd(name, entry))
        {
            throw entry.Wrong($"\"{name}\" is also written in {entries[name].Path}({entries[name].Line}).");
        }
    }

    // Not TextLine: a colour begins with the sign that begins a remark there.
    private static IEnumerable<Entry> EntriesOf(SourceFile file) => Encoding.UTF8.GetString(file.Bytes).Split('\n')
        .Select((text, index) => new Entry(file.Path, index + 1, text.TrimEnd()))
        .Where(entry => entry.Words.Length > 0 && !entry.Words[0].StartsWith('#'));

    private static string TextOf(List<Entry> lines) => string.Concat(lines.Select(line => line.Text + "\n"));

    private sealed record Entry(string Path, int Line, string Text)
    {
        public string[] Words { get; } = Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

        /// <summary>
        /// Throws only when asked, so detail lines of an icon may be a single word.
        /// </summary>
        public string Name => Words.Length > 1 ? Words[1] : throw Wrong($"\"{Words[0]}\" needs a name.");

        public MistakeException Wrong(string problem) => new(new Mistake(Path, Line, 1, problem));
    }
}
