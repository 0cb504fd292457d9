using Mono.Cecil;
using Mono.Cecil.Cil;

namespace HookWeaver;

/// <summary>
/// Gives every ordinary method M of the patchable classes the public static slots m_Hook_M and m_Fix_M, and puts the
/// equivalent of this at its top:
/// <code>
/// if (m_Hook_M != null || m_Fix_M != null)
/// {
///     object[]? results = HookCall.Enter(m_Hook_M, m_Fix_M, [this, a, b]);
///     if (results != null) return HookCall.Result&lt;T&gt;(results, 0);
/// }
/// </code>
/// </summary>
internal sealed class SlotWeaver(ModuleDefinition module)
{
    private const string Match = "Zanra";

    // Out of the scripts' reach: what runs beside the main thread or for every byte, and what patches the scripts.
    private static readonly string[] s_beyondReach = ["Zanra.Network", "Zanra.Engine"];

    private readonly HookLibrary _library = new(module);
    private readonly MethodReference _nullable = NullableConstructor(module);

    /// <summary>Everything of the match, and whatever else is marked, gets its slots.</summary>
    public void WeaveAll()
    {
        foreach (TypeDefinition type in module.GetTypes().Where(IsPatchable).ToList())
        {
            Weave(type);
        }
    }

    private static bool IsPatchable(TypeDefinition type)
        => type.IsClass && !type.IsValueType && !type.HasGenericParameters && type.BaseType?.Name != "MulticastDelegate"
            && !type.Has("CompilerGeneratedAttribute") && !type.Has("UnpatchableAttribute")
            && (IsOfTheMatch(type) || IsMarked(type));

    private static bool IsOfTheMatch(TypeDefinition type)
        => !type.IsNested && IsIn(type, Match) && !s_beyondReach.Any(space => IsIn(type, space));

    private static bool IsIn(TypeDefinition type, string space)
        => type.Namespace == space || type.Namespace.StartsWith(space + ".", StringComparison.Ordinal);

    private static bool IsMarked(TypeDefinition type)
        => type.Has("PatchableAttribute")
            || (type.BaseType is { } parent
                && (parent.Scope == type.Module || parent.Scope.Name == HookLibrary.Game)
                && IsMarked(parent.Resolve()));

    private static bool IsOrdinary(MethodDefinition method)
        => method.HasBody && !method.IsSpecialName && !method.IsConstructor && !method.Has("CompilerGeneratedAttribute")
            && method.Name.IndexOfAny(['<', '.']) < 0;

    private static MethodReference NullableConstructor(ModuleDefinition module)
    {
        TypeReference attribute = new(
            "System.Runtime.CompilerServices", "NullableAttribute", module, module.TypeSystem.CoreLibrary);
        return new MethodReference(".ctor", module.TypeSystem.Void, attribute)
        {
            HasThis = true,
            Parameters = { new ParameterDefinition(module.TypeSystem.Byte) },
        };
    }

    private void Weave(TypeDefinition type)
    {
        IEnumerable<MethodDefinition[]> families = type.Methods.Where(IsOrdinary)
            .GroupBy(method => method.Name, (_, family) => family.ToArray());
        foreach ((MethodDefinition method, int number) in families.SelectMany(Overloads.Number).ToList())
        {
            if (method.ReturnType.IsByReference || method.ReturnType.IsStackOnly()
                || method.Parameters.Any(parameter => parameter.ParameterType.IsStackOnly()))
            {
                continue; // A script could not hold what this takes or gives.
            }

            string name = number == 0 ? method.Name : $"{method.Name}_{number}";
            if (type.Fields.Any(field => field.Name == "m_Fix_" + name))
            {
                continue; // The class has written this method's slot by hand, and calls it itself.
            }

            SlotPair slots = new(AddSlot(type, "m_Hook_" + name), AddSlot(type, "m_Fix_" + name));
            Prologue prologue = new(module, _library, slots);
            if (method.Find("IteratorStateMachineAttribute") is { } routine)
            {
                prologue.WeaveRoutine(method, ((TypeReference)routine.ConstructorArguments[0].Value).Resolve());
            }
            else
            {
                prologue.Weave(method);
            }
        }
    }

    private FieldDefinition AddSlot(TypeDefinition type, string name)
    {
        FieldDefinition slot = new(name, FieldAttributes.Public | FieldAttributes.Static, _library.Slot);
        CustomAttributeArgument maybeNull = new(module.TypeSystem.Byte, (byte)2);
        slot.CustomAttributes.Add(new CustomAttribute(_nullable) { ConstructorArguments = { maybeNull } });
        type.Fields.Add(slot);
        return slot;
    }
}
