using Mono.Cecil;

namespace HookWeaver;

/// <summary>The two slots of one method.</summary>
/// <param name="Hook">Runs in place of the method.</param>
/// <param name="Fix">Runs before it.</param>
internal readonly record struct SlotPair(FieldReference Hook, FieldReference Fix);
