using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>
/// Walks through JSON one token at a time. What is missing or of the wrong kind is an error for the caller.
/// </summary>
public static class JsonUtil
{
    /// <summary>Begins to read a text. Texts that look like dates stay texts.</summary>
    public static JsonTextReader Open(string text)
        => new(new StringReader(text)) { DateParseHandling = DateParseHandling.None };

    /// <summary>Reads a whole text into a tree.</summary>
    public static JToken Parse(string text)
    {
        using JsonTextReader reader = Open(text);
        return JToken.ReadFrom(reader);
    }

    /// <summary>
    /// Whether the current property has this name; moves on to the next property when there is no current one.
    /// </summary>
    public static bool IsPropertyName(JsonReader reader, string property)
    {
        while (reader.TokenType != JsonToken.PropertyName)
        {
            if (!reader.Read())
            {
                return false;
            }
        }

        return property.Equals((string?)reader.Value, StringComparison.Ordinal);
    }

    /// <summary>The current value as a text; of a property, its value.</summary>
    public static string GetValue(JsonReader reader)
    {
        if (reader.TokenType == JsonToken.PropertyName)
        {
            reader.Read();
        }

        return TextOf(reader.Value ?? throw new JsonReaderException($"There is no value at \"{reader.Path}\"."));
    }

    /// <summary>The current value as a whole number.</summary>
    public static int GetValueInt(JsonReader reader)
        => int.Parse(GetValue(reader), NumberStyles.Integer, CultureInfo.InvariantCulture);

    /// <summary>The current value as a long whole number.</summary>
    public static long GetValueLong(JsonReader reader)
        => long.Parse(GetValue(reader), NumberStyles.Integer, CultureInfo.InvariantCulture);

    /// <summary>The current value as a number.</summary>
    public static float GetValueFloat(JsonReader reader)
        => float.Parse(GetValue(reader), FloatStyle, CultureInfo.InvariantCulture);

    /// <summary>The current value as yes or no: 1 and 0, or true and false.</summary>
    public static bool GetValueBoolean(JsonReader reader) => GetValue(reader) switch
    {
        "0" => false,
        "1" => true,
        string text => bool.Parse(text),
    };

    /// <summary>Whether the current value is null.</summary>
    public static bool IsValueNull(JsonReader reader) => reader.TokenType == JsonToken.Null;

    /// <summary>Whether a property's name is current.</summary>
    public static bool IsPropertyToken(JsonReader reader) => reader.TokenType == JsonToken.PropertyName;

    /// <summary>Whether an object begins here.</summary>
    public static bool IsObjectStartToken(JsonReader reader) => reader.TokenType == JsonToken.StartObject;

    /// <summary>Whether an object ends here.</summary>
    public static bool IsObjectEndToken(JsonReader reader) => reader.TokenType == JsonToken.EndObject;

    /// <summary>Whether an array begins here.</summary>
    public static bool IsArrayStartToken(JsonReader reader) => reader.TokenType == JsonToken.StartArray;

    /// <summary>Whether an array ends here.</summary>
    public static bool IsArrayEndToken(JsonReader reader) => reader.TokenType == JsonToken.EndArray;

    /// <summary>How numbers with fractions are written: digits may be grouped by commas.</summary>
    internal const NumberStyles FloatStyle = NumberStyles.Float | NumberStyles.AllowThousands;

    /// <summary>A value as a text: 3.0 reads "3", a flag "True".</summary>
    internal static string TextOf(object value)
        => value is double number
            ? number.ToString("G15", CultureInfo.InvariantCulture)
            : Convert.ToString(value, CultureInfo.InvariantCulture)!;
}
