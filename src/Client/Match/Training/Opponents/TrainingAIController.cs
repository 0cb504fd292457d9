using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Plays the opponents and team-mates of a drill.</summary>
[StandIn("A drill has no opponents or team-mates.")]
public sealed partial class TrainingAIController : Component
{
    private const int NoZone = 999;
    private const float FIXED_Y_HEIGHT = 0.12f;

    private Recorder? recorder;

    /// <summary>The builds of those who help, whose clips must be at hand.</summary>
    public IEnumerable<string> BodyShapes => [];

    public bool Initialize() => true;

    public void AssignRecorder(Recorder recorder) => this.recorder = recorder;

    /// <summary>Has the helpers act when the demonstration says so.</summary>
    public void SubscribeFeeds() => recorder?.Subscribe_b("AI", AT_Behaviour);

    public void AT_Behaviour(bool value)
    {
    }

    /// <summary>Sends everybody away: the skill has no drill.</summary>
    public void ResetAI() => Stage.Current.SetActiveStageObjects(NoZone, true);

    /// <summary>Sets a drill up.</summary>
    public void ResetAI(SkillTrainingTable.Row row, TrainingBehaviour trainingBehaviour)
    {
        GameManager.Current.animationContainer.EnableBallAnimFind();
        Stage.Current.SetActiveStageObjects(row.zoneIndex, true);
        if (recorder?.mode == Recorder.Mode.None && PlaceIn(row.characterPosition) is { } place)
        {
            Character.user!.Reset(place, 0);
        }
    }

    public void ResetAiPosition()
    {
    }

    /// <summary>The helper who belongs to a team, whichever he plays for at the moment, or none.</summary>
    public Character? FindAICharacterByDefaultTeam(int team) => null;

    private static Vector3? PlaceIn(string groups)
        => groups.Split<string>('{', '}') is [string first, ..] && first.Split<float>(',') is [float x, float z]
            ? new Vector3(x, FIXED_Y_HEIGHT, z)
            : null;
}
