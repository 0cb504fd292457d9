using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;
using Moment = System.Func<PurchaseTests, Zanra.Character, float>;
using Stack = Zanra.CharacterHelper.SynergyStack;

/// <content>The moment in which each modifier counts, as a figure that rises for who has it.</content>
public sealed partial class PurchaseTests
{
    /// <summary>So often is asked what hangs on a roll.</summary>
    private const int Tries = 1500;

    /// <summary>For the user, whose team has the ball.</summary>
    private static readonly Dictionary<Modifier, Moment> s_attack = new()
    {
        [Modifier.DunknLayupAbs] = (test, me) => test.Open(me, ID.Layup, 2.5f),
        [Modifier.NearShotAbs] = (test, me) => test.Open(me, ID.Shoot, 2.5f),
        [Modifier.MiddleShotAbs] = (test, me) => test.Open(me, ID.Shoot, 5),
        [Modifier.ThreepointShotAbs] = (test, me) => test.Open(me, ID.Shoot, 7.8f),
        [Modifier.HookshotAbs] = (test, me) => test.Roll(me, ID.HookShot),
        [Modifier.TipinshotAbs] = (test, me) => test.Roll(me, ID.TipIn),
        [Modifier.PP_NoMark] = (test, me) => test.Open(me, ID.Shoot, 5),
        [Modifier.PP_RangePenalty] = (test, me) => test.Open(me, ID.Shoot, 6.5f),
        [Modifier.PP_RangePenalty_3pt] = (test, me) => test.Open(me, ID.Shoot, 8.2f),
        [Modifier.PP_IgnoreMark] = (test, me) => test.Marked(me, test.Rival),
        [Modifier.MiddleShotMarkResist] = (test, me) => test.Marked(me, test.Rival),
        [Modifier.Synergy_Redeem] = (test, me) => test.Roll(me, ID.FailedShoot),
        [Modifier.Synergy_PracticeAim] = (test, me) => test.Open(me, ID.Layup, 2.5f),
        [Modifier.Synergy_OverCome] = (test, me) => test.Marked(Remembering(me, Stack.ShootMarkedCount), test.Rival),
        [Modifier.Synergy_Certitude] = (test, me) => test.Roll(me, ID.Dunk),
        [Modifier.PP_PowerGainDunkContention] = (test, _) => -test.Blocked(ID.Dunk),
        [Modifier.PP_IgnoreBlockResist] = (test, _) => -test.Blocked(ID.Shoot),
        [Modifier.NicePassAbs] = (test, me) => test.Count(5, mate => Get<Pass>(me).CheckNicePass(mate)),
        [Modifier.NicePassDuration] = (_, me) => NicePass(me).Seconds,
        [Modifier.PP_NicePassDuration] = (_, me) => NicePass(me).Seconds,
        [Modifier.PP_NicePassBonus] = (_, me) => NicePass(me).Worth,
        [Modifier.InterceptDefenceAbs] = (test, _) => -test.Stolen(),
        [Modifier.PP_ResistIntercept] = (test, _) => -test.Stolen(),
        [Modifier.InterceptResistPassAbs] = (test, me)
            => test.Count(5, mate => Get<Pass>(me).CanUseInterceptResistPass(mate)),
        [Modifier.BaseballPassRange] = (test, me) => test.ReachOf(Get<BaseballPass>(me)),
        [Modifier.Synergy_DontOverthrow] = (_, me) => ArrivesAfterShortOnes(Get<Pass>(me)),
        [Modifier.Synergy_Gift] = (test, me) => test.Count(5, _ => me.helper.InvokeSynergyGift(me)),
        [Modifier.CrossOverCoolTime] = (_, me) => -me.skill.cooldownTime!.GetCooldown(ID.Crossover),
        [Modifier.CrossOverBackCoolTime] = (_, me) => -me.skill.cooldownTime!.GetCooldown(ID.CrossoverBack),
        [Modifier.DriveinFakeBackCoolTime] = (_, me) => -me.skill.cooldownTime!.GetCooldown(ID.DriveinFakeBack),
        [Modifier.PickandRunRootAnimScaleAbs] = (_, me) => Stretch(me, ID.PickandRun),
        [Modifier.TurnaroundJumpRootAnimScaleAbs] = (_, me) => Stretch(me, ID.TurnaroundJump),
        [Modifier.PP_SpeedDribbleRun] = (_, me) => Speed(me, ID.Dribble),
        [Modifier.PP_SpeedPostup] = (_, me) => Speed(me, ID.Postup),
        [Modifier.RunStat] = (_, me) => Speed(me, ID.Dribble),
        [Modifier.RunCorrectionPrb] = (_, me) => Speed(me, ID.Dribble),
        [Modifier.DriveinCollisionResist] = (test, me) => -test.FallsAtStance(me),
        [Modifier.DribbleStat] = (_, me) => me.stat.data.dribble,
        [Modifier.PassStat] = (_, me) => NicePass(me).Worth,
        [Modifier.PowerStat] = (_, me) => me.stat.data.power,
        [Modifier.VimorRecoveryStat] = (_, me) => me.skill.vimor!.restoration,
        [Modifier.PP_VimorGainShoot] = (test, me) => GaugeFrom(me, test.Concede),
    };

    /// <summary>For a rival, who guards or goes for the ball.</summary>
    private static readonly Dictionary<Modifier, Moment> s_defence = new()
    {
        [Modifier.MiddleMarkBonus] = (test, me) => -test.Marked(test.User, me),
        [Modifier.Synergy_Obsess] = (test, me) => -test.Marked(test.User, Remembering(me, Stack.MarkFailedCount)),
        [Modifier.StealAbs] = (test, me) => test.StealPercent<Steal>(me, Steal.Mode.Steal),
        [Modifier.MoveStealAbs] = (test, me) => test.StealPercent<MoveSteal>(me, Steal.Mode.MovingSteal),
        [Modifier.Synergy_Surprise] = (test, me)
            => test.StealPercent<Steal>(Remembering(me, Stack.StealFailedCount), Steal.Mode.Steal),
        [Modifier.FastSteal] = (test, me) => -test.SecondsOfSteal(me),
        [Modifier.PP_ProbStealOwn] = (test, me) => test.KeptSteals(me),
        [Modifier.PP_VimorGainSteal] = (_, me) => GaugeFrom(me, () => me.skill.vimor!.Restore(Vimor.Action.Steal)),
        [Modifier.InterceptAbs] = (test, _) => test.Stolen(),
        [Modifier.PP_RangeIntercept] = (test, _) => test.Stolen(Intercept.interceptRadius + 0.1f),
        [Modifier.BlockStat] = (test, _) => test.Blocked(ID.Shoot),
        [Modifier.PP_ResistBlock] = (test, _) => test.Blocked(ID.Shoot),
        [Modifier.PP_RangeBlock] = (test, me) => test.BlockWindow(me).Reach,
        [Modifier.BlockAdditionalTime] = (test, me) => test.BlockWindow(me).Seconds,
        [Modifier.BlockOwnPrb] = (test, me)
            => test.Jump(me, Modifier.BlockOwnPrb, ID.Shoot, 0.35f, _ => test._match.Ball.IsOwner(me.charID)),
        [Modifier.SideBlockAbs] = (test, me)
            => test.Jump(me, Modifier.SideBlockAbs, ID.Shoot, 0.8f, _ => me.state.behaviour == ID.SideBlock),
        [Modifier.TenacityBlockActiveProb] = (test, me)
            => test.Jump(me, Modifier.TenacityBlockActiveProb, ID.Dunk, 0.52f, static block => block.tenacityBlockReady),
        [Modifier.IgnoreAnkleBreakPrb] = (test, me) => test.Count(5, _ => StaysOnHisFeet(me)),
        [Modifier.ReboundStat] = (_, me) => me.stat.GetReboundDistance(ID.Rebound),
        [Modifier.ChipoutDistance] = (_, me) => Get<Chipout>(me).ReachWith(1),
        [Modifier.PP_RangeChipout] = (_, me) => Get<Chipout>(me).ReachWith(1),
        [Modifier.Synergy_NiceCatch] = (test, me)
            => test.Count(5, _ => Get<Pass>(test.User).CheckLongPassSuccess(me)),
        [Modifier.BoxoutSpeed] = (_, me) => Speed(me, ID.Boxout),
        [Modifier.PP_SpeedBoxout] = (_, me) => Speed(me, ID.Boxout),
        [Modifier.PP_SpeedDefenseRun] = (_, me) => Speed(me, ID.CharacterMove),
        [Modifier.DefenseSpeed] = (_, me) => Speed(me, ID.Defstance),
        [Modifier.BigDefenseStance] = (_, me) => Breadth(me, ID.Defstance),
        [Modifier.CharacterRadiusAbs] = (_, me) => Breadth(me, ID.DefenseDash),
        [Modifier.DefenseDashRootAnimScaleAbs] = (_, me) => LengthOfDash(me),
    };
}
