using System.Collections;
using Sideline;

namespace Zanra.Engine;

/// <content>The build's configuration, and the addresses that follow from it.</content>
public sealed partial class PatchMgr
{
    public const string BuildConfigName = "build_config.txt";

    /// <summary>The server that is asked when nothing names another.</summary>
    public const string UsualServer = "http://localhost:8181";

    private const string REMOTE_VERSION_URL = UsualServer + "/get_version";
    private const string BACKUP_REMOTE_VERSION_URL = REMOTE_VERSION_URL;

    private string REMOTE_GAME_BASE_URL = UsualServer + "/server/patches/";
    private string BACKUP_REMOTE_GAME_BASE_URL = UsualServer + "/server/patches/";
    private Dictionary<string, string> m_BuildConfig = [];

    /// <summary>Reads the configuration that a patch has brought, or else the shipped one.</summary>
    public IEnumerator LoadBuildConfig()
    {
        m_BuildConfig = [];
        if (ParseBuildConfig(TextOf(PatchPath + BuildConfigName)) is { } patched)
        {
            m_BuildConfig = patched;
            yield break;
        }

        using WebRequest request = WebRequest.Shipped(BuildConfigName);
        yield return request.Done;
        m_BuildConfig = ParseBuildConfig(request.Text) ?? [];
    }

    /// <summary>
    /// A value of the configuration, in which the chosen back end has the first say; empty when there is none.
    /// </summary>
    public string GetBuildConfig(string key) => BackEndAddress.Setting(key) ?? m_BuildConfig.GetValueOrDefault(key, "");

    public string GetBuildConfigWithDefaultValue(string key, string otherwise)
        => GetBuildConfig(key) is { Length: > 0 } value ? value : otherwise;

    public string GetChannel() => "android";

    public string GetPlatform() => "android";

    /// <summary>What the servers are told of this build.</summary>
    public string GetChannelName()
        => GetBuildConfig("ONLINE_TEST") == "1" ? "online_test_" + GetPlatform() : GetChannel();

    public string GetRemoteVersionURL(bool backup) => backup
        ? GetBuildConfigWithDefaultValue("version_backup_url", BACKUP_REMOTE_VERSION_URL)
        : GetBuildConfigWithDefaultValue("version_url", REMOTE_VERSION_URL);

    /// <summary>The folder of the announced version's files, with its last slash.</summary>
    public string GetRemoteGameBaseURL(bool backup)
    {
        string versions = backup
            ? GetBuildConfigWithDefaultValue("backup_game_url", BACKUP_REMOTE_GAME_BASE_URL)
            : GetBuildConfigWithDefaultValue("game_url", REMOTE_GAME_BASE_URL);
        return $"{versions}{m_RemoteGameVersion}/{GetPlatform()}/";
    }

    /// <summary>The lines "key = value" of a text; none at all when a key comes twice.</summary>
    private static Dictionary<string, string>? ParseBuildConfig(string? text)
    {
        if (text is null)
        {
            return null;
        }

        Dictionary<string, string> config = [];
        foreach (string line in text.Split('\n'))
        {
            if (line.Split('=', 2, StringSplitOptions.TrimEntries) is [{ Length: > 0 } key, { Length: > 0 } value]
                && !config.TryAdd(key, value))
            {
                return null;
            }
        }

        return config;
    }
}
