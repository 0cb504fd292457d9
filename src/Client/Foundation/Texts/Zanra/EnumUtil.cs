namespace Zanra;

/// <summary>Reads enumerations from texts that may be anything.</summary>
[Unpatchable]
public static class EnumUtil
{
    /// <summary>The member that a text names, or the default.</summary>
    public static T SafeParse<T>(string? text, T defaultValue, bool ignoreCase)
        where T : struct, Enum
        => Enum.TryParse(text, ignoreCase, out T value) ? value : defaultValue;
}
