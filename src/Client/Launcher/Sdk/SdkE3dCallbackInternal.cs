using System.Runtime.InteropServices;
using System.Text.Json;
using Sideline;
using Zanra.Engine;

namespace MvKelvo.Engine3d;

/// <summary>Hears the maker's account service, and writes its two records: the first launch, and an update.</summary>
public sealed class SdkE3dCallbackInternal : Component
{
    public const string CALLBACKTYPE_OnFinishInit = ConstProp.CALLBACKTYPE_OnFinishInit;
    public const string ProjectName = "r52";
    public const string SourceName = "morvane_p1";

    /// <summary>Scripts may set this: it gets the text of every message.</summary>
    public static Action<string>? OnSdkCallBack;

    private const string WasLaunched = "isfirstTime";

    private static SdkE3dCallbackInternal? m_instance;

    public static bool isInitDone { get; private set; }

    /// <summary>The record that was written last, as JSON.</summary>
    public static string LastRecord { get; private set; } = "";

    public static SdkE3dCallbackInternal? GetInstance()
        => m_instance = m_instance.OrNull() ?? Scene.Find<SdkE3dCallbackInternal>();

    /// <summary>Nothing: the start of the game is in no record.</summary>
    public static void StartGame()
    {
    }

    /// <summary>Writes the record of the first launch, once in an installation.</summary>
    public static void Activation()
    {
        if (Preferences.Current.Get(WasLaunched, 0) == 0)
        {
            Preferences.Current.Set(WasLaunched, 1);
            Report(("type", "Activation"), ("active_time", ConvertToTimestamp(Calendar.Now)));
        }
    }

    /// <summary>
    /// Writes the record of an update: 0 when it begins, 1 when it has succeeded, -1 when it has failed.
    /// </summary>
    public static void Update_ForSyslog(int updateStatus)
    {
        PatchMgr patcher = PatchMgr.Inst;
        string SecondsTo(DateTime end) => $"{(long)Math.Round((end - patcher.ReachUpdateTime).TotalSeconds)}";
        Report(
            ("type", "Update"),
            ("update_status", updateStatus),
            ("update_time", ConvertToTimestamp(Calendar.Now)),
            ("reach_update_time", ConvertToTimestamp(patcher.ReachUpdateTime)),
            ("use_time", updateStatus switch
            {
                -1 => SecondsTo(patcher.UpdateFailTime),
                0 => "0",
                1 => SecondsTo(patcher.UpdateSuccessTime),
                _ => "",
            }));
    }

    public static void AddBasicInfo(IDictionary<string, object> record)
    {
        record["project"] = SdkSettings.GameId;
        record["source"] = SourceName;
        record["udid"] = SdkE3dInternal.getUdid();
        record["app_ver"] = CClientVersion.g_VersionInfo;
        record["app_channel"] = GetChannel();
        record["device_model"] = DeviceInfo.Model;
        record["os_name"] = SdkE3dInternal.getPlatform();
        record["os_ver"] = RuntimeInformation.OSDescription;
        record["mac_addr"] = OutGame.NativeUtility.GetMacAddress();
        record["ip"] = OutGame.NativeUtility.GetNetIp();
    }

    /// <summary>A local time in seconds since 1970.</summary>
    public static long ConvertToTimestamp(DateTime time)
        => (long)(time - DateTime.UnixEpoch - Calendar.Source.LocalTimeZone.GetUtcOffset(time)).TotalSeconds;

    public static string GetChannel()
        => SdkE3dInternal.getPlatform() == "ios" ? "app_store" : SdkE3dInternal.getChannel();

    /// <summary>The service sends this by name. A text that lacks one of its three members is an error.</summary>
    public void OnSdkMsgCallback(string text)
    {
        using JsonDocument message = JsonDocument.Parse(text);
        string kind = message.RootElement.GetProperty("callbackType").GetString()
            ?? throw new JsonException("A message has a kind.");
        int code = message.RootElement.GetProperty("code").GetInt32();
        JsonElement data = message.RootElement.GetProperty("data");
        string? outcome = kind == CALLBACKTYPE_OnFinishInit
            ? data.GetString() ?? throw new JsonException("The data is no text.")
            : null;
        Log.Info($"LaunchDebug OnSdkMsgCallback {kind},{text}");
        if (outcome is not null)
        {
            OnFinishInit(code, outcome);
        }

        OnSdkCallBack?.Invoke(text);
    }

    public void OnFinishInit(int code, string msg)
    {
        isInitDone = true;
        Activation();
        CLaunchCtrl.Inst?.OnFinishInit(code, msg);
    }

    private static void Report(params (string Key, object Value)[] fields)
    {
        OrderedDictionary<string, object> record = [];
        AddBasicInfo(record);
        Array.ForEach(fields, field => record[field.Key] = field.Value);
        LastRecord = JsonSerializer.Serialize(record);
        SdkE3dInternal.DRPF(LastRecord);
    }
}
