using System.Collections;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Sideline;

namespace Quorra;

/// <content>The picture that a player shares.</content>
public sealed partial class GameManager
{
    private const string ShareFile = "Shot4Share.jpg";

    private Routine? loadImageRoutine;

    /// <summary>
    /// Asks a server for the picture of this player, hands it over and keeps it. A new request ends an earlier one;
    /// one that fails says nothing.
    /// </summary>
    /// <param name="url">Where to ask.</param>
    /// <param name="json">Further parameters as a JSON object; may be empty.</param>
    /// <param name="action">Takes the picture.</param>
    public void LoadShareImage(string url, string json, Action<Picture>? action)
    {
        UserData player = UsersDataManager.instance.playUserData;
        StringBuilder address = new($"{url}?roleid={player.uid}&rolename={Uri.EscapeDataString(player.userName)}");
        if (!string.IsNullOrEmpty(json))
        {
            foreach ((string name, JToken? value) in (JObject)JsonUtil.Parse(json))
            {
                address.Append($"&{name}={value?.ToString(Formatting.None)}");
            }
        }

        loadImageRoutine?.Stop();
        loadImageRoutine = Run(LoadImage(UTF8String(address.ToString()), action));
    }

    private static IEnumerator LoadImage(string address, Action<Picture>? action)
    {
        string path;
        using (WebRequest question = WebRequest.Get(address))
        {
            yield return question.Done;
            path = question.Error is null ? PathIn(question.Text) : "";
        }

        if (path.Length == 0)
        {
            yield break;
        }

        using WebRequest request = WebRequest.Get(path);
        yield return request.Done;
        if (request.Error is null && PictureFile.Read(request.Bytes) is { } picture)
        {
            action?.Invoke(picture);
            SafeFile.Write(Path.Combine(Folders.Data, ShareFile), PictureFile.ToJpeg(picture));
        }
    }

    private static string PathIn(string reply)
    {
        try
        {
            return reply.Length == 0 ? "" : CommonFunc.ParseStringFromJsonData(JsonUtil.Parse(reply), "imgpath");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return "";
        }
    }
}
