using Sideline;

namespace Zanra;

/// <summary>Where the behaviour trees lie.</summary>
public static class AITrees
{
    public const string Folder = "Assets/ZanraShare/Res/Trees/exported";

    private const string Bundle = "assets/zanrashare/res/trees";

    public static string PathOf(string tree) => $"{Folder}/{tree}.xml";

    /// <summary>The text of a tree, or <c>null</c> when there is no such tree.</summary>
    public static string? Read(string tree) => AssetBundleLoader.LoadAsset<TextAsset>(Bundle, PathOf(tree))?.Text;
}
