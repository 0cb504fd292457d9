/// <summary>The maker's account service as scripts see it. None is attached: every answer is fixed.</summary>
public sealed class MorvaneSDK : SDKBase
{
    public static void SetCallbackModule(string module)
    {
    }

    /// <summary>
    /// Returns without looking at the argument, so even a null would pass here.
    /// </summary>
    public static void mvShare(ShareInfo info)
    {
    }

    public static void mvGameLoginSuccess()
    {
    }

    public static bool hasLogin() => false;

    public static bool hasFeature(string feature) => false;

    public static void setPropStr(string prop, string val)
    {
    }

    public static void setPropInt(string prop, int val)
    {
    }

    public static void setUserInfo(string prop, string val)
    {
    }

    /// <summary>
    /// Empty whatever was set before, since setPropStr keeps nothing; a caller gets no null to
    /// guard against.
    /// </summary>
    public static string getPropStr(string prop) => "";

    /// <summary>
    /// Hands back the caller's own default because setPropInt stores nothing: after setPropInt("a",
    /// 5), getPropInt("a", 3) still gives 3.
    /// </summary>
    public static int getPropInt(string prop, int defaultVal) => defaultVal;

    /// <summary>
    /// Asks PublicDataManager at each call instead of answering with a literal of its own.
    /// </summary>
    public static string getChannel() => PublicDataManager.GetChannel();

    public static string getPlatform() => "platform";

    public static string getAppChannel() => "appchannel";

    public static string getUdid() => "udid";

    public static int getAuthType() => 1;

    public static int DRPF(string strJson) => 0;

    public static string GetMobileVersion() => "";

    public static void mvOpenGMView(string url)
    {
    }

    public static string CallSDKStaticApi(string functionName) => nameof(functionName);

    public static bool IsEmulator() => false;
}
