using Sideline;

namespace Zanra;

/// <summary>Makes this client the match's authority when the match runs on it alone.</summary>
[StepOrder(MatchStep.Host)]
public sealed partial class HostController : Component
{
    private static HostController? instance;

    /// <summary>The local authority; none while another one runs the match.</summary>
    public Host? host;
    public bool hostEnabled;

    public static HostController? Instance
    {
        get
        {
            if (instance == null)
            {
                instance = Scene.Find<HostController>();
            }

            return instance;
        }
    }

    /// <summary>Forces a game state, for trainings and scripts.</summary>
    public static void UpdateGameBehaviour(GameBehaviour.ID id) => Instance!.host!.ChangeGameState(id);

    public static void UpdateGameBehaviour() => Instance!.host!.ChangeGameState();
}
