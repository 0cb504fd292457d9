namespace Ko;

/// <summary>The shortest way to a text.</summary>
public static class LString
{
    public static string? Get(string? key) => LocalizationManager.GetStringByID(key);
}
