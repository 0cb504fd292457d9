namespace Zanra;

/// <summary>
/// A field that is written only when it differs from its default: 0, false, the empty text or no record.
/// </summary>
public sealed class OptionalAttribute(int tag) : FieldAttribute(tag);
