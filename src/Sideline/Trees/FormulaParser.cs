/*
 * Turns the text of one expression into a LINQ expression, which Formulas wraps and Formula
 * compiles. Read cuts the text into a queue of words; Operation calls itself once per level of
 * binding, down to Chain, Atom and Member, which look names up in the Vocabulary. They take words
 * from the front of that one queue and never put one back. The type expected at a place travels
 * down as a hint and decides what some bare words mean.
 */
using System.Globalization;
using System.Linq.Expressions;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Sideline.Trees;

/// <summary>
/// Reads an expression of a tree. From loose to tight: or, and, not, comparisons, sums, products, a minus sign, members
/// and calls. Every mistake is a <see cref="FormatException"/> that says what is wrong.
/// </summary>
internal sealed partial class FormulaParser(Vocabulary vocabulary)
{
    private static readonly Dictionary<string, ExpressionType>[] s_operators =
    [
        new() { ["or"] = ExpressionType.OrElse },
        new() { ["and"] = ExpressionType.AndAlso },
        new()
        {
            // XML has no room for "<" in an attribute, so the comparisons are words.
            ["is"] = ExpressionType.Equal,
            ["isnt"] = ExpressionType.NotEqual,
            ["below"] = ExpressionType.LessThan,
            ["above"] = ExpressionType.GreaterThan,
        },
        new() { ["+"] = ExpressionType.Add, ["-"] = ExpressionType.Subtract },
        new() { ["*"] = ExpressionType.Multiply, ["/"] = ExpressionType.Divide },
    ];

    /// <summary>
    /// The index of the comparisons in s_operators; a row put before them must raise it, or "not"
    /// binds at the wrong level.
    /// </summary>
    private const int Comparisons = 2;
    private static readonly Type[] s_numbers = [typeof(float), typeof(int), typeof(uint), typeof(double)];

    private Queue<string> _words = [];

    /// <summary>The whole of a text, as a value of the wanted type if one is named.</summary>
    public Expression Read(string text, Type? wanted = null)
    {
        // A new queue per call lets one parser read several texts in turn, as an assignment does
        // with its name and value.
        _words = new Queue<string>(Words().Matches(text).Select(word => word.Value));
        Expression whole = Operation(0, wanted);
        return _words.TryPeek(out string? rest) ? throw new FormatException($"\"{rest}\" is not expected here.")
            : wanted is null ? whole
            : Fit(whole, wanted);
    }

    /// <summary>
    /// Numbers are tried first, so "2.5" stays one word while "a.b" becomes three. Blanks outside
    /// quotes drop out.
    /// </summary>
    [GeneratedRegex(@"\d+(\.\d+)?|\w+|'[^']*'|\S")]
    private static partial Regex Words();

    /// <summary>
    /// Numbers convert both ways, so 2.7 given for an int becomes 2.
    /// </summary>
    private static Expression Fit(Expression value, Type type)
        => value.Type == type ? value
            : (s_numbers.Contains(value.Type) && s_numbers.Contains(type))
                || (!type.IsValueType && type.IsAssignableFrom(value.Type))
                ? Expression.Convert(value, type)
                : throw new FormatException($"A {type.Name} is wanted, not a {value.Type.Name}.");

    /// <summary>
    /// Numbers meet as floats, so mixed pairs need no cast and 7 / 2 is 3.5 even between two int
    /// members.
    /// </summary>
    private static Expression AsFloat(Expression value)
        => s_numbers.Contains(value.Type) ? Fit(value, typeof(float)) : value;

    private Expression Operation(int level, Type? hint)
    {
        if (level == s_operators.Length)
        {
            // Multiplying by -1 serves a Vector3 as well as a number. The operand includes its
            // members: "-a.b" negates a.b.
            return Take("-")
                ? Combine(ExpressionType.Multiply, Operation(level, hint), Expression.Constant(-1f))
                : Chain(hint);
        }

        if (level == Comparisons && Take("not"))
        {
            // Staying on this level takes in the whole comparison: "not a is b" means not (a is
            // b).
            return Expression.Not(Fit(Operation(level, null), typeof(bool)));
        }

        Expression left = Operation(level + 1, hint);
        while (_words.TryPeek(out string? word) && s_operators[level].TryGetValue(word, out ExpressionType kind))
        {
            _words.Dequeue();
            // The right side is read one level tighter, so equal operators group from the left: 8
            // - 2 - 1 is 5. Its hint is the type of the left side, which lets an enumeration's
            // value stand bare after "is".
            left = Combine(kind, left, Operation(level + 1, left.Type));
        }

        return left;
    }

    private static BinaryExpression Combine(ExpressionType kind, Expression left, Expression right)
    {
        try
        {
            return Expression.MakeBinary(kind, AsFloat(left), AsFloat(right));
        }
        catch (InvalidOperationException)
        {
            // The reader of trees notes a FormatException as a mistake, but would let an
            // InvalidOperationException through.
            throw new FormatException($"A {left.Type.Name} and a {right.Type.Name} don't go together like this.");
        }
    }

    private Expression Chain(Type? hint)
    {
        Expression value = Atom(hint);
        while (Take("."))
        {
            value = Member(value, value.Type, Next());
        }

        return value;
    }

    /// <summary>A bare name is a value of the enumeration that is wanted here, before it is anything else.</summary>
    private Expression Atom(Type? hint)
    {
        string word = Next();
        if (word == "(")
        {
            Expression inner = Operation(0, hint);
            Expect(")");
            return inner;
        }

        if (vocabulary.Class(word) is { } asked && Take("."))
        {
            return Member(null, asked, Next());
        }

        // "nobody" needs the hint of a reference type, so it belongs on the right of a comparison.
        // An enumeration's value gives way to a call when "(" follows.
        return word switch
        {
            "true" or "false" => Expression.Constant(word == "true"),
            "nobody" when hint is { IsValueType: false } => Expression.Constant(null, hint),
            ['\'', .. string text, '\''] => Expression.Constant(text),
            _ when char.IsAsciiDigit(word[0]) => Expression.Constant(float.Parse(word, CultureInfo.InvariantCulture)),
            _ when hint is { IsEnum: true } && Enum.IsDefined(hint, word) && !Comes("(")
                => Expression.Constant(Enum.Parse(hint, word)),
            _ => Member(
                vocabulary.Agent, vocabulary.Agent.Type, word, hint is { IsEnum: true } ? Enum.GetNames(hint) : []),
        };
    }

    private Expression Member(Expression? owner, Type type, string name, params string[] otherNames)
    {
        MemberInfo[] all = [.. vocabulary.Members(owner, type)];
        MemberInfo[] named = [.. all.Where(member => member.Name == name)];
        if (named.Length == 0)
        {
            string suggestion = Spelling.Suggest(name, all.Select(member => member.Name).Concat(otherNames));
            throw new FormatException($"{type.Name} has no \"{name}\".{suggestion}");
        }

        if (named[0] is not MethodInfo)
        {
            return Expression.MakeMemberAccess(owner, named[0]);
        }

        Expect("(");
        // Arguments are read before the overload is known, so the longest one lends its parameter
        // types as hints.
        ParameterInfo[] longest = named.OfType<MethodInfo>().Select(method => method.GetParameters())
            .MaxBy(list => list.Length) ?? [];
        List<Expression> arguments = [];
        while (!Take(")"))
        {
            if (arguments.Count > 0)
            {
                Expect(",");
            }

            arguments.Add(Operation(0, longest.ElementAtOrDefault(arguments.Count)?.ParameterType));
        }

        // The count alone picks the overload, and the first match wins, so optional parameters
        // must be written out.
        MethodInfo called = named.OfType<MethodInfo>()
            .FirstOrDefault(method => method.GetParameters().Length == arguments.Count)
            ?? throw new FormatException($"\"{name}\" does not take {arguments.Count} arguments.");
        // The functions that every tree shares are static though found through the agent, and a
        // static call must have no instance.
        return Expression.Call(
            called.IsStatic ? null : owner,
            called,
            called.GetParameters().Zip(arguments, (parameter, argument) => Fit(argument, parameter.ParameterType)));
    }

    private string Next()
        => _words.TryDequeue(out string? word) ? word : throw new FormatException("The expression ends too early.");

    private bool Comes(string word) => _words.TryPeek(out string? next) && next == word;

    /// <summary>
    /// A word that does not match stays in the queue for the next question.
    /// </summary>
    private bool Take(string word) => Comes(word) && _words.TryDequeue(out _);

    private void Expect(string word)
    {
        if (!Take(word))
        {
            throw new FormatException($"\"{word}\" is missing.");
        }
    }
}
