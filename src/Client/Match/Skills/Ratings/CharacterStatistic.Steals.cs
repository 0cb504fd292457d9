namespace Zanra;

/// <content>The chances of taking the ball from a dribbler.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>Seconds between two drives, as the AI reckons them.</summary>
    public float GetModifiedPenetrationCoolTime(MentorBehaviour.ID id) => MathF.Max(0, Modify(character, id) + global.driveinCooltime);

    /// <summary>The chance of a steal in percent, with the steal's own bonuses: by a share, and by points.</summary>
    [StandIn("The ratings give no chance of a steal.")]
    public float GetStealPercent(Character dribbler, float prbSum = 0, float absSum = 0, bool ignoreLog = true) => 0;

    /// <summary>The chance in percent of a steal that keeps the ball, as the computer's players reckon it.</summary>
    public float GetStealAndCatchPercent(Character? dribbler) => dribbler == null ? 0 : 10;
}
