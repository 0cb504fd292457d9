/// <summary>
/// Gives the methods of a class, and of all classes derived from it, hot-fix slots that scripts can fill. Every class
/// of the match has them without asking.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PatchableAttribute : Attribute;
