namespace BackEnd;

/// <summary>Marks what is called already but not built yet, and says what is missing.</summary>
[AttributeUsage(AttributeTargets.All)]
internal sealed class StandInAttribute(string missing) : Attribute
{
    public string Missing { get; } = missing;
}
