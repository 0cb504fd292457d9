using Sideline;

namespace Zanra;

/// <summary>The people of the court who do not play: the referee and the announcer.</summary>
[StandIn("Neither referee nor announcer stands on the court.")]
public partial class NPCController : Component
{
    /// <summary>The announcer.</summary>
    public MCU mcu = null!;

    public void Initialize()
    {
    }

    public void SetUp()
    {
    }

    public void StartJumpball()
    {
    }

    public void AttachToHand(Transform ballTransform)
    {
    }

    public void MoveToDestination(string animationName)
    {
    }

    public void OnGameStateChanged(GameState state)
    {
    }

    public void OnCharacterStateChanged(CharacterState state, Character character)
    {
    }
}
