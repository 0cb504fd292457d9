/// <summary>
/// Spares a static field, or all of a class, the reset before each game. For what belongs to the process (a loaded
/// native library) and for what never changes and is slow to make (what reflection found out).
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Field, Inherited = false)]
public sealed class KeptBetweenGamesAttribute : Attribute;
