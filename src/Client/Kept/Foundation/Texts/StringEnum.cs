using System.Reflection;

/// <summary>Reads the texts that <see cref="StringValue"/> gives to members of enumerations.</summary>
public static class StringEnum
{
    /// <summary>The text of a member, or none.</summary>
    public static string? GetStringValue(Enum value)
        => value.GetType().GetField(value.ToString())?.GetCustomAttributes<StringValue>().FirstOrDefault()?.Value;
}
