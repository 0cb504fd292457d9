namespace Tables;

/// <summary>Names a text that players read in their own language.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TextKeyAttribute : Attribute;
