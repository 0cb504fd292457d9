using Sideline;

/// <summary>
/// What a desktop answers to the named calls that are meant for a phone. Some it does, some it only notes, and a call
/// that is not in the table fails.
/// </summary>
public static class DeviceCalls
{
    /// <summary>The class that knows the game's activity.</summary>
    public const string Player = "sideline.Player";

    /// <summary>The name under which a class's constructor stands in the table.</summary>
    public const string Constructor = "<init>";

    private const string Activity = "android.app.Activity";
    private const string Intent = "android.content.Intent";
    private const int MostNotes = 100;

    private static readonly DeviceObject s_activity = new(Activity);

    private static readonly Dictionary<(string Class, string Member, bool IsStatic), Func<DeviceObject, object?[], object?>> s_table = new()
    {
        [(Player, "currentActivity", true)] = (_, _) => s_activity,
        [(Activity, "showSoftInput", false)] = Nothing,
        [(Activity, "startActivity", false)] = (_, args) => Open(args[0] as DeviceObject),
        [(Intent, Constructor, false)] = (intent, args) => intent.Fields["action"] = args[0],
        [(Intent, "setDataAndType", false)] = SetDataAndType,
        [("android.net.Uri", "parse", true)] = (uri, args) => new DeviceObject(uri.ClassName) { Value = args[0] },
    };

    /// <summary>The latest calls, the oldest first. They are kept in memory only: arguments may be private.</summary>
    public static List<(string Member, object?[] Args)> Noted { get; } = [];

    internal static object? Answer(DeviceObject target, string member, bool isStatic, object?[] args)
    {
        if (!s_table.TryGetValue((target.ClassName, member, isStatic), out Func<DeviceObject, object?[], object?>? answer))
        {
            throw new MissingMethodException(target.ClassName, member);
        }

        if (Noted.Count == MostNotes)
        {
            Noted.RemoveAt(0);
        }

        Noted.Add((member, args));
        return answer(target, args);
    }

    private static object? Nothing(DeviceObject target, object?[] args) => null;

    private static DeviceObject SetDataAndType(DeviceObject intent, object?[] args)
    {
        (intent.Fields["data"], intent.Fields["type"]) = (args[0], args[1]);
        return intent;
    }

    private static object? Open(DeviceObject? intent)
    {
        Engine.Current.OpenAddress(intent?.Fields.GetValueOrDefault("data")?.ToString());
        return null;
    }
}
