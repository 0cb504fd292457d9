/// <summary>
/// Gives the methods of a class hot-fix slots that scripts can fill. Every class of the match has them without asking.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class PatchableAttribute : Attribute;
