namespace MvKelvo.Engine3d;

/// <summary>The calls into the maker's account service. None is attached: every answer is fixed.</summary>
public static class SdkE3dInternal
{
    public static void setCallbackModule(string module)
    {
    }

    public static void init()
    {
    }

    public static void setPropStr(string prop, string val)
    {
    }

    public static bool hasFeature(string feature) => false;

    public static string getChannel() => "channel";

    public static string getPlatform() => "platform";

    public static string getUdid() => "udid";

    /// <summary>Hands over one record of the log.</summary>
    public static int DRPF(string jsonStr) => 0;
}
