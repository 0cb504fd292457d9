/// <summary>Gives a member of an enumeration a text to show.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StringValue(string value) : Attribute
{
    private readonly string _value = value;

    /// <summary>The text.</summary>
    public string Value => _value;
}
