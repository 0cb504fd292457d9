/// <summary>What a build for the other kind of phone would ask its device. This build has fixed answers.</summary>
public static class IphoneUtility
{
    public static int GetNetworkInfo_IOS() => 0;

    public static int GetDetailNetworkInfo_IOS() => 0;

    public static float GetBatteryLevel_IOS() => 0;

    public static string GetMacAddress_IOS() => "";

    public static string GetCarrierName_IOS() => "";

    public static string GetPushToken_IOS() => "";

    public static string GetAppleId_IOS() => "";

    public static string ConvertIPAddress_IOS(string ipv4, string port) => ipv4;

    public static void SaveImage_IOS(byte[] data, int length)
    {
    }
}
