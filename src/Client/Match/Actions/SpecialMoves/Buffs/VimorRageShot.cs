namespace Zanra;

/// <summary>A special move: the next shot is the surer the longer the player waits with it.</summary>
public class VimorRageShot : CharacterBuffBehaviour
{
    public override ID charBehavID => ID.VimorRageShot;

    public override CharacterBuff.ID buffID => CharacterBuff.ID.VimorRageShot;

    public override bool CanBehaviour() => base.CanBehaviour() && (character.IsAttackTeam() || ball.IsLooseBall());

    /// <summary>Before he has the ball, the eight seconds may pass without a shot.</summary>
    public override bool HasOccasion(bool isGlowing) => ownsBall;

    public override bool IsValidCharacterState()
        => state.behaviour is ID.Keep or ID.CharacterMove or ID.Dribble or ID.Receive;
}
