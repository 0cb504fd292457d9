namespace Sideline;

/// <content>What the screen shows.</content>
public sealed partial class Engine
{
    /// <summary>Makes a picture of what is shown; set by whoever shows it, so there is none without a window.</summary>
    public Func<Picture>? ScreenReader { get; set; }

    /// <summary>The most lines with which cameras draw; their picture is stretched over a larger window.</summary>
    public int? PictureHeight { get; set; }
}
