using System.Text.Encodings.Web;
using System.Text.Json;

namespace BackEnd;

/// <summary>
/// The texts of replies and pushes. Each is an array of exactly one element, because the client's parsers read
/// element 0 or stop at the first end of an array.
/// </summary>
internal static class Replies
{
    /// <summary>An empty list.</summary>
    public static readonly object[] None = [];

    private static readonly JsonSerializerOptions s_format
        = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Json(object value) => JsonSerializer.Serialize(value, s_format);

    public static string Success(object? detail) => detail is WrittenReply written ? written.Text
        : Only(detail is WholeElement whole ? whole.Members : new { err = 0, detail = detail ?? new { } });

    /// <summary>The members of several objects in one; of two that are called alike the later holds.</summary>
    public static Dictionary<string, object?> Join(params object?[] parts)
    {
        Dictionary<string, object?> members = [];
        foreach (object part in parts.OfType<object>())
        {
            foreach ((string name, object? value) in part as Dictionary<string, object?>
                ?? part.GetType().GetProperties().ToDictionary(member => member.Name, member => member.GetValue(part)))
            {
                members[name] = value;
            }
        }

        return members;
    }

    public static string Error(Refusal refusal, bool isChinese) => Only(new
    {
        err = (int)refusal.Code,
        reason = isChinese ? refusal.Chinese : refusal.Message,
        ok_load = refusal.OkMethod,
    });

    private static string Only(object element) => $"[{Json(element)}]";
}
