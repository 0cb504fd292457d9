namespace Zanra.Engine;

/// <summary>How far the start of the game is, for the screen that shows it.</summary>
[StandIn("There is no launch screen, and nothing loads the launcher from its bundle.")]
public sealed partial class Launcher
{
    /// <summary>The one launcher.</summary>
    public static Launcher Inst { get; } = new();

    /// <summary>What is being done.</summary>
    public EnumLauncherStatus Status { get; set; }

    /// <summary>How it went; means something once all is done.</summary>
    public EnumLauncherResult Result { get; set; }

    /// <summary>How much of the resources is loaded, from 0 to 1.</summary>
    public float PreloadResourceProgress { get; set; }
}
