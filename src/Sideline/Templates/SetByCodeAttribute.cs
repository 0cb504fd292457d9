namespace Sideline;

/// <summary>
/// Marks a public reference that is not nullable and that code fills before anybody reads it. The content build
/// demands every other such reference of the template.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SetByCodeAttribute : Attribute;
