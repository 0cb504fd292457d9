using System.Collections.Concurrent;
using Sideline;

/// <summary>Puts a recorded video at an address that a script gives.</summary>
public static class VedioUploader
{
    public const int invalidID = -1;

    private static readonly ConcurrentQueue<UploadResult> uploadResults = new();
    private static int idGen;

    /// <summary>Uploads beside the game; <see cref="Update"/> tells how it went.</summary>
    public static void Upload(string url, string filePath, Dictionary<string, string>? headers, string url_id)
        => Beside(
            url,
            filePath,
            headers,
            (error, _) => uploadResults.Enqueue(new UploadResult(error is null, filePath, error, url_id)));

    /// <summary>Takes the oldest result of <see cref="Upload"/>, or none.</summary>
    public static UploadResult? Update() => uploadResults.TryDequeue(out UploadResult? result) ? result : null;

    /// <summary>Uploads, and holds the game up until the server has answered.</summary>
    public static bool UploadPPP(string localFile, string uploadUrl, Dictionary<string, string>? headers)
    {
        (string? error, int status, _) = Put(uploadUrl, localFile, headers).GetAwaiter().GetResult();
        if (status is not (200 or 201))
        {
            Log.Error(error ?? "Couldn't upload file");
        }

        return status is 200 or 201;
    }

    /// <summary>Uploads beside the game, and logs how it went under the id that is returned.</summary>
    public static int Upload2(string url, string filePath, Dictionary<string, string>? headers)
    {
        int id = ++idGen;

        // The values of headers and the query of an address are what lets one in.
        foreach (string line in (string[])[.. headers?.Keys.ToArray() ?? [], filePath, url.Split('?')[0]])
        {
            Log.Info(line);
        }

        Beside(url, filePath, headers, (error, answer) => OnUploadComplete(id, error, answer));
        return id;
    }

    /// <summary>Writes a message for the scripts to the log, and passes nothing on.</summary>
    public static void SendLuaMessage(string key, object? first, object? second)
        => Log.Info($"{key}, {first}, {second}");

    private static void OnUploadComplete(int id, string? error, string answer)
    {
        if (error is null)
        {
            SendLuaMessage("UploadVideoSuccess", id, answer);
            return;
        }

        Log.Info(error);
        SendLuaMessage("UploadVideoFailed", error, null);
    }

    private static void Beside(
        string url, string file, Dictionary<string, string>? headers, Action<string?, string> done)
    {
        // The script may change its table meanwhile.
        Dictionary<string, string>? kept = headers?.ToDictionary();
        _ = Task.Run(async () =>
        {
            (string? error, _, string answer) = await Put(url, file, kept);
            done(error, answer);
        });
    }

    private static async Task<(string? Error, int Status, string Answer)> Put(
        string url, string file, Dictionary<string, string>? headers)
    {
        try
        {
            using WebRequest request = WebRequest.Put(url, File.ReadAllBytes(file), headers);
            await request.Done.ConfigureAwait(false);
            return (request.Error, request.Status, request.Text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return (error.Message, 0, "");
        }
    }

    /// <summary>How an upload ended.</summary>
    /// <param name="ok">Whether the server has taken all of it.</param>
    /// <param name="filePath">The file.</param>
    /// <param name="result">What went wrong, or none.</param>
    /// <param name="url_id">The caller's own name for the upload.</param>
    public sealed record UploadResult(bool ok, string filePath, object? result, string url_id);
}
