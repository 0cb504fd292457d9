using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>
/// Short words for reading the back end's replies, which are arrays of objects with a "detail". The readers without
/// "Strict" in their names forgive what is missing, as those of <see cref="CommonFunc"/> do.
/// </summary>
public static class Reply
{
    /// <summary>The detail of a reply's first element. A reply without one is an error.</summary>
    public static JToken Detail(string reply) => (JsonUtil.Parse(reply) as JArray)?.First.Field("detail")
        ?? throw new JsonException("The reply has no detail.");

    /// <summary>The details of all elements that have one.</summary>
    public static IEnumerable<JToken> Details(string reply)
        => JsonUtil.Parse(reply).Children<JObject>().Select(element => element.Field("detail")).OfType<JToken>();

    /// <summary>Whether an error comes from a reply that is not as it should be.</summary>
    public static bool IsMalformed(Exception error)
        => error is JsonException or FormatException or OverflowException or InvalidOperationException;

    extension(JToken? json)
    {
        public bool Has(string key) => CommonFunc.CheckJsonDataHasKey(json, key);

        public JToken? Field(string key) => CommonFunc.ParseJsonData(json, key);

        public string Text(string key) => CommonFunc.ParseStringFromJsonData(json, key);

        public int Int(string key) => CommonFunc.ParseIntFromString(json, key);

        public long Long(string key) => CommonFunc.ParseLongFromString(json, key);

        /// <summary>A text, or what was known before when the field is missing.</summary>
        public string Text(string key, string otherwise) => json.Has(key) ? json.Text(key) : otherwise;

        /// <summary>A whole number, or what was known before when the field is missing.</summary>
        public int Int(string key, int otherwise) => json.Has(key) ? json.Int(key) : otherwise;

        /// <summary>A long whole number, or what was known before when the field is missing.</summary>
        public long Long(string key, long otherwise) => json.Has(key) ? json.Long(key) : otherwise;

        /// <summary>The items of a list; none when it is missing.</summary>
        public IEnumerable<JToken> Items(string key) => json.Field(key) as JArray ?? [];

        public JToken StrictField(string key) => json.Field(key) ?? throw new JsonException($"\"{key}\" is missing.");

        public int StrictInt(string key) => checked((int)json.StrictLong(key));

        public long StrictLong(string key)
            => long.TryParse(json.Text(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out long number)
                ? number
                : throw new JsonException($"\"{key}\" is missing or no whole number.");
    }
}
