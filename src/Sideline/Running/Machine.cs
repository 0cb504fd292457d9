using System.Globalization;
using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>What the system says about the computer that the game runs on.</summary>
public static class Machine
{
    /// <summary>The processor's name, or its architecture where the system does not tell.</summary>
    public static string Processor => AboutProcessor("model name") ?? RuntimeInformation.ProcessArchitecture.ToString();

    /// <summary>The processor's rate in megahertz; 0 where the system does not tell.</summary>
    public static int Megahertz
        => float.TryParse(AboutProcessor("cpu MHz"), CultureInfo.InvariantCulture, out float rate) ? (int)rate : 0;

    /// <summary>The driver of the first graphics card, or "software" without one.</summary>
    public static string Graphics => Value("/sys/class/drm/card0/device/uevent", "DRIVER", '=') ?? "software";

    /// <summary>The kind of computer: its system and architecture.</summary>
    public static string Model => $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    /// <summary>What its owner calls it.</summary>
    public static string Name => Environment.MachineName;

    private static string? AboutProcessor(string name) => Value("/proc/cpuinfo", name, ':');

    private static string? Value(string file, string name, char separator)
    {
        try
        {
            return File.ReadLines(file)
                .Select(line => line.Split(separator, 2, StringSplitOptions.TrimEntries))
                .FirstOrDefault(pair => pair.Length == 2 && pair[0] == name)?[1];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
