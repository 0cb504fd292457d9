using System.Globalization;
using System.Text;
using Sideline;

namespace Zanra.Engine;

/// <content>The patcher's folders, and which copy of a file counts.</content>
public sealed partial class PatchMgr
{
    private const string VERSION_FILENAME = "version.txt";
    private const string PatchFolderName = "patch";
    private const string CacheFolderName = "GameCache";

    // By name: whether a patch has taken the file away.
    private readonly Dictionary<string, bool> m_PatchedDict = new(StringComparer.Ordinal);

    /// <summary>Where patched files lie. Like the other folders here it ends with a slash.</summary>
    public string PatchPath => $"{Folders.Data}/{PatchFolderName}/";

    /// <summary>For files that are only good for one version of the game.</summary>
    public string GameCachePath => $"{Folders.Data}/{CacheFolderName}/";

    public string SyncLoadPath => LOCALDATA_PATH + "SyncLoad/";

    public string MediaPath => LOCALDATA_PATH + "Media/";

    /// <summary>Whether the files that were copied out of the package are of another build.</summary>
    public bool NeedCopySyncLoadResource
        => CClientVersion.IsDevelopment || TextOf(LOCALDATA_PATH + "Version.txt") != CClientVersion.g_VersionInfo;

    /// <summary>Nothing has to be copied out of the package here, so this and the next two never change.</summary>
    public EnumCopySyncLoadFileStatus CopySyncLoadFileStatus => EnumCopySyncLoadFileStatus.CopyFile;

    public EnumCopySyncLoadFileResult CopySyncLoadFileResult => EnumCopySyncLoadFileResult.Succeeded;

    public float CopySyncLoadFileProgress => 0;

    /// <summary>
    /// Whether the patched files are in force. Until the patcher has succeeded, the shipped ones are.
    /// </summary>
    public bool IsPatchInForce { get; private set; }

    private static string LOCALDATA_PATH => Folders.Data + "/GameData/";

    public EnumFilePatchStatus GetFilePatchStatus(string name) => m_PatchedDict.TryGetValue(name, out bool isDeleted)
        ? isDeleted ? EnumFilePatchStatus.Deleted : EnumFilePatchStatus.Patched
        : EnumFilePatchStatus.NotPatched;

    /// <summary>The patched copy of a bundle, or none when the shipped one counts.</summary>
    public string? GetBundlePathInLocalPatchedDict(string bundleName)
        => GetFilePatchStatus(bundleName) == EnumFilePatchStatus.Patched ? PatchPath + bundleName : null;

    /// <summary>Empties the game's cache unless it was filled by this very version.</summary>
    public void RemoveGameCacheIfNeeded()
    {
        if (CClientVersion.IsDevelopment || TextOf(GameCachePath + VERSION_FILENAME) != GameVersion)
        {
            RemoveDir(CacheFolderName);
            AddFile($"{CacheFolderName}/{VERSION_FILENAME}", GameVersion);
        }
    }

    /// <summary>Writes a text into the player's folder. This and the next two ignore what goes wrong.</summary>
    public void AddFile(string name, string text) => Quietly(name, path => WriteText(path, text));

    public void RemoveFile(string name) => Quietly(name, File.Delete);

    public void RemoveDir(string name) => Quietly(name, path => Directory.Delete(path, recursive: true));

    /// <summary>Puts patched files in force: their names, and whether each was taken away.</summary>
    internal void GenPatchedDict(IEnumerable<KeyValuePair<string, bool>> files)
    {
        IsPatchInForce = true;
        m_PatchedDict.Clear();
        foreach ((string name, bool isDeleted) in files)
        {
            m_PatchedDict[name] = isDeleted;
        }
    }

    private static bool IsOfTheDisk(Exception error) => error is IOException or UnauthorizedAccessException;

    private static void WriteText(string path, string text) => SafeFile.Write(path, Encoding.ASCII.GetBytes(text));

    /// <summary>None for a file that is missing or cannot be read.</summary>
    private static string? TextOf(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllText(path) : null;
        }
        catch (Exception error) when (IsOfTheDisk(error))
        {
            return null;
        }
    }

    private static void Quietly(string name, Action<string> work)
    {
        try
        {
            work($"{Folders.Data}/{name}");
        }
        catch (Exception error) when (IsOfTheDisk(error) || error is ArgumentException)
        {
            // Whoever asks only tidies up, and goes on either way.
        }
    }

    private void LoadLocalVersion(bool checkOverwriteInstall)
    {
        m_LocalEngineVersion = m_LocalGameVersion = EngineVersion;
        string file = PatchPath + VERSION_FILENAME;
        if (!File.Exists(file))
        {
            return;
        }

        if (TextOf(file) is not { } text)
        {
            Log.Error("IOException when reading local game version");
        }
        else if (!int.TryParse(text.Split('\n')[0], CultureInfo.InvariantCulture, out int version))
        {
            Log.Error("format error when reading local game version : " + file);
        }
        else if (version < m_LocalEngineVersion && checkOverwriteInstall)
        {
            // A newer build was installed over the patches.
            RemoveDir(PatchFolderName);
        }
        else
        {
            m_LocalGameVersion = version;
        }
    }
}
