/// <summary>
/// Spares a field in a class that is marked as <see cref="OfAccountAttribute"/>: it is the same for all accounts, or is
/// known before one logs in.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OfEverybodyAttribute : Attribute;
