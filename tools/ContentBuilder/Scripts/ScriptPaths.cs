/*
 * Scans the instructions of an assembly's methods for text constants in two shapes: one handed
 * straight to a lookup, or one or two standing before an argument array in a method that calls
 * scripts. Each path is paired with its caller, and ScriptProducer checks that the started scripts
 * define it. Constructors are not scanned, as GetMethods leaves them out.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Sideline.ContentBuilder;

/// <summary>
/// Finds the paths into the scripts that compiled code spells out. One that it puts together is not seen.
/// </summary>
internal static class ScriptPaths
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance
        | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Metadata tokens have meaning only within one module, so these match calls made in the module
    /// that declares the methods.
    /// </summary>
    private static readonly int[] s_calls =
        [TokenOf(typeof(LuaScriptMgr), nameof(LuaScriptMgr.CallLuaFunction)),
            TokenOf(typeof(Quorra.Util), nameof(Quorra.Util.CallMethod))];

    private static readonly int[] s_lookups =
        [TokenOf(typeof(LuaScriptMgr), nameof(LuaScriptMgr.GetLuaTable)),
            TokenOf(typeof(LuaScriptMgr), nameof(LuaScriptMgr.GetLuaFunction))];

    public static IEnumerable<(string Path, string Caller)> NamedIn(Assembly game) => game.GetTypes()
        .SelectMany(type => type.GetMethods(Own))
        .SelectMany(method => NamedIn(method).Select(path => (path, $"{method.DeclaringType}.{method.Name}")));

    /// <summary>
    /// Zero stands for a method that is not found and matches no call, since a real method token is
    /// never zero.
    /// </summary>
    private static int TokenOf(Type type, string method) => type.GetMethod(method)?.MetadataToken ?? 0;

    private static bool Calls(Instruction step, int[] methods)
        => step.Code.OperandType == OperandType.InlineMethod && methods.Contains(step.Token);

    /// <summary>
    /// A path is the text, or the module and the name, that come right before the array of the arguments.
    /// </summary>
    private static IEnumerable<string> NamedIn(MethodInfo method)
    {
        Instruction[] steps = [.. Instruction.AllOf(method)];
        // Text before an array is common, so that shape counts only where the method also calls a
        // script.
        bool callsScripts = steps.Any(step => Calls(step, s_calls));
        // Ends two steps early because each text is judged by the two steps after it.
        for (int i = 0; i < steps.Length - 2; i++)
        {
            if (steps[i].Code != OpCodes.Ldstr)
            {
                continue;
            }

            string text = method.Module.ResolveString(steps[i].Token);
            if (Calls(steps[i + 1], s_lookups))
            {
                yield return text;
            }
            else if (callsScripts && BeginsArray(method, steps[i + 1], steps[i + 2]) && !text.Contains(' '))
            {
                if (text.Contains('.'))
                {
                    yield return text;
                }
                else if (i > 0 && steps[i - 1].Code == OpCodes.Ldstr)
                {
                    // The module was pushed just before the name: "Shop" and "Open" give
                    // "Shop.Open".
                    yield return $"{method.Module.ResolveString(steps[i - 1].Token)}.{text}";
                }
            }
        }
    }

    /// <summary>
    /// An array begins with its length and newarr, an empty one with a call to Array.Empty. Only
    /// the operand of a call is resolved as a method, with the generic arguments that tokens in
    /// generic code need.
    /// </summary>
    private static bool BeginsArray(MethodInfo method, Instruction first, Instruction second)
        => second.Code == OpCodes.Newarr
        || (first.Code == OpCodes.Call && method.Module.ResolveMethod(
            first.Token, method.DeclaringType?.GetGenericArguments(), method.GetGenericArguments())
            ?.Name == nameof(Array.Empty));
}
