namespace Zanra;

/// <summary>
/// A special move: the ball handler rams his shoulder into a defender. A big man is dazed and a guard falls.
/// </summary>
public class VimorPowerCharge : BuffDrive
{
    private static readonly ActionClips s_clips = new() { Items = ["vimor_power_charge"] };

    public override ID charBehavID => ID.VimorPowerCharge;

    public override ActionClips clips => s_clips;

    public override CharacterBuff.ID buffID => CharacterBuff.ID.VimorPowerCharge;

    private List<Character> opponents => Character.GetAllByTeam(character.opponentTeam);

    public override bool IsValidCharacterState()
        => state.behaviour is ID.Keep or ID.CharacterMove or ID.Dribble or ID.Receive;

    public override bool CanBehaviour() => base.CanBehaviour() && mayDrive;

    public override void ProcessSingleBehaviour() => VimorPowerChargeStart();

    public override void ProcessMultiBehaviour() => VimorPowerChargeStart();

    public override void Resolve(CharacterState record)
    {
        if (!record.success || FindVictim() is not { } victim)
        {
            return;
        }

        if (victim.gamePosition is Character.GamePosition.PG or Character.GamePosition.SG)
        {
            victim.skill.GetZanraBehaviour<Falldown>()?.Impose(position);
        }
        else
        {
            victim.skill.GetZanraBehaviour<Stun>()?.StartStun(character, true, Stun.Mode.Defalut, false);
        }
    }

    /// <summary>Whom the charge turns to: the nearest opponent ahead, or else the nearest anywhere.</summary>
    public Character? GetTargetCharacter()
        => opponents.MinBy(opponent => (!IsAhead(opponent), VectorEx.DistanceYZero(opponent.position, position)));

    /// <summary>Whether the charge hits somebody.</summary>
    public bool Charge() => FindVictim() is not null;

    private Character? FindVictim()
        => opponents.Find(opponent => IsAhead(opponent) && opponent.currentBehaviour is { } action
            && CharacterBehaviourEx.CanBeStunned(action.charBehavID));

    /// <summary>Seen along the body, which turns only after the move has been resolved.</summary>
    private bool IsAhead(Character opponent)
        => VectorEx.PointInArc(
            position,
            stat.global.VimorPowerChargeForwardRadius,
            stat.global.VimorPowerChargeForwardAngle,
            character.yaw,
            opponent.position);

    private void VimorPowerChargeStart()
        => Drive(
            Charge(), GetTargetCharacter() is { } target ? animationInventory.CalcYaw(target.position) : character.yaw);
}
