using System.Globalization;

/// <summary>
/// What scripts ask of the program and cannot do themselves. Every operation is thin: it converts, calls and hands
/// back, and checks nothing, because what it throws becomes the script's error.
/// </summary>
public static partial class LuaUtil
{
    public static bool isEditor => false;

    public static bool isOutGame => false;

    /// <summary>True: the device layer answers the calls of that system.</summary>
    public static bool isAndroid => true;

    public static bool isIOS => false;

    public static bool isEnableAITraining => false;

    public static int isEngineEditor() => 0;

    public static bool CheckOutGameFlag() => false;

    /// <summary>Splits at the first character of the separator alone.</summary>
    public static string[] Split(string text, string separator) => text.Split(separator[0]);

    public static string TrimStart(string text) => text.TrimStart();

    public static string TrimEnd(string text) => text.TrimEnd();

    public static string ToUpper(string text) => text.ToUpperInvariant();

    /// <summary>A hash that is the same in every run.</summary>
    public static int GetHashCode(string text) => text.Aggregate(0, (hash, unit) => unchecked((hash * 31) + unit));

    /// <summary>Whether the first is at or after the second.</summary>
    public static bool DateTimeCompare(DateTime first, DateTime second) => first >= second;

    public static TimeSpan TimeMinus(DateTime s, DateTime d) => s - d;

    public static int EnumToInt(object? value) => ScriptValue.To<int>(value);

    /// <summary>Converts the first values in place, one for each type.</summary>
    public static object?[] ConvertType(object?[] values, Type[] types)
    {
        for (int i = 0; i < types.Length; i++)
        {
            values[i] = Convert.ChangeType(values[i], types[i], CultureInfo.InvariantCulture);
        }

        return values;
    }

    /// <summary>A number with separators between its thousands.</summary>
    public static string FormatStingNO(int number) => number.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>Turns written line breaks of every kind into real ones.</summary>
    public static string FormatReturnText(string text) => text
        .Replace("\\r\\n", "\n", StringComparison.Ordinal)
        .Replace("\\n", "\n", StringComparison.Ordinal)
        .Replace("\\r", "\n", StringComparison.Ordinal);

    /// <summary>A title cut to a length in which a Chinese character counts as two.</summary>
    public static string? GetMailTitle(string? title, int lengthLimit)
    {
        if (title is null || lengthLimit >= CommonFunc.CheckStringLength(title))
        {
            return title;
        }

        int kept = Math.Min(1, title.Length);
        while (kept < title.Length && CommonFunc.CheckStringLength(title[..kept]) < lengthLimit)
        {
            kept++;
        }

        return title[..kept] + "...";
    }
}
