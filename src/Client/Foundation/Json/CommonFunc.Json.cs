using System.Globalization;
using Newtonsoft.Json.Linq;

/// <content>
/// Single fields out of a server's reply. What is missing or null is no error: texts are empty, numbers 0, flags false.
/// </content>
public static partial class CommonFunc
{
    /// <summary>Whether an object has a field, also one that is null. Anything but an object is an error.</summary>
    public static bool CheckJsonDataHasKey(JToken? json, string? key) => !string.IsNullOrEmpty(key) && json switch
    {
        null or { Type: JTokenType.Null or JTokenType.None or JTokenType.Undefined } => false,
        JObject fields => fields.ContainsKey(key),
        _ => throw new InvalidOperationException(
            $"\"{key}\" was looked for in a JSON {json.Type}, which has no fields."),
    };

    /// <summary>The value of a field, or none.</summary>
    public static JToken? ParseJsonData(JToken? json, string? key)
        => CheckJsonDataHasKey(json, key) && json![key!] is { Type: not JTokenType.Null } value ? value : null;

    /// <summary>A field as a text.</summary>
    public static string ParseStringFromJsonData(JToken? json, string? key) => ParseJsonData(json, key) switch
    {
        null => "",
        JValue { Value: { } value } => JsonUtil.TextOf(value),
        JToken other => $"JSON {other.Type}",
    };

    /// <summary>A field as a whole number; 0 also for anything that is none.</summary>
    public static int ParseIntFromString(JToken? json, string? key)
        => int.TryParse(ParseNumberText(json, key, "Please Check it "), NumberStyles.Integer,
            CultureInfo.InvariantCulture, out int value) ? value : 0;

    /// <summary>A field as a long whole number. A text that is none is an error.</summary>
    public static long ParseLongFromString(JToken? json, string? key)
        => ParseNumberText(json, key, "Please Check it: ") is { Length: > 0 } text
            ? long.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture)
            : 0;

    /// <summary>A field as a number. A text that is none is an error.</summary>
    public static float ParseFloatFromString(JToken? json, string? key)
        => ParseNumberText(json, key, "Please Check it ") is { Length: > 0 } text
            ? float.Parse(text, JsonUtil.FloatStyle, CultureInfo.InvariantCulture)
            : 0;

    /// <summary>A field as yes or no: true and false, or whether a number is other than 0.</summary>
    public static bool ParseBoolFromString(JToken? json, string? key)
    {
        string text = ParseStringFromJsonData(json, key);
        return bool.TryParse(text, out bool flag)
            ? flag
            : float.TryParse(text, JsonUtil.FloatStyle, CultureInfo.InvariantCulture, out float number) && number != 0;
    }

    private static string ParseNumberText(JToken? json, string? key, string advice)
    {
        string text = ParseStringFromJsonData(json, key);
        if (text.Length == 0)
        {
            Log.Warning($" is Empty! {advice}{key}");
        }

        return text;
    }
}
