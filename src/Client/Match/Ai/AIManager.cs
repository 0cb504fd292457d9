namespace Zanra;

/// <summary>Leads the players whom the AI plays.</summary>
public partial class AIManager : Singleton<AIManager>
{
    public void OnGameStateChanged(GameState state)
    {
    }

    public void OnCharacterStateChanged(Character character, CharacterBehaviour.ID previousBehaviour)
    {
    }
}
