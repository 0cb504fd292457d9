namespace Zanra;

/// <summary>A special move: the player defends better for a while.</summary>
public class VimorDefenseBuff : CharacterBuffBehaviour
{
    public override ID charBehavID => ID.VimorDefenseBuff;

    public override CharacterBuff.ID buffID => CharacterBuff.ID.VimorDefenseBuff;

    public override bool CanBehaviour() => base.CanBehaviour() && !character.IsAttackTeam();

    public override bool IsValidCharacterState() => state.behaviour is ID.CharacterMove or ID.Defstance;
}
