/*
 * Answers requests' questions about the device with plain strings, some read from Machine and the
 * runtime, the rest fixed. Numbers are written in the invariant culture, so the player's locale
 * does not change them. The model and the name go through Escaped, which turns a failed reading
 * into a fixed word instead of letting it stop the request.
 */
using System.Globalization;
using Sideline;

/// <content>What requests say of this device. What would tell one machine from all others is left empty.</content>
public sealed partial class PublicDataManager
{
    public static string GetCPU_Name() => Machine.Processor;

    public static string GetCPU_CoreNum() => Environment.ProcessorCount.ToString(CultureInfo.InvariantCulture);

    /// <summary>The processor's rate in megahertz.</summary>
    public static string GetCPU_Frequency() => Machine.Megahertz.ToString(CultureInfo.InvariantCulture);

    public static string GetGPU_Name() => Machine.Graphics;

    public static string GetPlatFrom() => "android";

    public static string GetChannel() => "android";

    /// <summary>
    /// Only the value 1 of isOpenSDK yields the channel's name; any other yields "0".
    /// </summary>
    public static string GetAppChannel() => PublicGameData.isOpenSDK == 1 ? GetChannel() : "0";

    public static string GetNerWorkType() => "wifi";

    public static string GetUdid() => UrlEscape.Of("-");

    public static string GetDevice_Model() => Escaped(() => Machine.Model, "devicemodel_exception");

    public static string GetDevice_Name()
        => Escaped(() => CommonFunc.FixInputString(Machine.Name), "deviceName_exception");

    public static string GetMac_addr() => GetMacAddress();

    public static string GetMacAddress() => "";

    public static string GetCpuName() => "";

    public static string GetOS_Name() => "";

    public static string GetISP() => "";

    public static string GetIPv6() => "";

    public static string GetIPv4() => "";

    public static string GetNetIp() => "";

    public static string GetAccountID() => "";

    public static string GetOldAccountID() => "";

    public static string GetGameID() => "kv27";

    public static string GetSource() => "morvane_p1";

    /// <summary>
    /// Takes a function, not a string, so that the reading itself happens inside the try. Only
    /// InvalidOperationException is caught. The substitute is returned unescaped, so it must need
    /// no escaping.
    /// </summary>
    private static string Escaped(Func<string> fact, string otherwise)
    {
        try
        {
            return UrlEscape.Of(fact());
        }
        catch (InvalidOperationException error)
        {
            Log.Warning(error.ToString());
            return otherwise;
        }
    }
}
