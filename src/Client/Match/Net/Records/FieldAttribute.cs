namespace Zanra;

/// <summary>Gives a record's property its place on the wire.</summary>
/// <param name="tag">The field's number, which peers know it by.</param>
[AttributeUsage(AttributeTargets.Property)]
public abstract class FieldAttribute(int tag) : Attribute
{
    public int Tag => tag;

    /// <summary>What the record's copies hold of this field.</summary>
    public Copying Copying { get; init; }

    /// <summary>The field matters on the way only. Replays, which older games read too, leave it out.</summary>
    public bool OnlyTravels { get; init; }
}
