namespace Sideline.Trees;

/// <summary>Lets the trees of an agent name a class and use its public static members.</summary>
/// <param name="type">The class, which trees name without its namespace.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class AsksAttribute(Type type) : Attribute
{
    /// <summary>The class that trees may name.</summary>
    public Type Type { get; } = type;
}
