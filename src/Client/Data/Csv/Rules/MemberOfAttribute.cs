namespace Tables;

/// <summary>Names a member of an enumeration, or gives its number. An empty text names none.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class MemberOfAttribute(Type type) : Attribute
{
    /// <summary>The enumeration.</summary>
    public Type Type { get; } = type;

    /// <summary>Whether its readers take the names in any letter case.</summary>
    public bool AnyCase { get; init; }
}

/// <inheritdoc/>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MemberOfAttribute<T>() : MemberOfAttribute(typeof(T))
    where T : struct, Enum;
