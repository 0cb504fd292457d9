/// <summary>Tells tools that a field holds flags; it does nothing in the game.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MaskAttribute : Attribute;
