namespace Tables;

/// <summary>Names the row: no two rows have the same value here, and other tables refer to it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeyAttribute : Attribute;
