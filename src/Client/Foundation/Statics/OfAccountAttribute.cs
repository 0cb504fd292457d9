/// <summary>
/// Has a static field, or all of a class, begin anew with every login: it holds something of the account that is logged in.
/// The build weaves its reset, as it does the one before each game.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field, Inherited = false)]
public sealed class OfAccountAttribute : Attribute;
