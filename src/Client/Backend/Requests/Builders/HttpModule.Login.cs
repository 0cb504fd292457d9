using Sideline;
using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>What the title asks before and during the login.</content>
public sealed partial class HttpModule
{
    private static string SystemPairs
        => $"&os_name={PublicDataManager.GetPlatFrom()}&os_ver={PublicDataManager.GetOS_Name()}";

    private static string AccountIdPairs
        => $"&account_id={PublicDataManager.GetAccountID()}&old_accountid={PublicDataManager.GetOldAccountID()}";

    private static string ScreenPairs => $"&device_width={(int)Screen.Width}&device_height={(int)Screen.Height}";

    private static string ChannelPairs
        => $"&login_channel={PublicDataManager.GetAppChannel()}&platform={PublicDataManager.GetPlatFrom()}";

    private static string SdkPairs
        => $"&sdk_version={UsersDataManager.sdk_ver}&deviceid={Escaped(UsersDataManager.deviceid)}";

    /// <summary>
    /// Sends pairs that the caller has escaped to the back end's log, and doesn't look at what comes of it.
    /// </summary>
    public void SendClienErrorLog(string sendMsg) => WebRequest.Get($"{PublicGameData.url}log?{sendMsg}");

    /// <summary>Asks for the ports of the sockets; the object's method of that name gets the reply.</summary>
    public void GetAutoFuncPort(SceneObject? obj, string successCallback)
        => Get("GetAutoFuncPort?v=1", obj, successCallback);

    /// <summary>Asks for the ports of the sockets.</summary>
    public void GetAutoFuncPort(SceneObject? obj, CallBackData callBack)
        => Get("GetAutoFuncPort?v=1", obj, successCallback: callBack);

    /// <summary>Of the callbacks only the one for the reply is ever called.</summary>
    public void GameRegister(
        SceneObject? obj, string account, string pwd, string name,
        CallBeforFun? callBefore = null, CallBackData? callBack = null, CallAfterFun? callAfter = null,
        CallBackError? err = null)
        => Get(
            $"register?account={Escaped(account)}&pwd={Escaped(pwd)}&name={Escaped(name)}"
                + $"{DevicePairs(PublicDataManager.GetAppChannel())}&account_id={PublicDataManager.GetAccountID()}"
                + $"{ScreenPairs}&old_accountid={PublicDataManager.GetOldAccountID()}{ChannelPairs}"
                + $"&sessionid={Escaped(UsersDataManager.sessionID)}{SdkPairs}",
            obj,
            successCallback: callBack);

    public Request? GameLogin(
        string account, string pwd, string version,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => SocketGet(
            $"login?account={Escaped(account)}&pwd={Escaped(pwd)}&version={version}"
                + $"{DevicePairs(PublicDataManager.GetAppChannel())}{AccountIdPairs}{ScreenPairs}",
            false, callBefore, callBack, callAfter, err);

    /// <summary>Logs in with the account of the platform's service.</summary>
    public Request? SdkLogin(
        string? sdkuid, string version, float reach_login_time, string? devToken,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => SocketGet(
            $"SdkLogin?sdkuid={sdkuid}&version={version}{DevicePairs(PublicDataManager.GetChannel())}"
                + $"&reach_login_time={reach_login_time}{AccountIdPairs}{ScreenPairs}&token={devToken}"
                + $"{ChannelPairs}{SdkPairs}&isp={PublicDataManager.GetISP()}&ipv6={PublicDataManager.GetIPv6()}",
            false, callBefore, callBack, callAfter, err);

    /// <summary>Asks for the scripts that the back end wants run.</summary>
    public Request? GetPush(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask("GetLuaInfo?", callBefore, callBack, callAfter, err);

    /// <summary>Has the chosen server vouch for the platform's account; nothing is sent while none is chosen.</summary>
    public void UserCertification(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
    {
        if (PublicGameData.currentServer is { } server)
        {
            Ask(
                $"UserCertification?sdkuid={UsersDataManager.sdkUID}{SystemPairs}&udid={PublicDataManager.GetUdid()}"
                    + $"&network={PublicDataManager.GetNerWorkType()}&app_channel={PublicDataManager.GetAppChannel()}"
                    + $"&app_ver={PublicGameData.SvnNumber}&server={server.id}{AccountIdPairs}",
                callBefore, callBack, callAfter, err);
        }
    }

    private static string DevicePairs(string channel)
        => $"&device_name={PublicDataManager.GetDevice_Name()}&device_model={PublicDataManager.GetDevice_Model()}"
            + $"{SystemPairs}&mac_addr={PublicDataManager.GetMac_addr()}&udid={PublicDataManager.GetUdid()}"
            + $"&app_channel={channel}&app_ver={PublicGameData.SvnNumber}&network={PublicDataManager.GetNerWorkType()}";
}
