using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// Sorts the actions by kind and answers what the rest of a match asks about one: a shot, an attack, a drive?
/// </summary>
public static class CharacterBehaviourEx
{
    public static ActionType GetActionType(ID id)
        => id switch
        {
            ID.Dunk or ID.AlleyoopDunk or ID.TabDunk or ID.OnemanAlleyoop or ID.UnderBasketDunk
                or ID.OverdribbleAndDunk or ID.VimorWizSpecialDunk or ID.VimorForceAlleyoopDunk or ID.VimorNewbieDunk
                or ID.VimorTabDunk or ID.VimorMeteorJam or ID.VimorCoupleLiftDunk or ID.VimorDivingDunk
                or ID.VimorBulldozerDunk or ID.VimorSkyDunk
                => ActionType.Dunk,
            ID.Shoot or ID.TollanDrill or ID.VimorClairvoyanceShot or ID.Floater or ID.DriveinJumpShot
                or ID.JumpShotQuick or ID.JumpShotSide or ID.DriveinFakeJumpShot or ID.BackstepJumpShot
                or ID.ThreePointFreeThrow or ID.Fadeaway or ID.ThreePointFadeaway or ID.BackstepFastFadeaway
                or ID.VimorWelcomeToVimorCity or ID.VimorManualThreepointshot or ID.VimorFailedFadeaway
                or ID.FocusThreepointShot or ID.VimorNewbieJumpShot or ID.VimorChargeShot or ID.DoubleClutchJumpshot
                or ID.Tenacity or ID.QuickNearShot or ID.VimorRoseShot or ID.VimorVioletShot or ID.VimorFakestepShot
                or ID.PostSpinShot or ID.VimorBlueRoseShot or ID.VimorThreePointRoseShot
                or ID.DriveinThreePointJumpShot or ID.DivingDunkTenacity or ID.VimorBriscoJumpshot or ID.FailedShoot
                or ID.AlleyoopPass or ID.VimorPhantomShot or ID.VimorSideStepBackJumpShot
                => ActionType.Jumpshot,
            ID.PostupFadeaway or ID.HookShot or ID.SkyHookShot or ID.SelectHookShot
                => ActionType.Postupshot,
            ID.Layup or ID.VimorDoubleClutch or ID.VimorAceSelection or ID.VimorTurnLayup or ID.VimorLeadersChoice
                or ID.TipIn or ID.DoubleClutch or ID.DriveinLayup or ID.VimorDreamShakelayup or ID.DunkFakeLayup
                or ID.DefenseSteal
                => ActionType.Layup,
            ID.Pass or ID.Receive or ID.ReceiveAndRun or ID.DirectPass or ID.LayupFakePass or ID.JumpShotFakePass
                or ID.BaseballPass or ID.KillerPass or ID.OverDribbleAndPass or ID.CoupleLiftDunkPass
                => ActionType.Pass,
            ID.Keep or ID.CharacterMove or ID.Dribble or ID.Pivot or ID.Postup or ID.Faceup or ID.CoupleRun
                or ID.CoupleLiftStand or ID.Spinmove or ID.Divingcatch or ID.DivingSmash
                => ActionType.Dribble,
            ID.Falldown or ID.FalldownAir or ID.Fallback or ID.Stun
                => ActionType.CrowdControl,
            ID.ShotBlock or ID.FastBlock or ID.BlockAndCatch or ID.SideBlock or ID.VimorVolleyballBlocking
                or ID.VimorPowerBlock or ID.VimorExBlockAndCatch or ID.TenacityBlock
                => ActionType.Block,
            ID.Rebound or ID.PowerRebound
                => ActionType.Rebound,
            ID.AutoIntercept or ID.InterceptCatch or ID.Intercept or ID.VimorInterceptCatch
                => ActionType.Intercept,
            ID.Steal or ID.StealAndCatch or ID.MoveSteal or ID.VimorDashSteal
                => ActionType.Steal,
            ID.Boxout or ID.Defstance or ID.OffenceScreen or ID.DefstanceEx or ID.AutoDefstance
                or ID.VimorMovingScreen
                => ActionType.Defence,
            ID.Drivein or ID.Postspin or ID.ReturnDrive or ID.VimorBulldozerMoving or ID.Crossover
                or ID.CrossoverBack or ID.DriveinFakeBack or ID.BackRollTurn or ID.VimorSpinMove or ID.VimorDash
                or ID.VimorNewbieDrivein or ID.DefenseDash or ID.VimorPowerCharge or ID.VimorBackRollTurn
                or ID.PickandRun or ID.QuickPostSpin
                => ActionType.Penetration,
            ID.Chipout or ID.VimorManualChipout
                => ActionType.ChipOut,
            _ => ActionType.Default,
        };

    public static bool IsAction(ID id, ActionType actionType) => GetActionType(id) == actionType;

    /// <summary>A state may be of another kind than its action usually is.</summary>
    public static bool IsAction(CharacterState state, ActionType actionType)
        => (state.actiontype != ActionType.Default ? state.actiontype : GetActionType(state.behaviour)) == actionType;

    public static bool IsShootAction(ID id) => IsShootAction(GetActionType(id));

    public static bool IsShootAction(ActionType actionType)
        => actionType is ActionType.Dunk or ActionType.Jumpshot or ActionType.Postupshot or ActionType.Layup;

    /// <summary>The tenacity block is the one block that counts as an attack, which only its ID can tell.</summary>
    public static bool IsOffenseAction(ID id) => id == ID.TenacityBlock || IsOffenseAction(GetActionType(id));

    public static bool IsOffenseAction(ActionType actionType)
        => IsShootAction(actionType) || actionType is ActionType.Pass or ActionType.Dribble or ActionType.Penetration;

    /// <summary>Whether this very action is a drive; its kind alone would not tell.</summary>
    public static bool IsDriveinAction(ID id)
        => id is ID.Drivein or ID.PostSpinFake or ID.ReturnDrive or ID.DriveinJumpShot
            or ID.Crossover or ID.CrossoverBack or ID.DriveinFakeBack or ID.ReceiveAndRun;

    public static bool IsDriveinAction(ActionType actionType)
        => actionType is ActionType.Dribble or ActionType.Penetration;

    /// <summary>
    /// Whether the character runs freely in this action, steered by its velocity rather than by its clip.
    /// </summary>
    public static bool IsMoveAction(ID charBehavID)
        => charBehavID is ID.CharacterMove or ID.Pass or ID.Dribble or ID.Receive or ID.Boxout or ID.Postup
            or ID.Defstance or ID.DefstanceEx or ID.AutoDefstance or ID.VimorMovingScreen or ID.Stepback
            or ID.DefenseSteal;

    public static bool IsMoveAction(CharacterState state) => IsMoveAction(state.behaviour);

    /// <summary>Whether a shove or a shock reaches a character in this action. Whoever jumps, shoots or lies is out of its way.</summary>
    public static bool CanBeStunned(ID id)
        => id is ID.Keep or ID.CharacterMove or ID.Dribble or ID.Drivein or ID.Defstance or ID.AutoDefstance
            or ID.OffenceScreen or ID.Stuck or ID.StuckDefence or ID.StuckPostUp or ID.StuckBoxOut;
}
