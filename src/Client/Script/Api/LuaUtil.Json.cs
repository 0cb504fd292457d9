/*
 * Turns flat script tables into JSON text and hands JSON text to a script function as Lua values.
 * Going out, members are written straight to text, with strings and keys escaped by hand. Coming
 * in, the text is parsed to its end before the protected call begins, so malformed JSON throws
 * without the function being called. The token tree is then pushed recursively as the call's one
 * argument, under the same depth limit as the reader.
 */
using System.Globalization;
using System.Reflection;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <content>Between scripts' tables and JSON.</content>
public static partial class LuaUtil
{
    private const int DeepestJson = 200;

    /// <summary>A flat table as a JSON object. Tables, functions and objects in it are left out.</summary>
    public static string ParseLuaTable(LuaTable? table)
    {
        List<string> members = [];
        foreach ((object key, object? value) in table ?? Enumerable.Empty<KeyValuePair<object, object?>>())
        {
            // The order of the arms matters: whole numbers are caught first and clamped to the
            // range of int, so 3.0 gives 3 and 3e9 gives 2147483647, as does infinity. 2.5 falls
            // to the next arm, and NaN matches neither and is left out.
            string? written = value switch
            {
                bool flag => flag ? "true" : "false",
                double number when number == Math.Floor(number)
                    => int.CreateSaturating(number).ToString(CultureInfo.InvariantCulture),
                double number when !double.IsNaN(number) => number.ToString("G15", CultureInfo.InvariantCulture),
                string text => Quoted(text),
                Enum => EnumToInt(value).ToString(CultureInfo.InvariantCulture),
                _ => null,
            };
            if (written is not null)
            {
                // The cast needs a string key, but only for a value that is written; a left-out
                // value never reaches it.
                members.Add($"{Quoted((string)key)}:{written}");
            }
        }

        return $"{{{string.Join(',', members)}}}";
    }

    /// <summary>Calls a function with the value of a JSON text, in which null is nil.</summary>
    public static void ParseJson(string json, LuaFunction function)
    {
        using JsonTextReader reader = JsonUtil.Open(json);
        reader.MaxDepth = DeepestJson;
        // An empty text has no first token, so the function gets nil.
        JToken? document = reader.Read() ? JToken.ReadFrom(reader) : null;

        // Reading on is what finds anything after the end.
        while (reader.Read())
        {
        }

        int handler = function.BeginPCall();
        try
        {
            PushLuaValueRecursive(document, function.State);
            function.PCall(handler, 1);
        }
        finally
        {
            function.EndPCall(handler);
        }
    }

    /// <summary>Leaves one value on the state's stack.</summary>
    public static void PushLuaValueRecursive(JToken? node, LuaState state) => PushJson(node, state, 1);

    public static void LuaTablePush(LuaTable table, LuaState state) => table.Push(state.L);

    /// <summary>Sets a field, of no object when it is static, after converting the value if a type is given.</summary>
    public static void FieldInfoSetValue(FieldInfo field, object? target, object? value, Type? type = null)
        => field.SetValue(target, type is null ? value : Convert.ChangeType(value, type, CultureInfo.InvariantCulture));

    private static void PushJson(JToken? node, LuaState state, int depth)
    {
        if (node is not JContainer container)
        {
            object? value = (node as JValue)?.Value;
            state.Push(value is System.Numerics.BigInteger huge ? (double)huge : value);
            return;
        }

        // Each level holds its table, a key and a value at once, hence three slots. Plain values
        // have returned above and use their parent's.
        if (depth > DeepestJson || !state.L.TryGrow(3))
        {
            throw new JsonException($"JSON is nested more than {DeepestJson} deep.");
        }

        state.L.PushNewTable();
        int index = 0;
        foreach (JToken child in container.Children())
        {
            // Array elements have no name and are counted from 1. The count also moves on for
            // null, so [7,null,9] fills keys 1 and 3.
            state.Push(child is JProperty named ? named.Name : ++index);
            PushJson(child is JProperty member ? member.Value : child, state, depth + 1);
            state.L.RawSet(-3);
        }
    }

    private static string Quoted(string text)
    {
        const string Plain = "\"\\\b\t\n\f\r";
        const string Escaped = "\"\\btnfr";
        StringBuilder quoted = new("\"");
        foreach (char unit in text)
        {
            int known = Plain.IndexOf(unit);
            quoted.Append(
                known >= 0 ? $"\\{Escaped[known]}" : unit is < ' ' or > '~' ? $"\\u{(int)unit:X4}" : unit.ToString());
        }

        return quoted.Append('"').ToString();
    }
}
