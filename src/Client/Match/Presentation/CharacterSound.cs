using Sideline;

namespace Zanra;

/// <summary>A player's steps, breath and voice. He is silent yet.</summary>
public partial class CharacterSound : Component
{
    public bool Initialize() => true;

    public void StopAll()
    {
    }

    public void OnCharacterStateChanged(CharacterState state)
    {
    }
}
