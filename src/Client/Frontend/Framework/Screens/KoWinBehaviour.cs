/// <summary>The state of a screen.</summary>
public enum KoWinBehaviour
{
    /// <summary>The view was never shown.</summary>
    None = 0,

    /// <summary>The player sees the view.</summary>
    Open = 1,

    /// <summary>It lies behind another, or was left.</summary>
    Close = 2,
}
