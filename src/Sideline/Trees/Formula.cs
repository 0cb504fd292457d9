using System.Linq.Expressions;

namespace Sideline.Trees;

/// <summary>An expression of a tree that has been checked. It becomes code when it is first asked.</summary>
/// <typeparam name="T">What it answers.</typeparam>
internal sealed class Formula<T>(Expression<Func<Agent, T>> expression)
{
    private Func<Agent, T>? _code;

    public T Of(Agent agent) => (_code ??= expression.Compile())(agent);
}
