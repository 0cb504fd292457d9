namespace Sideline;

/// <summary>Knows which styles, colours, icons and texts the game has.</summary>
public interface INameCheck
{
    /// <summary>A sentence that says what is wrong with a name, or none when the name is good.</summary>
    string? ProblemOf(NameKind kind, string name);
}
