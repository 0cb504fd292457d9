using System.Runtime.CompilerServices;

/// <summary>What a type's variables hold before anything is put into them.</summary>
public static class TypeExtension
{
    /// <summary>The default value of a type that is known only at run time.</summary>
    public static object? Default(this Type type)
        => type.IsValueType && Nullable.GetUnderlyingType(type) is null
            ? RuntimeHelpers.GetUninitializedObject(type)
            : null;
}
