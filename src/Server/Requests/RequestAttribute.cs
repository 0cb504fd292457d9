namespace BackEnd;

/// <summary>
/// Makes a static method that takes a <see cref="Call"/> the handler of a function. What it returns is the reply's
/// "detail"; to say no it throws a <see cref="Refusal"/>. It runs within <see cref="World.Act{T}"/>, and only for
/// somebody who is logged in. A handler of the match channel returns nothing and answers with pushes.
/// </summary>
/// <param name="path">The function's name without the slash, if it is not the method's.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class RequestAttribute(string? path = null) : Attribute
{
    public string? Path { get; } = path;

    /// <summary>
    /// Anybody may call it. It runs beside the world, acts in it by itself, and returns a task with the reply.
    /// </summary>
    public bool IsOpen { get; init; }

    /// <summary>
    /// It says what its caller has. The reply to whatever changes something brings its answer along, so that no screen of
    /// the client has to know what has changed.
    /// </summary>
    public bool TellsHoldings { get; init; }

    /// <summary>It shows the caller to others, so he must be called something.</summary>
    public bool NeedsName { get; init; }
}
