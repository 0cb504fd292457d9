/// <summary>
/// A class or an object of the device's own system, whose members are called by name. On a desktop
/// <see cref="DeviceCalls"/> answers for it.
/// </summary>
public sealed class DeviceObject(string className)
{
    /// <summary>The activity that shows the game.</summary>
    public static DeviceObject Activity
        => new DeviceObject(DeviceCalls.Player).GetStatic("currentActivity") as DeviceObject
        ?? throw new InvalidOperationException("The device has no activity.");

    public string ClassName => className;

    /// <summary>Its fields.</summary>
    public Dictionary<string, object?> Fields { get; } = new(StringComparer.Ordinal);

    /// <summary>The plain value that it stands for, such as the text of an address.</summary>
    public object? Value { get; init; }

    /// <summary>Makes an object of a class.</summary>
    public static DeviceObject New(string className, params object?[] args)
    {
        DeviceObject made = new(className);
        made.Call(DeviceCalls.Constructor, args);
        return made;
    }

    public object? Call(string method, params object?[] args) => DeviceCalls.Ask(this, method, isStatic: false, args);

    public object? CallStatic(string method, params object?[] args)
        => DeviceCalls.Ask(this, method, isStatic: true, args);

    public object? Get(string field)
        => Fields.TryGetValue(field, out object? value) ? value : throw new MissingFieldException(className, field);

    /// <summary>The table answers for a static field as for a method without arguments.</summary>
    public object? GetStatic(string field) => CallStatic(field);

    /// <inheritdoc/>
    public override string ToString() => Value?.ToString() ?? className;
}
