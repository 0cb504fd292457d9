using Sideline;

namespace Zanra;

/// <summary>Plays the opponents and team-mates of a training. There are none yet.</summary>
public partial class TrainingAIController : Component
{
    public static Character? FindAICharacterByDefaultTeam(int team) => null;
}
