using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What strength is worth when two players meet. Most of it is for scripts to ask.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>The chance in percent that a player who runs into a screen falls.</summary>
    public float GetScreenFallDownPercent(Character mover, Character screener)
        => GameModeHelper.isTraining && TrainingManager.Instance?.currentBehaviour == ID.VimorMovingScreen
            ? 100
            : MathF.Max(0, (mover.table?.legacyStat?.screenFalldown ?? 0) * (BodyPower(screener) - BodyPower(mover)));

    /// <summary>Seconds between two drives as the computer's players reckon them, with a modifier's share.</summary>
    public float GetModifiedPenetrationCoolTime(MentorBehaviour.ID id)
        => MathF.Max(0, Modify(character, id) + global.driveinCooltime);

    /// <summary>How much stronger than an opponent the character is, by the curve of the rating.</summary>
    public float GetPowerDiff(Character opponent)
        => Curve(powerRow, data.power) - Curve(powerRow, opponent.stat.data.power);

    /// <summary>By how much a driving character outweighs another in handle and strength; 0 outside a drive.</summary>
    public float GetCollisionCheck(Character other)
    {
        float lead = (data.dribble * data.power) - (other.stat.data.dribble * other.stat.data.power);
        bool drives = character.state.behaviour == ID.Drivein;
        return statuesEffect.ModifiedByStatuesEffect(drives ? MathF.Max(0, lead / 100) : 0);
    }

    /// <summary>
    /// How far the character pushes some opponents together: a tenth for each band of ten points of lead.
    /// </summary>
    public float GetPushRatioPower(List<Character> others)
    {
        float lead = data.power;
        foreach (Character other in others)
        {
            lead -= other.team == character.team ? 0 : other.stat.data.power;
        }

        return lead switch
        {
            >= 40 and <= 49 => 0.5f,
            >= 30 and <= 39 => 0.4f,
            >= 20 and <= 29 => 0.3f,
            >= 10 and <= 19 => 0.2f,
            >= 1 and <= 9 => 0.1f,
            _ => 0,
        };
    }

    /// <summary>Rolls whether the character gives way to a stronger one.</summary>
    public bool GetFallbackPercent(Character other)
        => RandomEx.Percent(MathF.Max(0, other.stat.data.power - data.power));

    /// <summary>By how much the passer's rating beats the character's steal rating; 0 without a passer.</summary>
    public float GetIgnoreIntercept(Ball ball)
        => ball.passSender is { } sender ? sender.stat.data.pass - data.steal : 0;

    /// <summary>The chance in percent that a defender's stance stuns a dribbler.</summary>
    public float GetStunDefStance(Character dribbler, Character defender)
        => dribbler.table?.legacyStat is { power: > 0 } body
            ? MathF.Max(0, body.stunDefstance * BodyPower(defender) / body.power)
            : 100;

    /// <summary>Whether a dribbler's body is weaker than a defender's.</summary>
    public bool GetStunStat(Character dribbler, Character defender)
        => BodyPower(dribbler) <= 0 || BodyPower(dribbler) < BodyPower(defender);

    private static float BodyPower(Character player) => player.table?.legacyStat?.power ?? 0;
}
