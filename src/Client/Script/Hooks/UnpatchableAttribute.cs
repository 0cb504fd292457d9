/// <summary>Keeps hot-fix slots away from a class of the match that scripts must not reach into.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class UnpatchableAttribute : Attribute;
