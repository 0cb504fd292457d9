/*
 * Tests two skills by the traces they leave, a buff and a cooldown, since neither shows up as a
 * behaviour of its own.
 */
using Zanra;
using static Who;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Skills that never run and work through buffs.</summary>
public sealed class PassiveSkillRows : ActionTable<PassiveSkillRows>
{
    /// <summary>
    /// The first row calls Freeze itself and looks for the level 3 buff once the rival stumbles. In
    /// the second, one activation must leave the drive ready when the last argument is true and
    /// waiting when it is false, which is how the spare drive shows.
    /// </summary>
    protected override Row[] Rows =>
    [
        new Row(ID.ExDrivein).Has(ID.ExDrivein, 3).At(Rival, 0, 7.8f).NeverRuns().OnlyAlone()
            .Press(Keys.Shoot).When(ID.Shoot).Wait(0.05)
            .Do(play => play.User.skill.GetZanraBehaviour<AnkleBreaker>()!.Freeze(0.05f, 0.5f, false, true))
            .When(Rival, ID.AnkleBreaker)
            .Check(play => Assert.True(play.User.IsBuffActive(CharacterBuff.ID.ExDriveinLv3))),
        new Row(ID.DriveinConnect).NeverRuns().OnlyAlone()
            .When(play => play.User.GetApplySpecificStat(MentorBehaviour.ID.DriveinStack, 0) == 1, "a spare drive")
            .Do(play => play.User.skill.cooldownTime!.InitializeStructs(2))
            .Do(play => play.User.skill.cooldownTime!.Activate(2))
            .Check(play => Assert.False(play.User.skill.cooldownTime!.IsWaitingCooldown(ID.Drivein, out _, true)))
            .Check(play => Assert.True(play.User.skill.cooldownTime!.IsWaitingCooldown(ID.Drivein, out _, false))),
    ];
}
