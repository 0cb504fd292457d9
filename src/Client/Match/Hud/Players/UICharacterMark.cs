using Sideline;

namespace Zanra;

/// <summary>The sign on the floor under a player, with the sector in which he is marked.</summary>
[StandIn("The floor mark is a plain ring: it follows no state, assigns no marks and shows no sector.")]
public partial class UICharacterMark : Component
{
    public readonly List<uint> markCharacterIDList = [];
    public readonly List<Character> characterListMark = [];
    public readonly List<Character> MarkTargetList = [];

    private static readonly Color s_user = Color.Parse("#7cff00d0");
    private static readonly Color s_teamMate = Color.Parse("#30a0ffa0");
    private static readonly Color s_opponent = Color.Parse("#ff504060");

    /// <summary>Says whose player stands here.</summary>
    public bool Initialize(Character character)
    {
        if (Get<FloorRing>() is { } ring)
        {
            bool isTeamMate = character.team == Character.user?.team;
            ring.Color = character == Character.user ? s_user : isTeamMate ? s_teamMate : s_opponent;
        }

        return true;
    }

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

    /// <summary>Shows the sector in red: this is the player whom the user is to mark.</summary>
    public void ShowAsAssigned() => SetActiveCircularSector(true);

    public void UpdateCircularSectorColor(bool value)
    {
    }
}
