using Sideline;

namespace Zanra;

/// <summary>The sign on the floor under a player, with the sector in which he is marked.</summary>
public partial class UICharacterMark : Component
{
    public readonly List<uint> markCharacterIDList = [];
    public readonly List<Character> characterListMark = [];
    public readonly List<Character> MarkTargetList = [];

    public bool Initialize(Character character) => true;

    public void OnGameStateChanged(GameState state)
    {
    }

    public void OnBallStateChanged(BallState state)
    {
    }

    public void OnCharacterStateChanged(CharacterState state)
    {
    }

    public void SetActiveCircularSector(bool value)
    {
    }

    public void UpdateCircularSectorColor(bool value)
    {
    }
}
