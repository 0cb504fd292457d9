using System.Collections;
using System.Text;
using Sideline;
using Zanra;

/// <summary>
/// Sends recordings of play to whoever trains the policy, one at a time. It is off until a script switches it on.
/// </summary>
public sealed class AICollectedDataSender : Component
{
    /// <summary>When the last attempt was made, in seconds of the engine's clock.</summary>
    public static float LastSendTime = -1111111;

    /// <summary>So many seconds lie between two attempts at least.</summary>
    public static float sendingGap = 120;

    public static string url = "";
    public static bool openUpload;
    public static bool deleteOnDone;
    public static bool wifiOnly;

    public static bool running { get; private set; }

    public static AICollectedDataSender? instance { get; private set; }

    public static string FolderName => AIDataCollector.FolderName;

    public static string TempFileName => AIDataCollector.TempFileName;

    public static bool IsZipping => AIDataCollector.isZipping;

    /// <summary>Makes one attempt, if it is time for one and nothing else is going on.</summary>
    public void Do()
    {
        if (!openUpload || running || IsZipping || (wifiOnly && PublicDataManager.GetNerWorkType() != "wifi")
            || LastSendTime > Time.Now - sendingGap)
        {
            return;
        }

        LastSendTime = (float)Time.Now;
        string folderName = AIDataCollector.Folder;
        if (Directory.Exists(folderName)
            && Array.FindLast(Directory.GetFiles(folderName, "*.bytes"),
                path => !path.EndsWith(TempFileName, StringComparison.Ordinal)) is { } fileName)
        {
            Run(Upload(fileName));
        }
    }

    protected override void OnCreated()
    {
        instance = this;
        Object.Persist();
    }

    /// <summary>
    /// The name under which the file travels holds the session's id, so nothing of the request is logged.
    /// </summary>
    private static WebRequest Post(string fileName)
    {
        string name = Uri.EscapeDataString(
            $"{Path.GetFileNameWithoutExtension(fileName)}_{UsersDataManager.instance.playUserData.sid}");
        string boundary = Guid.NewGuid().ToString("N");
        string head = $"--{boundary}\r\nContent-Disposition: form-data; name=\"file\"; filename=\"{name}\"\r\n"
            + "Content-Type: application/octet-stream\r\n\r\n";
        return WebRequest.Post(
            url,
            [.. Encoding.ASCII.GetBytes(head), .. File.ReadAllBytes(fileName),
                .. Encoding.ASCII.GetBytes($"\r\n--{boundary}--\r\n")],
            $"multipart/form-data; boundary={boundary}");
    }

    private static IEnumerator Upload(string fileName)
    {
        running = true;
        try
        {
            using WebRequest request = Post(fileName);
            yield return request.Done;
            if (request.Error is null && deleteOnDone)
            {
                File.Delete(fileName);
            }
        }
        finally
        {
            running = false;
        }
    }
}
