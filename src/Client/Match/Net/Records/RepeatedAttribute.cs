namespace Zanra;

/// <summary>A list, written one entry an element. The list itself stays; its contents change.</summary>
public sealed class RepeatedAttribute(int tag) : FieldAttribute(tag);
