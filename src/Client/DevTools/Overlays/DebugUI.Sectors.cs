namespace Zanra;

/// <content>Taking sectors away again.</content>
public static partial class DebugUI
{
    public static void RemoveCircularSector(string key)
    {
    }
}
