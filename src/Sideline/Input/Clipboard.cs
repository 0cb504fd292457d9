namespace Sideline;

/// <summary>The text that the player has copied. Without a window it is this engine's alone.</summary>
public class Clipboard
{
    /// <summary>The text; empty when there is none.</summary>
    public virtual string Text { get; set; } = "";
}
