/*
 * Fetches both addresses through the device table and formats the answers as text, so that a null
 * answer would come back as an empty string.
 */
namespace OutGame;

/// <summary>The device's addresses. A desktop keeps them to itself.</summary>
public static class ZanraAndroidUtility
{
    public const string SDK_PACKAGE = DeviceCalls.Utility;

    private static readonly DeviceObject s_utility = new(SDK_PACKAGE);

    public static string GetMacAddress_Android() => $"{s_utility.CallStatic("GetMacAddress", DeviceObject.Activity)}";

    public static string GetNetIp_Android() => $"{s_utility.CallStatic("getOutNetIP", DeviceObject.Activity, 0)}";
}
