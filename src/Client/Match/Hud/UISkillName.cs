using Sideline;

namespace Zanra;

/// <summary>Names the special move that is being played.</summary>
[StandIn("Special moves are not named on the screen.")]
public partial class UISkillName : Component
{
    public void Show(CharacterBehaviour.ID id, CharacterState state, Character character)
    {
    }

    public void Stop(uint charID, CharacterBehaviour.ID id)
    {
    }

    public void OnBallStateChanged(BallState state)
    {
    }

    public void OnCharacterStateChanged(CharacterState state, Character character)
    {
    }
}
