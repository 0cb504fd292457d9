namespace Zanra;

/// <content>The special-move gauge as the match server counts it.</content>
public static partial class DebugUI
{
    public static string debugVimorGageText { get; set; } = "";
}
