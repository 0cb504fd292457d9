namespace Zanra;

/// <summary>A field that is always written, unless it holds no value at all.</summary>
public sealed class RequiredAttribute(int tag) : FieldAttribute(tag);
