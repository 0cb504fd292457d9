using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

public static class HqErrorMsg
{
    /// <summary>
    /// Reads the error fields of a reply's elements, of which later ones win. A text that is not made of JSON objects
    /// is itself the reason of an error.
    /// </summary>
    public static HqErrorResult GetError(string text)
    {
        HqErrorResult result = new(0, "", "", "");
        try
        {
            JContainer reply = JsonUtil.Parse(text) as JContainer ?? throw new JsonException("A reply has elements.");
            foreach (JToken element in reply)
            {
                JObject fields = (element is JProperty member ? member.Value : element) as JObject
                    ?? throw new JsonException("An element of a reply is an object.");
                result = new HqErrorResult(
                    fields.ContainsKey("err") ? CommonFunc.ParseIntFromString(fields, "err") : result.err_type,
                    TextOr(fields, "reason", result.reason),
                    TextOr(fields, "ok_load", result.ok_load),
                    TextOr(fields, "cancel_load", result.cancel_load));
            }

            return result;
        }
        catch (JsonException)
        {
            return result with { err_type = (int)ReplyCode.Message, reason = text };
        }
    }

    private static string TextOr(JObject fields, string key, string earlier)
        => fields.ContainsKey(key) ? CommonFunc.ParseStringFromJsonData(fields, key) : earlier;
}
