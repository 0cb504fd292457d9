using System.Collections;
using System.Globalization;
using MvKelvo.Engine3d;
using Newtonsoft.Json.Linq;
using Sideline;

namespace Zanra.Engine;

/// <summary>
/// Brings the game's files up to the version that the server announces, before anything else of it runs.
/// </summary>
public sealed partial class PatchMgr
{
    private const int MostSlots = 20;
    private const double SecondsForVersion = 10;
    private const int LongestComplaint = 200;

    private WebRequest? m_WWW;
    private bool m_Error;
    private bool m_DownloadConfirmed;
    private int m_LocalEngineVersion;
    private int m_LocalGameVersion;
    private int m_RemoteMinEngineVersion;
    private int m_RemoteGameVersion;

    /// <summary>The one patcher.</summary>
    public static PatchMgr Inst { get; } = new();

    public EnumPatchStatus Status { get; private set; }

    /// <summary>Means something once <see cref="Status"/> is done.</summary>
    public EnumPatchResult Result { get; private set; }

    public DateTime StartGameTime { get; set; }

    public DateTime ReachUpdateTime { get; set; }

    public DateTime UpdateSuccessTime { get; set; }

    public DateTime UpdateFailTime { get; set; }

    /// <summary>False from the beginning of the downloads until all have succeeded.</summary>
    public bool IsUpdateSucceeded { get; private set; }

    public DateTime StartUpdateTime
    {
        get;
        set => (field, IsUpdateSucceeded) = (value, false);
    }

    public DateTime EndUpdateTime
    {
        get;
        set => (field, IsUpdateSucceeded) = (value, true);
    }

    /// <summary>The number of this build; -1 for a development build.</summary>
    public int EngineVersion
        => CClientVersion.IsDevelopment ? -1 : int.Parse(CClientVersion.g_VersionInfo, CultureInfo.InvariantCulture);

    /// <summary>The version that the game's files are at. Before the patcher has looked, that is the build's.</summary>
    public string GameVersion
        => CClientVersion.IsDevelopment || m_LocalGameVersion == 0
            ? CClientVersion.g_VersionInfo
            : $"{m_LocalGameVersion}";

    /// <summary>How many files are downloaded at once.</summary>
    public int MAX_CO { get; private set; } = 10;

    /// <summary>Lets the downloads begin.</summary>
    public void ConfirmDownloadPatch() => m_DownloadConfirmed = true;

    /// <summary>The whole update. It always ends with the status done, and can then be run again.</summary>
    /// <param name="host">Runs the downloads that go side by side.</param>
    public IEnumerator StartUp(Component host)
    {
        Array.ForEach(["IsTesting", "EngineVersion", "GameVersion", "PatchVersion"], key => m_BuildConfig.Remove(key));
        if (EngineVersion < 0)
        {
            End(EnumPatchResult.Succeeded);
            yield break;
        }

        m_Error = false;
        Status = EnumPatchStatus.CheckVersion;
        ReachUpdateTime = Sideline.Calendar.Now;
        SdkE3dCallbackInternal.Update_ForSyslog(0);
        LoadLocalVersion(checkOverwriteInstall: true);
        yield return DownloadRemoteVersionCoroutine();
        if (CheckError(EnumPatchResult.FailedDownloadRemoteVersion))
        {
            yield break;
        }

        if (m_LocalEngineVersion < m_RemoteMinEngineVersion)
        {
            End(EnumPatchResult.FailedNeedReinstall);
        }
        else if (m_LocalGameVersion > m_RemoteGameVersion)
        {
            if (m_LocalGameVersion <= m_LocalEngineVersion)
            {
                RemoveDir(PatchFolderName);
            }

            Succeed();
        }
        else if (GetBuildConfig(Signatures.KeySetting).Length == 0)
        {
            // Nothing could be checked, as on a friend's server: the player goes on with what he has.
            Succeed();
        }
        else
        {
            yield return Patch(host);
        }
    }

    /// <summary>Asks the device to start the game anew.</summary>
    public void RestartGame() => new DeviceObject(DeviceCalls.Partner).CallStatic("doRestart", 200);

    /// <summary>Takes over a server's answer on its version; nothing of one that cannot be read.</summary>
    internal bool ParseVersion(string text)
    {
        try
        {
            JToken reply = JsonUtil.Parse(text);
            (int least, int latest) = (reply.StrictInt("min_ver"), reply.StrictInt("max_ver"));
            string resources = reply.StrictField("resource_url").ToString();
            _ = reply.Has("obb_version") ? reply.StrictInt("obb_version") : 0;
            int slots = reply.Has("max_co") ? reply.StrictInt("max_co") : 0;
            MAX_CO = Math.Clamp(slots, MAX_CO, MostSlots);
            (m_RemoteMinEngineVersion, m_RemoteGameVersion) = (least, latest);
            REMOTE_GAME_BASE_URL = BACKUP_REMOTE_GAME_BASE_URL = resources;
            return true;
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            Log.Error("error parsing version info: " + text[..Math.Min(text.Length, LongestComplaint)]);
            return false;
        }
    }

    private IEnumerator Patch(Component host)
    {
        Status = EnumPatchStatus.CheckPatchList;
        yield return LoadLocalChecksumFile();
        yield return DownloadRemoteChecksumFileCoroutine();
        if (!m_Error)
        {
            yield return DownloadAssetBundleManifest();
        }

        Attempt(GenPatchList);
        if (CheckError(EnumPatchResult.FailedDownloadPatchList))
        {
            yield break;
        }

        if (m_NeedDownloadPackage2FileInfo.Count > 0 || m_NeedDownloadCode)
        {
            m_DownloadConfirmed = false;
            Status = EnumPatchStatus.ConfirmDownloadPatch;
            yield return Wait.Until(() => m_DownloadConfirmed);
            Status = EnumPatchStatus.DownloadPatch;
            StartUpdateTime = Sideline.Calendar.Now;
            yield return DownloadPatchCoroutines(host);
            if (CheckError(EnumPatchResult.FailedDownloadPatch))
            {
                yield break;
            }

            EndUpdateTime = Sideline.Calendar.Now;
        }

        Attempt(UpdateVersion);
        if (!CheckError(EnumPatchResult.FailedDownloadPatch))
        {
            Succeed();
        }
    }

    private IEnumerator DownloadRemoteVersionCoroutine()
    {
        (m_RemoteMinEngineVersion, m_RemoteGameVersion) = (-1, -1);
        string query = $"?client_version={m_LocalEngineVersion}&mode={GetChannelName()}";
        (string first, string backup) = (GetRemoteVersionURL(backup: false), GetRemoteVersionURL(backup: true));
        WebRequest request = WebRequest.GetBrief(first + query, SecondsForVersion);
        yield return Arrival(request);
        if (request.Error is not null && backup != first)
        {
            Log.Info($"get_version: {backup}");
            request = WebRequest.GetBrief(backup + query, SecondsForVersion);
            yield return Arrival(request);
        }

        m_Error = request.Error is not null || request.Text.Length == 0 || !ParseVersion(request.Text);
    }

    /// <summary>
    /// Does work on the disk unless something has failed already. A full disk is a failure like any other.
    /// </summary>
    private void Attempt(Action work)
    {
        try
        {
            if (!m_Error)
            {
                work();
            }
        }
        catch (Exception error) when (IsOfTheDisk(error))
        {
            Log.Error(error.Message);
            m_Error = true;
        }
    }

    private bool CheckError(EnumPatchResult result)
    {
        if (m_Error)
        {
            End(result);
        }

        return m_Error;
    }

    private void Succeed()
    {
        // A list also names the files that were equal to the shipped ones, and never downloaded.
        GenPatchedDict(ParseChecksumFile(PatchPath + CHECKSUM_FILENAME).Values
            .Where(file => file.IsDeleted || File.Exists(PatchPath + file.filename))
            .Select(file => KeyValuePair.Create(file.filename, file.IsDeleted)));
        End(EnumPatchResult.Succeeded);
    }

    private void End(EnumPatchResult result)
    {
        (Result, Status) = (result, EnumPatchStatus.Done);
        Reset();
    }

    private void Reset()
    {
        m_WWW = null;
        (m_LocalChecksumInfo, m_LocalPatchedChecksumInfo, m_RemoteChecksumInfo) = ([], [], []);
        m_NeedDownloadPackage2FileInfo = [];
        _manifest = [];
    }
}
