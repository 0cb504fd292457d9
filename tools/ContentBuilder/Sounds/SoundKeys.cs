namespace Sideline.ContentBuilder.Sounds;

/// <summary>The keys by which the game plays the sounds of its tables.</summary>
internal sealed class SoundKeys(IEnumerable<SourceFile> files)
{
    private readonly Dictionary<NameKind, Home> _homes = new()
    {
        [NameKind.Effect] = new Home(files, SoundCheck.Effects, "gameSound"),
        [NameKind.Extra] = new Home(files, SoundCheck.Extras, "gameSound"),
        [NameKind.Call] = new Home(files, SoundCheck.Calls, "Behaviour", StringComparer.OrdinalIgnoreCase),
    };

    /// <summary>The table that has the keys of a kind.</summary>
    public string PathOf(NameKind kind) => _homes[kind].Path;

    /// <summary>Why a key plays nothing, or none.</summary>
    public string? ProblemOf(NameKind kind, string key)
    {
        (string path, HashSet<string> keys) = _homes[kind];
        return keys.Contains(key)
            ? null
            : $"\"{key}\" is no key of {Path.GetFileName(path)}.{Spelling.Suggest(key, keys)}";
    }

    private sealed record Home(string Path, HashSet<string> Keys)
    {
        public Home(IEnumerable<SourceFile> files, string table, string column, StringComparer? comparer = null)
            : this(table, new HashSet<string>(comparer))
        {
            if (files.FirstOrDefault(file => System.IO.Path.GetFileName(file.Path) == table) is { } file)
            {
                Path = file.Path;
                Keys.UnionWith(Sheet.Read(file).SelectMany(row => row.Items(column)));
            }
        }
    }
}
