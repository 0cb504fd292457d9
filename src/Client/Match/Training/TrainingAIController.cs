using Sideline;

namespace Zanra;

/// <summary>Plays the opponents and team-mates of a training.</summary>
[StandIn("A training has no opponents or team-mates.")]
public partial class TrainingAIController : Component
{
    public static Character? FindAICharacterByDefaultTeam(int team) => null;
}
