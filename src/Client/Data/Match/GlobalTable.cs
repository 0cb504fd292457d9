using Tables;

/// <summary>The constants of a match that belong to no character and no single action.</summary>
[Table("assets/zanragame/res/tables/global.csv", Vertical = true)]
public static partial class GlobalTable
{
    public sealed class Row
    {
        public string key = "";

        // Opponents between the ball and the rim: metres and degrees.
        public float interfereRadius;
        public float interfereAngle;

        public float threepointLineoutPenalty; // read by nothing

        // From a statistic of 0 to a full one: the reach of the hands, how high and how far blocks jump.
        public float minhandRadious;
        public float maxhandRadious;
        public float minjumpScale;
        public float maxjumpScale;
        public float minblockVelocity;
        public float maxblockVelocity;

        // Read by nothing.
        public float vimorGaugeIncreaseRate;
        public float vimorRecoveryRate;
        public float onemanallyopMultiply;
        public float tapdunkMultiply;
        public float blockncatchMultiply;
        public float chipoutMultiply;

        public float stealncatchMultiply; // factor on the reach of a steal that keeps the ball

        // Who stands here falls at a back-roll turn.
        public float anklebreakAngle;
        public float anklebreakRadius;

        // Read by nothing.
        public float powerReboundCollision;
        public float powerReboundMultiply;
        public float minBlockHandRadious;
        public float maxBlockHandRadious;
        public float defenseSteal;
        public float defenseStealCross;
        public float vimorDefensestealRadius;
        public float vimorDefensestealAngle;

        // Seconds around a shot's release in which it can be blocked.
        public float blockTimeBefore;
        public float blockTimeAfter;

        public float postObstuct; // read by nothing
        public float divingHandRadius; // metres

        // Read by nothing.
        public float smashVelocity;
        public float freethrowInside;
        public float freethrowOutside;

        // Whom a power box-out pushes: metres, and half the angle.
        public float powerBoxoutRange;
        public float powerBoxoutAngle;

        // Read by nothing.
        public float powerBoxoutMin;
        public float powerBoxoutMax;
        public float autointerceptrange;
        public float nicepassRange;
        public float nicepassDistance;
        public float nicepassSecond;

        public float nicepassInvoke; // percentage points that a nice pass adds
        public float reboundSelect; // metres from which a rebound is a far one
        public float keepHighDuration; // seconds
        public float forwardLatency; // read by nothing

        // Where a defender must stand for the training partner to drive.
        public float driveinArea;
        public float driveinAngle;

        // Read by nothing.
        public float crashNomal;
        public float crashDef;

        // A moving defender here makes a dunk or layup fail.
        public float obstructionRadius;
        public float obstructionAngle;

        public float driveinCooltime; // seconds

        // Read by nothing.
        public float screenTime;
        public float driveinCooltimeMin;

        // Without an opponent here a shot is wide open, which raises its chance.
        public float wideopenDistance;
        public float wideopenAngle;
        public float wideopen_abs;
        public float wideopen_per;

        public float shootfakePenalty; // fraction that a shot changes by after a fake

        // Fraction and points that a chip-out adds to the rebound statistic.
        public float Chipout_Bonus_PER;
        public float Chipout_Bonus_ABS;

        // The charge shot's gauge: where its parts end, what each adds as a fraction, and how much fills in a second.
        public float VimorChargeShotGoodTime;
        public float VimorChargeShotNiceTime;
        public float VimorChargeShotPerfectTime;
        public float VimorChargeShotGoodPercent;
        public float VimorChargeShotNicePercent;
        public float VimorChargeShotPerfectPercent;
        public float VimorChargeShotSpeed;

        // Seconds between two pushes against a box-out, and the weight of the difference in power.
        public float BoxOutInterval;
        public float BoxOutPower;

        public float VimorPassStunRadius; // metres around the receiver of a special pass

        // Special blocks reach a shot from a main sector or from a second one.
        public float VimorPowerBlockForwardRadius;
        public float VimorPowerBlockForwardAngle;
        public float VimorPowerBlockSideRange;
        public float VimorPowerBlockSideAngle;
        public float VimorExBlockAndCatchForwardRadius;
        public float VimorExBlockAndCatchForwardAngle;
        public float VimorExBlockAndCatchSideRange;
        public float VimorExBlockAndCatchSideAngle;

        // Whom a power charge hits.
        public float VimorPowerChargeForwardRadius;
        public float VimorPowerChargeForwardAngle;

        public float VimorPowerChargeBuffIndex; // read by nothing

        // Where a dive ends, below and from the skill's high level.
        public float divingCatch_lv1_BallInDistance;
        public float divingCatch_lv1_BallInHeight;
        public float divingCatch_lv2_BallInDistance;
        public float divingCatch_lv2_BallInHeight;

        // Metres, and the percent of chance to take the ball.
        public float dashSteal_Area;
        public float dashSteal_Owned;

        // Read by nothing.
        public float fastcatch_BallInDistance;
        public float fastcatch_BallInHeight;

        // Turning in past a defender: how far he steps, how large, and where he must stand.
        public float turnaround_in_scale;
        public float reaction_turnaround_in_scale;
        public float turnaround_in_range;
        public float turnaround_in_angle;
    }
}
