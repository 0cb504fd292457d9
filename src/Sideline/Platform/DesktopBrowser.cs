using System.ComponentModel;
using System.Diagnostics;

namespace Sideline.Platform;

/// <summary>The program that the player's desktop opens addresses with.</summary>
internal static class DesktopBrowser
{
    public static void Open(Uri address)
    {
        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception)
        {
            Log.Warning($"No browser could be started for {address.AbsoluteUri}");
        }
    }
}
