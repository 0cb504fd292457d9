/// <summary>
/// Marks a class or an operation that others call already and that does nothing yet, or less than it will.
/// <c>git grep StandIn</c> is the list of what is left to build.
/// </summary>
/// <param name="missing">What is missing, in the game's own words.</param>
[AttributeUsage(
    AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Method | AttributeTargets.Property,
    AllowMultiple = true,
    Inherited = false)]
internal sealed class StandInAttribute(string missing) : Attribute
{
    /// <summary>What a player or a caller still goes without.</summary>
    public string Missing { get; } = missing;
}
