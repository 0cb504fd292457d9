/// <summary>Reminders that the device shows while the game is closed. A desktop computer has none.</summary>
[StandIn("The list of reminders is neither read nor offered to scripts.")]
public static partial class LocalPushManager
{
    /// <summary>Whether the list of reminders was read.</summary>
    public static bool IsInit { get; private set; }

    /// <summary>Reads the list of reminders.</summary>
    public static bool Init()
    {
        IsInit = true;
        return true;
    }

    /// <summary>Nothing is kept that could be forgotten.</summary>
    public static void Clear()
    {
    }

    /// <summary>Cancels every reminder of the list.</summary>
    public static void ClearAllNotication()
    {
    }

    /// <summary>Schedules every reminder whose time lies ahead.</summary>
    public static void SetRepeatLocalPush()
    {
    }
}
