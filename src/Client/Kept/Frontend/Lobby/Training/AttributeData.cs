/// <summary>A rating that training raises.</summary>
public sealed class AttributeData
{
    public int id;

    /// <summary>The key of its text.</summary>
    public string name = "";
}
