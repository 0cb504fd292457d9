/// <summary>Marks what is there for a script alone.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class UseDefinedAttribute : Attribute;
