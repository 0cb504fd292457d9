using Sideline;
using Tables;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// Carries the quick start's choice of a special move into the match, and hands it to the user there.
/// </summary>
internal sealed class SpecialMoveChoice : Component
{
    private ID _move;

    public static void Make(ID move)
        => new SceneObject(nameof(SpecialMoveChoice)).Add<SpecialMoveChoice>(choice => choice._move = move)
            .Object.Persist();

    /// <summary>The id of a character who has a special move: the preferred one, if he has it.</summary>
    public static int OwnerOf(ID move, int preferred)
    {
        List<VimorTable.Row> rows = VimorTable.FindAll_charBehavID((int)move);
        return (rows.Find(row => row.characterID == preferred) ?? rows.FirstOrDefault())?.characterID
            ?? throw new InvalidOperationException($"{move} is nobody's special move.");
    }

    protected override void OnFrame()
    {
        if (Character.user?.skill is { isSettingDone: true, vimor: { } gauge })
        {
            gauge.Change(_move);
            gauge.Maximize();
            Object.Destroy();
        }
    }
}
