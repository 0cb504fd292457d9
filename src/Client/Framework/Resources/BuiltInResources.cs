using Quorra;
using Sideline;

/// <summary>
/// Assets below any folder "Resources", found by the rest of their path, with or without an ending.
/// </summary>
internal static class BuiltInResources
{
    private const string Folder = "Resources/";

    private static readonly Dictionary<string, string> s_paths = new(StringComparer.OrdinalIgnoreCase);
    private static Manifest? s_manifest;

    /// <summary>The part of a path that follows the folder; the whole path when it does not lie in one.</summary>
    public static string PathIn(string path)
    {
        int place = path.IndexOf(Folder, StringComparison.Ordinal);
        return place < 0 ? path : path[(place + Folder.Length)..];
    }

    /// <summary>The asset at a path, or none.</summary>
    public static T? Load<T>(string path)
        where T : class, IAsset
        => Paths().TryGetValue(path, out string? asset) ? Engine.Current.Assets?.Load<T>(asset) : null;

    /// <summary>Every asset of a type in a folder.</summary>
    public static List<T> LoadAll<T>(string folder)
        where T : class, IAsset
    {
        string start = folder.TrimEnd('/') + "/";
        return [.. Paths()
            .Where(entry => entry.Key.StartsWith(start, StringComparison.OrdinalIgnoreCase))
            .Select(entry => entry.Value)
            .Distinct()
            .Order(StringComparer.OrdinalIgnoreCase)
            .Select(path => Engine.Current.Assets?.Load<T>(path))
            .OfType<T>()];
    }

    private static Dictionary<string, string> Paths()
    {
        Manifest? manifest = ResourceManager.Instance?.AssetBundleManifest;
        if (!ReferenceEquals(manifest, s_manifest))
        {
            s_manifest = manifest;
            s_paths.Clear();
            foreach (string asset in manifest?.Assets ?? [])
            {
                int place = asset.IndexOf("/" + Folder, StringComparison.OrdinalIgnoreCase);
                if (place >= 0)
                {
                    string rest = asset[(place + 1 + Folder.Length)..];
                    s_paths.TryAdd(rest, asset);
                    s_paths.TryAdd(Path.ChangeExtension(rest, null), asset);
                }
            }
        }

        return s_paths;
    }
}
