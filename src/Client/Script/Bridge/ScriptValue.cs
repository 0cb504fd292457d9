using System.Globalization;

/// <summary>Turns what a script hands over into the type that the program needs.</summary>
public static class ScriptValue
{
    /// <summary>Converts a script's value, or throws when it cannot stand for one of this type.</summary>
    public static T To<T>(object? value)
    {
        Type type = typeof(T);
        if (type == typeof(string))
        {
            return (T)(object)(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
        }

        if (value is T fitting)
        {
            return fitting;
        }

        if (type.IsPrimitive)
        {
            return value is null ? default! : (T)Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
        }

        bool mustBeGiven = type.IsValueType && Nullable.GetUnderlyingType(type) is null;
        return mustBeGiven
            ? throw new InvalidCastException(
                $"A script handed over {value?.GetType().Name ?? "nil"} where a {type.Name} is needed.")
            : default!;
    }
}
