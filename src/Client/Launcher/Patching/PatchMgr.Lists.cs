using System.Collections;
using Sideline;
using FileList = System.Collections.Generic.OrderedDictionary<string, CheckSumData>;

namespace Zanra.Engine;

/// <content>What was shipped, what earlier patches brought and what the server has, and so what has to come.</content>
public sealed partial class PatchMgr
{
    public const string CHECKSUM_FILENAME = "checksum.asset";
    public const string CHECKSUM_BUNDLE_NAME = CHECKSUM_FILENAME + ".bd";

    /// <summary>Where the list lies among the files that it lists.</summary>
    public const string ListBundle = "assets/" + CHECKSUM_BUNDLE_NAME;

    /// <summary>The one file that is downloaded after all others.</summary>
    public const string CODE_BUNDLE_PATH = "assets/res/code.bytes.bd";

    private FileList m_LocalChecksumInfo = [];
    private FileList m_LocalPatchedChecksumInfo = [];
    private FileList m_RemoteChecksumInfo = [];
    private List<CheckSumData> m_NeedDownloadPackage2FileInfo = [];
    private CheckSumData _remoteManifest;
    private bool m_NeedDownloadCode;

    /// <summary>How many bytes have to come in all.</summary>
    public int NeedDownloadSize { get; private set; }

    private static FileList ListOf(IEnumerable<CheckSumData> files)
    {
        FileList list = [];
        foreach (CheckSumData file in files)
        {
            list[file.filename] = file;
        }

        return list;
    }

    private static FileList ParseChecksumAsset(CResourceCheckSumData? asset) => ListOf(asset?.GlobalData ?? []);

    private static FileList ParseChecksumFile(string path) => ListOf(LocalPatchList.Read(path));

    private static FileList MergeChecksumInfo(FileList shipped, FileList patched)
        => ListOf(ListOf(shipped.Values.Concat(patched.Values)).Values.Where(file => !file.IsDeleted));

    private static IEnumerator LoadChecksumAssetFromURL(WebRequest request, Action<CResourceCheckSumData?> done)
    {
        yield return Arrival(request);
        done(CResourceCheckSumData.From(AssetBundleFromWWW(request)));
    }

    /// <summary>
    /// A listed name is written and deleted, so it must be none of the patcher's own, and not lead elsewhere.
    /// </summary>
    private static bool IsHarmless(CheckSumData file) => file is { StaysInFolder: true, filesize: >= 0 }
        && file.filename.Split('/')[0] is not (CHECKSUM_FILENAME or VERSION_FILENAME or ManifestName);

    private IEnumerator LoadLocalChecksumFile()
    {
        yield return LoadChecksumAssetFromURL(
            WebRequest.Shipped(ListBundle), asset => m_LocalChecksumInfo = ParseChecksumAsset(asset));
        m_LocalPatchedChecksumInfo = m_LocalEngineVersion > m_LocalGameVersion
            ? []
            : ParseChecksumFile(PatchPath + CHECKSUM_FILENAME);
    }

    private IEnumerator DownloadRemoteChecksumFileCoroutine()
    {
        string[] urls
            = [GetRemoteGameBaseURL(backup: false) + ListBundle, GetRemoteGameBaseURL(backup: true) + ListBundle];
        foreach (string url in urls.Distinct())
        {
            yield return LoadChecksumAssetFromURL(WebRequest.Get(url), asset => m_Error = !TryTake(asset));
            if (!m_Error)
            {
                yield break;
            }
        }

        Log.Error("error when downloading checksum bundle: " + urls[0]);
    }

    private bool TryTake(CResourceCheckSumData? remote)
    {
        if (remote is null || remote.version != m_RemoteGameVersion
            || !Signatures.IsOfBackEnd(remote.SignedBytes(), remote.sign)
            || !remote.GlobalData.TrueForAll(IsHarmless)
            || remote.GlobalData.Sum(file => (long)file.filesize) > int.MaxValue)
        {
            return false;
        }

        m_RemoteChecksumInfo = ParseChecksumAsset(remote);
        _remoteManifest = remote.manifest;
        return true;
    }

    private void GenPatchList()
    {
        FileList local = MergeChecksumInfo(m_LocalChecksumInfo, m_LocalPatchedChecksumInfo);
        List<CheckSumData> needed = [.. m_RemoteChecksumInfo.Values.Where(file => !IsCurrent(file, local))];
        (NeedDownloadSize, m_DownloadedSize) = (needed.Sum(file => file.filesize), 0);
        m_NeedDownloadCode = needed.RemoveAll(file => file.filename == CODE_BUNDLE_PATH) > 0;
        m_NeedDownloadPackage2FileInfo = needed;
        if (m_NeedDownloadCode)
        {
            Log.Info("we need to download code bundle...");
        }

        foreach (string obsolete in local.Keys.Except(m_RemoteChecksumInfo.Keys)
            .Where(name => File.Exists(PatchPath + name)))
        {
            File.Delete(PatchPath + obsolete);
        }
    }

    /// <summary>
    /// An update that was cut short leaves files that its list does not know, so the copy in use is looked at too.
    /// </summary>
    private bool IsCurrent(CheckSumData wanted, FileList local)
        => local.GetValueOrDefault(wanted.filename).HasChecksumOf(wanted) && (File.Exists(PatchPath + wanted.filename)
            ? wanted.Describes(File.ReadAllBytes(PatchPath + wanted.filename))
            : m_LocalChecksumInfo.GetValueOrDefault(wanted.filename).HasChecksumOf(wanted));

    /// <summary>
    /// Notes the files of a batch that has arrived, so that the next start does not fetch them again.
    /// </summary>
    private void UpdateVersionSingleFile(CheckSumData[] batch)
    {
        foreach (CheckSumData file in batch)
        {
            m_LocalPatchedChecksumInfo[file.filename] = file;
        }

        Record(MergeChecksumInfo(m_LocalChecksumInfo, m_LocalPatchedChecksumInfo).Values);
    }

    /// <summary>The manifest comes last of the files: until all are there, the old one fits better.</summary>
    private void UpdateVersion()
    {
        SafeFile.Write(PatchPath + ManifestName, _manifest);
        Record(m_RemoteChecksumInfo.Values.Concat(
            m_LocalChecksumInfo.Keys.Except(m_RemoteChecksumInfo.Keys).Select(CheckSumData.Deletion)));
    }

    private void Record(IEnumerable<CheckSumData> files)
    {
        LocalPatchList.Write(PatchPath + CHECKSUM_FILENAME, files);
        WriteText(PatchPath + VERSION_FILENAME, $"{m_RemoteGameVersion}");
        m_LocalGameVersion = m_RemoteGameVersion;
    }
}
