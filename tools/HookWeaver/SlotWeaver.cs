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

    // What runs beside the main thread, or for every byte, is out of the scripts' reach.
    private const string Sockets = "Zanra.Network";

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
            && !Has(type, "CompilerGeneratedAttribute") && !Has(type, "UnpatchableAttribute")
            && (IsOfTheMatch(type) || Has(type, "PatchableAttribute"));

    private static bool IsOfTheMatch(TypeDefinition type)
        => !type.IsNested && type.Namespace != Sockets
            && (type.Namespace == Match || type.Namespace.StartsWith(Match + ".", StringComparison.Ordinal));

    private static bool Has(ICustomAttributeProvider provider, string attribute)
        => provider.HasCustomAttributes && provider.CustomAttributes.Any(found => found.AttributeType.Name == attribute);

    private static bool IsOrdinary(MethodDefinition method)
        => method.HasBody && !method.IsSpecialName && !method.IsConstructor && !Has(method, "CompilerGeneratedAttribute")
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
        Dictionary<string, int> overloads = [];
        foreach (MethodDefinition method in type.Methods.Where(IsOrdinary).ToList())
        {
            int earlier = overloads.GetValueOrDefault(method.Name);
            overloads[method.Name] = earlier + 1;
            if (method.ReturnType.IsByReference || method.Parameters.Any(parameter => parameter.ParameterType.IsStackOnly()))
            {
                continue; // A script could not hold what this takes or gives.
            }

            string name = earlier == 0 ? method.Name : $"{method.Name}_{earlier}";
            SlotPair slots = new(AddSlot(type, "m_Hook_" + name), AddSlot(type, "m_Fix_" + name));
            Prologue prologue = new(module, _library, slots);
            if (method.CustomAttributes.FirstOrDefault(found => found.AttributeType.Name == "IteratorStateMachineAttribute") is { } routine)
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
