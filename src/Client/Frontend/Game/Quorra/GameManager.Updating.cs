/*
 * Compares the server's version with the local one, then the server's file list with the files on
 * disk, and downloads what differs. StartUpdate runs OnUpdateResource, which fills the fields that
 * LoadResource needs, so ContinueUpdate must not come before it. AskByNetwork continues at once or
 * leaves that to the player. LoadResource queues one download at a time through BeginDownload and
 * waits until OnThreadCompleted has noted it. A failed version or list request calls the failure
 * callback; a failed download only sends a message.
 */
using System.Collections;
using System.Globalization;
using System.Text;
using Sideline;

namespace Quorra;

/// <content>
/// Fetching newer resources. Everything is downloaded beside the present files and checked; only when all of it is
/// there does it take their place, so a failure leaves the client as it was.
/// </content>
public sealed partial class GameManager
{
    private const string DraftEnding = ".new";

    private readonly string file_control = "nvc.f.txt";
    /// <summary>
    /// Holds the draft paths as the downloads report them. They must match what BeginDownload was
    /// given letter for letter, or LoadResource does not see that a file has come.
    /// </summary>
    private readonly HashSet<string> downloadFiles = new(StringComparer.Ordinal);
    private readonly List<ResourceFile> readyLoadFiles = [];
    private List<ResourceFile> files = [];
    private string dataPath = "";
    private string random = "";
    /// <summary>
    /// Kept between the check and the download, because the player's answer reaches ContinueUpdate
    /// without arguments.
    /// </summary>
    private Action? UpdateAction;
    private int fileCount;
    internal double fileTotal;
    private string gameSrcVer = "";

    /// <summary>Looks for newer resources and fetches them; calls one of the two when that is over.</summary>
    public void StartUpdate(Action? done, Action? failed) => Run(OnUpdateResource(done, failed));

    /// <summary>Fetches what was found, after the player agreed to it.</summary>
    public void ContinueUpdate() => Run(LoadResource(UpdateAction));

    /// <summary>Queues the download of one file.</summary>
    public void BeginDownload(string url, string file)
    {
        ThreadEvent work = new() { Key = NotiConst.UpdateDownload };
        work.evParams.Add(url);
        work.evParams.Add(file);
        ThreadManager!.AddEvent(work, OnThreadCompleted);
    }

    /// <summary>Notes what the downloads report.</summary>
    public void OnThreadCompleted(NotiData data)
    {
        if (data.evName == NotiConst.UpdateDownload && data.evParam is string file)
        {
            downloadFiles.Add(file);
        }
    }

    /// <summary>Whether a file has come.</summary>
    public bool IsDownOK(string file) => downloadFiles.Contains(file);

    private static void OnUpdateFailed(string file)
        => facade.SendMessageCommand(NotiConst.UpdateMessage, "更新失败!" + file);

    private static void NoneResourceUpdate(string file)
        => facade.SendMessageCommand(NotiConst.UpdateMessage, "暂无资源更新!" + file);

    private static void OnUpdateGetVersionFailed() => facade.SendMessageCommand(NotiConst.UpdateMessage, "获取服务器资源失败!");

    /// <summary>
    /// Text that is no whole number counts as 0, so a missing local version loses to any server
    /// version above 0.
    /// </summary>
    private static long VersionIn(string text)
        => long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long version) ? version : 0;

    /// <summary>The version in a file; none, so that everything is compared, if it cannot be read.</summary>
    private static string ReadVersion(string file)
    {
        try
        {
            return File.Exists(file) ? string.Concat(File.ReadAllLines(file)) : "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning(error.Message);
            return "";
        }
    }

    private IEnumerator OnUpdateResource(Action? done, Action? failed)
    {
        if (!AppConst.UpdateMode)
        {
            done?.Invoke();
            yield break;
        }

        fileCount = 0;
        fileTotal = 0;
        UpdateAction = done;
        dataPath = Util.DataPath;
        facade.SendMessageCommand(NotiConst.CheckVersionStart, "准备检查更新");
        facade.SendMessageCommand(NotiConst.UnpackedProgressValue, 1f);
        yield return Wait.Seconds(1);
        random = Sideline.Calendar.Now.ToString("yyyymmddhhmmss", CultureInfo.InvariantCulture);
        using WebRequest version = WebRequest.GetBrief(AppConst.WebUrl + file_control);
        yield return version.Done;
        if (version.Error is not null)
        {
            OnUpdateGetVersionFailed();
            failed?.Invoke();
            yield break;
        }

        facade.SendMessageCommand(NotiConst.CheckVersionStart, "更新检测中.");
        gameSrcVer = version.Text;
        string local = ReadVersion(dataPath + file_control);
        facade.SendMessageCommand(NotiConst.CheckVersionStart, "更新检测中..");
        yield return Wait.Seconds(1);
        // Equal versions count as up to date. With local "" and server "7" this is 0 >= 7, and the
        // check goes on; if the server's text is unreadable too, 0 >= 0 ends it here.
        if (VersionIn(local) >= VersionIn(gameSrcVer))
        {
            NoneResourceUpdate("");
            UpdateAction?.Invoke();
            yield break;
        }

        facade.SendMessageCommand(NotiConst.CheckVersionStart, "检测到资源");
        using WebRequest list = WebRequest.Get(AppConst.WebUrl + ListFile);
        yield return list.Done;
        if (list.Error is not null || !TryTakeList(list.Text))
        {
            OnUpdateFailed("");
            failed?.Invoke();
            yield break;
        }

        // Bytes become megabytes in floating point: 1572864 gives "1.50".
        string size = (fileTotal / 1024 / 1024).ToString("0.00", CultureInfo.InvariantCulture);
        facade.SendMessageCommand(NotiConst.CheckVersionStart, $"发现{size}M更新资源");
        yield return Wait.Seconds(0.2);
        // The routine ends here without calling either callback; the one for success waits in
        // UpdateAction until the download is over.
        AskByNetwork(size);
    }

    private void AskByNetwork(string size)
    {
        // A local network starts the download unasked, no network leaves only quitting, and any
        // other asks first because of the size. The box gets this object and the names of the
        // methods to call.
        switch (Network.Reach)
        {
            case Reach.Local:
                ContinueUpdate();
                break;
            case Reach.None:
                KoPOPWindowUI.instance.ShowOk("当前网络不可用，请检查网络！", Object, nameof(Quit));
                break;
            default:
                KoPOPWindowUI.instance.ShowOkCancel(
                    $"系统检测到您未使用wifi网络，本次下载约{size}MB资源,是否继续?(取消后自动退出游戏)", Object, nameof(ContinueUpdate), nameof(Quit));
                break;
        }
    }

    /// <summary>Finds out what differs from a server's list; a broken one changes nothing.</summary>
    private bool TryTakeList(string text)
    {
        try
        {
            files = ResourceFile.ReadList(text, dataPath);
            SafeFile.Write(dataPath + ListFile, Encoding.UTF8.GetBytes(text));
            readyLoadFiles.Clear();
            // The version file is left out because LoadResource writes it itself at the end;
            // fetched with the rest, it could mark a half-finished update as complete.
            readyLoadFiles.AddRange(
                files.Where(file => file.Path != file_control && !file.IsSame(dataPath + file.Path)));
        }
        catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Error(error.Message);
            return false;
        }

        // May be 0 when only the version is newer: the size then reads "0.00", and LoadResource
        // downloads nothing but still stores the new version.
        fileCount = readyLoadFiles.Count;
        fileTotal = readyLoadFiles.Sum(file => (double)file.Length);
        Log.Info($"{fileCount} resources are out of date.");
        return true;
    }

    private IEnumerator LoadResource(Action? done)
    {
        // A failure left from an earlier try would end the first wait at once.
        PublicGameData.FLAG_LOAD_FAILE = "";
        ThreadManager.ReceivdData = 0;
        facade.SendMessageCommand(NotiConst.UpdateReady, "");
        // Drafts have the same names in every try, so an old entry would pass for a finished
        // download.
        downloadFiles.Clear();
        foreach (ResourceFile file in readyLoadFiles)
        {
            string draft = dataPath + file.Path + DraftEnding;
            string address = $"{AppConst.WebUrl}{file.Path}?v={random}";
            Log.Info(address);
            BeginDownload(address, draft);
            // Looks once a frame; the wait ends when the draft is reported or when the failure
            // flag is set from outside this routine.
            while (!IsDownOK(draft) && PublicGameData.FLAG_LOAD_FAILE != "FAILE_DONE")
            {
                yield return Wait.EndOfFrame;
            }

            // A draft that was reported must still match its entry in the list before it counts.
            if (!IsDownOK(draft) || !file.IsSame(draft))
            {
                PublicGameData.FLAG_LOAD_FAILE = "FAILE_DONE_FINI";
                facade.SendMessageCommand(NotiConst.UpdateLoadException, "");
                DropDrafts();
                yield break;
            }
        }

        foreach (ResourceFile file in readyLoadFiles)
        {
            File.Move(dataPath + file.Path + DraftEnding, dataPath + file.Path, overwrite: true);
        }

        // Written last: if the moves are broken off, the old version stays, the next check
        // compares again, and files already moved pass as the same and are not fetched twice.
        SafeFile.Write(dataPath + file_control, Encoding.UTF8.GetBytes(gameSrcVer));
        yield return Wait.EndOfFrame;
        Log.Info("更新完成");
        facade.SendMessageCommand(NotiConst.UpdateMessage, "更新完成,正在初始化资源...");
        done?.Invoke();
    }

    private void DropDrafts()
    {
        // Files after the failed one were not begun in this run, and the failed one may have left
        // nothing, so each draft is looked for first.
        foreach (string draft in readyLoadFiles.Select(file => dataPath + file.Path + DraftEnding).Where(File.Exists))
        {
            File.Delete(draft);
        }
    }
}
