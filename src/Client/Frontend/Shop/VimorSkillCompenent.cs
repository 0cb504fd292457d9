using Sideline;

/// <summary>A card with a character's special move.</summary>
public sealed class VimorSkillCompenent : Component
{
    public DrawingView Picture = null!;
    public Label Name = null!;

    /// <summary>What to press for it, and what it is good for.</summary>
    public Label Operation = null!;
    public Label Words = null!;

    /// <summary>Shows a move; without one there is no card.</summary>
    public void SetData(VimorSkillData? move)
    {
        Object.Active = move is not null;
        if (move is not null)
        {
            SkillText.Show(move.id, Picture, Name, Operation, Words);
        }
    }
}
