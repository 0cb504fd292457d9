namespace Sideline;

/// <summary>A function of the program that scripts can call. What it throws becomes the script's error.</summary>
/// <param name="stack">Holds the arguments from place 1 on, and takes the results.</param>
/// <returns>How many results it pushed.</returns>
public delegate int LuaHostFunction(LuaStack stack);
