/*
 * Walks breadth first from the static fields of the classes that registered a reset, and writes
 * what it finds as text under the way that leads there. The constructor notes the static fields,
 * then empties the queue. Note writes a simple value at once and queues the rest; Enter opens a
 * queued thing and hands its parts back to Note.
 */
using System.Collections;
using System.Reflection;
using Newtonsoft.Json.Linq;
using Sideline;
using Tables;

/// <summary>
/// All that the client's static fields hold, by the way that leads there: "ChatLog.s_talks[0].Lines[2].msg". It goes
/// through lists and the client's own objects. Of what is destroyed nothing is left, and tables never change.
/// </summary>
internal sealed class StaticsPicture
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly s_client = typeof(GameProcess).Assembly;

    /// <summary>
    /// Compared by reference, so equal objects stay apart and a cycle ends at the second visit.
    /// </summary>
    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);
    private readonly Queue<(string Way, object Thing)> _open = [];

    private StaticsPicture()
    {
        // A fixed order matters: a shared object is opened under the first way that reaches it.
        foreach (Type type in Used().OrderBy(type => type.ToString(), StringComparer.Ordinal))
        {
            // Readonly fields are included, since what they refer to can still change; constants
            // cannot.
            foreach (FieldInfo field in type.GetFields(Own | BindingFlags.Static).Where(field => !field.IsLiteral))
            {
                Note($"{type}.{NameOf(field)}", field.GetValue(null));
            }
        }

        while (_open.TryDequeue(out (string Way, object Thing) next))
        {
            Enter(next.Way, next.Thing);
        }
    }

    public Dictionary<string, string> Values { get; } = [];

    public static Dictionary<string, string> Take() => new StaticsPicture().Values;

    /// <summary>The classes that the game has used, each closed generic one for itself.</summary>
    private static IEnumerable<Type> Used()
        => ((List<Action>)typeof(StaticState).GetField("s_resets", Own | BindingFlags.Static)!.GetValue(null)!)
            .Select(reset => reset.Method.DeclaringType!)
            .Where(type => !type.IsDefined(typeof(TableAttribute)));

    /// <summary>
    /// The backing field "&lt;Values&gt;k__BackingField" becomes "Values".
    /// </summary>
    private static string NameOf(FieldInfo field)
        => field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    private void Note(string way, object? value)
    {
        if (value is null or Destroyable { IsDestroyed: true })
        {
            return;
        }

        Type type = value.GetType();
        // Generic structs, such as tuples, are not written as text but entered, because their
        // fields may lead to further objects.
        if (value is string or JToken or Type || (type.IsValueType && (type.Assembly != s_client || type.IsEnum)
            && !type.IsGenericType))
        {
            Values[way] = value.ToString() ?? "";
        }
        else if (value is Delegate told)
        {
            // Only the methods are named; the objects they are bound to are not followed.
            Values[way] = string.Join(", ", told.GetInvocationList().Select(each => $"{each.Method.DeclaringType}.{each.Method.Name}"));
        }
        else if (!type.IsValueType && !_seen.Add(value))
        {
            Values[way] = type.ToString();
        }
        else
        {
            _open.Enqueue((way, value));
        }
    }

    private void Enter(string way, object thing)
    {
        Type type = thing.GetType();
        if (thing is IDictionary entries)
        {
            // An empty collection leaves no entry. A null inside one is passed on as the text
            // "null", because Note would drop it and its key would be lost.
            foreach (DictionaryEntry entry in entries)
            {
                Note($"{way}[{entry.Key}]", entry.Value ?? "null");
            }
        }
        else if (thing is IEnumerable items && type.Assembly != s_client)
        {
            int index = 0;
            foreach (object? item in items)
            {
                Note($"{way}[{index++}]", item ?? "null");
            }
        }
        else if (type.Assembly == s_client || type.IsValueType)
        {
            Values[way] = type.ToString();
            // GetFields with DeclaredOnly gives one level at a time, which also reaches the
            // private fields of base classes. For a class the climb ends at the first base outside
            // the client.
            for (Type? part = type; part is not null && (part.Assembly == s_client || type.IsValueType); part = part.BaseType)
            {
                foreach (FieldInfo field in part.GetFields(Own | BindingFlags.Instance))
                {
                    Note($"{way}.{NameOf(field)}", field.GetValue(thing));
                }
            }
        }
        else
        {
            Values[way] = type.ToString();
        }
    }
}
