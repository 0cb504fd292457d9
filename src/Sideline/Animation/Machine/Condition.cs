/*
 * Turns a template's short text into a test on one animator parameter. Parse and TryParse both go
 * through Read, which splits the text and picks a comparison and a number; the animator later
 * hands the parameter's value to HoldsFor. Bools and triggers need no case of their own, since
 * they count as the numbers 0 and 1.
 */
using System.Globalization;

namespace Sideline;

/// <summary>
/// What a transition asks of a parameter: "walk" for a bool or trigger that is set, "not walk", "index is 3",
/// "index not 3", "speed above 0.5" or "speed below 0.5".
/// </summary>
public readonly record struct Condition : IParsable<Condition>
{
    private readonly Test _test;
    private readonly float _value;

    private Condition(string parameter, Test test, float value)
    {
        Parameter = parameter;
        _test = test;
        _value = value;
    }

    private enum Test
    {
        Is,
        Not,
        Above,
        Below,
    }

    /// <summary>The parameter's name.</summary>
    public string Parameter { get; }

    /// <inheritdoc/>
    public static Condition Parse(string s, IFormatProvider? provider) => Read(s) ?? throw new FormatException(
        $"\"{s}\" is no condition: write \"walk\", \"not walk\", or \"index is 3\" with is, not, above or below.");

    /// <inheritdoc/>
    public static bool TryParse(string? s, IFormatProvider? provider, out Condition result)
    {
        Condition? read = Read(s ?? "");
        result = read ?? default;
        return read is not null;
    }

    /// <summary>
    /// A bare name is stored as "not 0" and "not walk" as "is 0", so the Test looks the reverse of
    /// the text. Words are case-sensitive, and numbers are read with the invariant culture whatever
    /// provider the caller gives: "speed above 0.5" becomes Above with 0.5.
    /// </summary>
    private static Condition? Read(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
    {
        [string name] => new Condition(name, Test.Not, 0),
        ["not", string name] => new Condition(name, Test.Is, 0),
        [string name, ("is" or "not" or "above" or "below") and string word, string number]
            when float.TryParse(number, CultureInfo.InvariantCulture, out float value)
            => new Condition(name, Enum.Parse<Test>(word, ignoreCase: true), value),
        _ => null,
    };

    internal bool HoldsFor(float value) => _test switch
    {
        Test.Is => value == _value,
        Test.Not => value != _value,
        Test.Above => value > _value,
        _ => value < _value,
    };
}
