/// <summary>An order to let go of a script's value, given by a thread that may not touch the scripts itself.</summary>
/// <param name="L">The state that keeps the value.</param>
/// <param name="reference">The number under which it is kept.</param>
public sealed record LuaRef(LuaState L, int reference);
