namespace Zanra;

/// <summary>Every player's final statistics.</summary>
public sealed partial class MatchResults : Message
{
    [Repeated(1)] public partial List<MatchResult> matchresult { get; }
}
