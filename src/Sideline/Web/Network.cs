using System.Net.NetworkInformation;

namespace Sideline;

/// <summary>What the device knows of its connection.</summary>
public static partial class Network
{
    private static Reach? s_reach;

    /// <summary>How others are reached now. Setting it overrules the device.</summary>
    public static Reach Reach
    {
        get => s_reach ?? (NetworkInterface.GetIsNetworkAvailable() ? Reach.Local : Reach.None);
        set => s_reach = value;
    }

    /// <summary>Asks the device again.</summary>
    public static void Reset() => s_reach = null;
}
