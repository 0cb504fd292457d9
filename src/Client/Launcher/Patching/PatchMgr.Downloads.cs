using System.Collections;
using Sideline;

namespace Zanra.Engine;

/// <content>Fetching files. None is kept that is not exactly what the signed list describes.</content>
public sealed partial class PatchMgr
{
    /// <summary>What the manifest is called in a patch.</summary>
    public const string ManifestName = "Android";

    private const int Tries = 3;
    private const double PauseSeconds = 0.5;

    private byte[] _manifest = [];
    private int m_CurrentDownloadSize;
    private int m_DownloadedSize;

    /// <summary>How many bytes have come.</summary>
    public int DownloadedSize
        => Math.Min(NeedDownloadSize, m_DownloadedSize + (int)((m_WWW?.Progress ?? 0) * m_CurrentDownloadSize));

    /// <summary>The bundle that a request has brought, or none.</summary>
    public static Bundle? AssetBundleFromWWW(WebRequest request)
        => request.Error is null ? TryOpen(() => Bundle.Open(request.Address.ToString(), request.Bytes)) : null;

    /// <summary>Waits for a request's end, and one frame more.</summary>
    public static IEnumerator Arrival(WebRequest request)
    {
        yield return request.Done;
        yield return null;
    }

    internal static Bundle? TryOpen(Func<Bundle> open)
    {
        try
        {
            return open();
        }
        catch (BundleException error)
        {
            Log.Warning(error.Message);
            return null;
        }
    }

    private IEnumerator DownloadAssetBundleManifest()
    {
        m_CurrentDownloadSize = 0;
        yield return DownloadFile(ManifestName, request => m_WWW = request);
        _manifest = Take(m_WWW, _remoteManifest);
        m_WWW = null;
    }

    private IEnumerator DownloadPatchCoroutines(Component host)
    {
        m_DownloadedSize = 0;
        foreach (CheckSumData[] batch in m_NeedDownloadPackage2FileInfo.Chunk(MAX_CO))
        {
            yield return DownloadFiles(host, batch);
            Attempt(() => UpdateVersionSingleFile(batch));
            if (m_Error)
            {
                yield break;
            }
        }

        if (m_NeedDownloadCode)
        {
            CheckSumData code = m_RemoteChecksumInfo[CODE_BUNDLE_PATH];
            m_CurrentDownloadSize = code.filesize;
            yield return DownloadFile(code.filename, request => m_WWW = request);
            Keep(m_WWW, code);
            m_WWW = null;
        }

        yield return Wait.Seconds(PauseSeconds);
    }

    /// <summary>Fetches a batch side by side, and writes it in the order of the list.</summary>
    private IEnumerator DownloadFiles(Component host, CheckSumData[] batch)
    {
        WebRequest?[] m_WWWs = new WebRequest?[batch.Length];
        Routine Begin(CheckSumData file, int slot) => host.Run(DownloadFile(file.filename, ask => m_WWWs[slot] = ask));
        Routine[] slots = [.. batch.Select(Begin)];
        for (int slot = 0; slot < batch.Length && !m_Error; slot++)
        {
            yield return slots[slot];
            Keep(m_WWWs[slot], batch[slot]);
        }

        Array.ForEach(slots, slot => slot.Stop());
        Array.ForEach(m_WWWs, request => request?.Dispose());
    }

    /// <param name="name">The file, as the list names it.</param>
    /// <param name="began">Gets the request of each try.</param>
    private IEnumerator DownloadFile(string name, Action<WebRequest> began)
    {
        string url = GetRemoteGameBaseURL(backup: false)
            + string.Join('/', name.Split('/').Select(Uri.EscapeDataString));
        for (int left = Tries; left > 0; left--)
        {
            WebRequest request = WebRequest.Get(url);
            began(request);
            yield return Arrival(request);
            if (request.Error is null)
            {
                yield break;
            }

            yield return Wait.Seconds(PauseSeconds);
        }

        m_Error = true;
    }

    private byte[] Take(WebRequest? request, CheckSumData expected)
    {
        byte[] bytes = request?.Bytes ?? [];
        m_Error = m_Error || !expected.Describes(bytes);
        return bytes;
    }

    private void Keep(WebRequest? request, CheckSumData file)
    {
        byte[] bytes = Take(request, file);
        Attempt(() =>
        {
            SafeFile.Write(PatchPath + file.filename, bytes);
            m_DownloadedSize += file.filesize;
        });
    }
}
