using System.Text;

namespace Zanra;

/// <summary>The log of the trees. It is silent: its operations are there for a developer's script to replace.</summary>
public static class BehavTreeLog
{
    public static readonly StringBuilder logger_buffer = new();
    public static int debug_tag = 1;
    public static string debug_character_name = "all";

    public static string logfile_name
        => field ??= $@"D:\Log\BTCharacterLog_{Sideline.Calendar.Now:yyyy-dd-M--HH-mm-ss}.txt";

    public static bool isEnableLog(Character character) => false;

    public static void WriteFile(bool force)
    {
    }

    public static void OutputLog(Character character, params object[] values)
    {
    }
}
