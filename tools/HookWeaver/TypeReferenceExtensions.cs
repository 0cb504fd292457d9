using Mono.Cecil;
using Mono.Cecil.Cil;

namespace HookWeaver;

internal static class TypeReferenceExtensions
{
    public static TypeReference WithoutModifiers(this TypeReference type)
        => type is IModifierType modified ? modified.ElementType.WithoutModifiers() : type;

    /// <summary>Takes the type behind a by-reference parameter, or the type itself.</summary>
    public static TypeReference Target(this TypeReference type)
        => type.WithoutModifiers() is ByReferenceType reference
            ? reference.ElementType.WithoutModifiers()
            : type.WithoutModifiers();

    public static IEnumerable<Instruction> Boxing(this TypeReference type)
        => type.WithoutModifiers() is var plain && (plain.IsValueType || plain.IsGenericParameter)
            ? [Instruction.Create(OpCodes.Box, plain)]
            : [];

    /// <summary>Spans and their like cannot be put into an array of arguments.</summary>
    public static bool IsStackOnly(this TypeReference type) => type.Target() switch
    {
        { IsPointer: true } or { Namespace: "System", Name: "Span`1" or "ReadOnlySpan`1" } => true,
        TypeDefinition own => own.Has("IsByRefLikeAttribute"),
        _ => false,
    };
}
