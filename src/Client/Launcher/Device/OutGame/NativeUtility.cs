using System.Globalization;

namespace OutGame;

/// <summary>All that the game outside a match asks of the device.</summary>
public static class NativeUtility
{
    public static string GetMacAddress() => ZanraAndroidUtility.GetMacAddress_Android();

    /// <summary>The address by which others would see this device.</summary>
    public static string GetNetIp() => ZanraAndroidUtility.GetNetIp_Android();

    /// <summary>0 without a network, 1 on a mobile one, 2 on a local one.</summary>
    public static int GetNetworkInfo() => AndroidUtility.GetNetworkInfo_Android();

    public static float GetBatteryLevel() => AndroidUtility.GetBatteryLevel_Android();

    public static string GetCarrierName() => AndroidUtility.GetCarrierName_Android();

    public static int GetDetailNetworkInfo() => AndroidUtility.GetDetailNetworkInfo_Android();

    public static string GetPushToken() => AndroidUtility.GetPushToken_Android();

    public static string GetSystemTime() => Sideline.Calendar.Now.ToString("t", CultureInfo.InvariantCulture);

    public static float GetScreenBrightness() => AndroidBrightness.GetScreenBrightness();

    public static void SetScreenBrightness(float val) => AndroidBrightness.SetScreenBrightness(val);

    public static void RestoreScreenBrightness() => AndroidBrightness.RestoreScreenBrightness();
}
