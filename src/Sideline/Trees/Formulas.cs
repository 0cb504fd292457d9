using System.Collections.Concurrent;
using System.Linq.Expressions;

namespace Sideline.Trees;

/// <summary>
/// Turns the texts of a tree into formulas. All agents of a class share them, since making code is slow.
/// </summary>
internal static class Formulas
{
    private static readonly ConcurrentDictionary<(Type Agent, Type Answer, string Text), object> s_known = new();

    /// <summary>A test or a number.</summary>
    /// <exception cref="FormatException">The text is no expression of that type.</exception>
    public static Formula<T> Value<T>(Type agent, string text)
        => Make<T>(agent, text, parser => parser.Read(text, typeof(T)));

    /// <summary>A call. False is a failure, and a call without an answer a success.</summary>
    /// <exception cref="FormatException">The text is no call that can be judged.</exception>
    public static Formula<Status> Call(Type agent, string text)
        => Make<Status>(agent, text, parser => parser.Read(text) switch
        {
            { Type: Type type } call when type == typeof(Status) => call,
            { Type: Type type } call when type == typeof(bool)
                => Expression.Condition(call, Expression.Constant(Status.Success), Expression.Constant(Status.Failure)),
            { Type: Type type } call when type == typeof(void) => ThenSucceed(call),
            Expression other => throw new FormatException($"This gives a {other.Type.Name}, which is nothing to do."),
        });

    /// <summary>An assignment, which always succeeds.</summary>
    /// <exception cref="FormatException">The name cannot be written, or the value does not fit it.</exception>
    public static Formula<Status> Assignment(Type agent, string name, string value)
        => Make<Status>(agent, $"{name} = {value}", parser =>
        {
            Expression target = parser.Read(name);
            try
            {
                return ThenSucceed(Expression.Assign(target, parser.Read(value, target.Type)));
            }
            catch (ArgumentException)
            {
                throw new FormatException($"\"{name}\" cannot be set.");
            }
        });

    private static BlockExpression ThenSucceed(Expression deed)
        => Expression.Block(deed, Expression.Constant(Status.Success));

    private static Formula<T> Make<T>(Type agent, string text, Func<FormulaParser, Expression> read)
        => (Formula<T>)s_known.GetOrAdd((agent, typeof(T), text), _ =>
        {
            ParameterExpression self = Expression.Parameter(typeof(Agent));
            Expression body = read(new FormulaParser(new Vocabulary(Expression.Convert(self, agent))));
            return new Formula<T>(Expression.Lambda<Func<Agent, T>>(body, self));
        });
}
