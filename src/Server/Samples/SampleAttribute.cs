namespace BackEnd;

/// <summary>
/// Makes a static method that takes a <see cref="Sample"/> say what an account has of a feature on which a developer looks
/// at its screens. It stands in the folder of the feature, and runs when the account is made.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SampleAttribute : Attribute;
