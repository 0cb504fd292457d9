using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Linq.Expressions;

/// <summary>Makes what a script passes into what a parameter or a field of the program takes.</summary>
internal static class ScriptArgument
{
    private const int Exact = 10;

    [KeptBetweenGames]
    private static readonly ConcurrentDictionary<Type, Func<LuaFunction, Delegate>> s_adapters = new();

    /// <summary>How well a value can stand for a type: 0 for not at all, 10 for exactly.</summary>
    public static int Fit(object? value, Type type)
    {
        Type plain = Nullable.GetUnderlyingType(type) ?? type;
        return value switch
        {
            null => type.IsValueType && plain == type ? 0 : 2,
            _ when plain == typeof(object) => 2,
            double number => FitNumber(number, plain),
            _ when value.GetType() == plain => Exact,
            _ when plain.IsInstanceOfType(value) => plain.IsInterface ? 6 : 8,
            string { Length: 1 } when plain == typeof(char) => 3,
            LuaFunction when plain.IsSubclassOf(typeof(MulticastDelegate)) => 5,
            LuaTable when ItemOf(plain) is not null => 3,
            _ => 0,
        };
    }

    /// <summary>A value as a type that it fits.</summary>
    public static object? Convert(object? value, Type type)
    {
        Type plain = Nullable.GetUnderlyingType(type) ?? type;
        return value switch
        {
            null => null,
            _ when plain.IsInstanceOfType(value) => value,
            double number when plain.IsEnum => Enum.ToObject(plain, (long)number),
            LuaFunction function => s_adapters.GetOrAdd(plain, MakeAdapter)(function),
            LuaTable table when ItemOf(plain) is { } item => plain.IsArray
                ? ToArray([.. table.Items], item)
                : Activator.CreateInstance(plain, (IEnumerable)ToArray([.. table.Items], item)),
            _ => System.Convert.ChangeType(value, plain, CultureInfo.InvariantCulture),
        };
    }

    public static Array ToArray(object?[] values, Type item)
    {
        Array array = Array.CreateInstance(item, values.Length);
        for (int i = 0; i < values.Length; i++)
        {
            array.SetValue(Convert(values[i], item), i);
        }

        return array;
    }

    /// <summary>The kind of a value in the scripts' own word, or the name of its class.</summary>
    public static string Describe(object? value) => value switch
    {
        null => "nil",
        bool => "boolean",
        double => "number",
        string => "string",
        LuaTable => "table",
        LuaFunction => "function",
        _ => value.GetType().Name,
    };

    private static int FitNumber(double number, Type type)
    {
        bool isWhole = double.IsInteger(number);
        return type.IsEnum ? (isWhole ? 4 : 0) : Type.GetTypeCode(type) switch
        {
            TypeCode.Int32 => isWhole ? Exact : 3,
            >= TypeCode.SByte and <= TypeCode.UInt64 => isWhole ? 9 : 3,
            TypeCode.Double => 8,
            TypeCode.Single or TypeCode.Decimal => 7,
            TypeCode.String => 1,
            _ => 0,
        };
    }

    private static Type? ItemOf(Type type) => type.IsSZArray
        ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)
            ? type.GetGenericArguments()[0]
            : null;

    /// <summary>
    /// Compiles <c>function => (a, b) => ScriptValue.To(function.Call(a, b))</c> for a kind of delegate.
    /// </summary>
    private static Func<LuaFunction, Delegate> MakeAdapter(Type type)
    {
        System.Reflection.MethodInfo form = type.GetMethod(nameof(Action.Invoke))
            ?? throw new InvalidCastException($"A function cannot stand for a {type.Name}.");
        ParameterExpression function = Expression.Parameter(typeof(LuaFunction));
        ParameterExpression[] parameters
            = [.. form.GetParameters().Select(one => Expression.Parameter(one.ParameterType))];
        Expression call = Expression.Call(
            function,
            nameof(LuaFunction.Call),
            null,
            Expression.NewArrayInit(typeof(object), parameters.Select(one => Expression.Convert(one, typeof(object)))));
        if (form.ReturnType != typeof(void))
        {
            call = Expression.Call(typeof(ScriptArgument), nameof(FirstOf), [form.ReturnType], call);
        }

        return Expression.Lambda<Func<LuaFunction, Delegate>>(
            Expression.Lambda(type, call, parameters), function).Compile();
    }

    private static T FirstOf<T>(object?[]? results) => ScriptValue.To<T>(results?[0]);
}
