using Sideline;

namespace Zanra.Engine;

/// <summary>Knows which files a patch has replaced.</summary>
[StandIn("No version is checked and no patch is downloaded.")]
public sealed partial class PatchMgr
{
    private readonly Dictionary<string, bool> m_PatchedDict = new(StringComparer.Ordinal);

    /// <summary>The one patcher.</summary>
    public static PatchMgr Inst { get; } = new();

    /// <summary>Where patched files lie.</summary>
    public string PatchPath => Path.Combine(Folders.Data, "patch");

    /// <summary>A value of the build's configuration; empty when it has none.</summary>
    [StandIn("The build's configuration file is not read.")]
    public string GetBuildConfig(string key) => BackEndAddress.Setting(key) ?? "";

    /// <summary>The name of the channel that this build was made for.</summary>
    [StandIn("The build's configuration file is not read.")]
    public string GetChannelName() => "";

    /// <summary>The version of the game, as a text.</summary>
    [StandIn("The build's configuration file is not read.")]
    public string GameVersion => "DevelopmentBuild";

    /// <summary>The patched copy of a bundle, or none when the shipped one counts.</summary>
    public string? GetBundlePathInLocalPatchedDict(string bundleName)
        => m_PatchedDict.TryGetValue(bundleName, out bool isDeleted) && !isDeleted ? Path.Combine(PatchPath, bundleName) : null;

    /// <summary>Takes over what the local list says: the names of patched files, and whether each was deleted.</summary>
    internal void GenPatchedDict(IEnumerable<KeyValuePair<string, bool>> files)
    {
        m_PatchedDict.Clear();
        foreach ((string name, bool isDeleted) in files)
        {
            m_PatchedDict[name] = isDeleted;
        }
    }
}
