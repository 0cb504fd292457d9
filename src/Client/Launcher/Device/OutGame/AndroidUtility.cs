/*
 * Names one static call of the tools class for each public method and converts the answer to the
 * declared type. The names must match the table in DeviceCalls, or the call throws.
 */
namespace OutGame;

/// <summary>What the maker's tools tell of the device.</summary>
public static class AndroidUtility
{
    public const string SDK_PACKAGE = DeviceCalls.Tools;

    private static readonly DeviceObject s_tools = new(SDK_PACKAGE);

    public static int GetNetworkInfo_Android() => Ask<int>("GetNetworkInfo");

    public static float GetBatteryLevel_Android() => Ask<float>("GetBatteryLevel");

    public static string GetMacAddress_Android() => Ask<string>("GetMacAddress");

    public static string GetCarrierName_Android() => Ask<string>("GetCarrierName");

    public static int GetDetailNetworkInfo_Android() => Ask<int>("GetDetailNetworkInfo");

    public static string GetPushToken_Android() => Ask<string>("GetPushToken");

    /// <summary>
    /// The table answers with a plain object, so T has to suit what it holds, such as float for the
    /// battery's 1.
    /// </summary>
    private static T Ask<T>(string method) => ScriptValue.To<T>(s_tools.CallStatic(method));
}
