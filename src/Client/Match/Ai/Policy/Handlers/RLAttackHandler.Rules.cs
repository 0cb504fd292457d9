using System.Numerics;
using Sideline;
using Zanra.RLFeature;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.RLActionHandler;

/// <content>
/// What holds in duels and with team-mates: the special move, the shot that cannot wait, and the open lane.
/// </content>
public sealed partial class RLAttackHandler
{
    /// <summary>The special moves that need no dribble.</summary>
    public static readonly HashSet<ID> VIMOR_CAN_IN_KEEP =
    [
        ID.VimorPhantomShot, ID.VimorClairvoyanceShot, ID.VimorPass, ID.VimorChargeShot, ID.ThreePointFreeThrow,
        ID.KillerPass,
        ID.BackstepFastFadeaway, ID.VimorDoubleClutch, ID.VimorManualThreepointshot, ID.VimorForceAlleyoopDunk,
        ID.VimorNewbieDunk, ID.SkyHookShot,
    ];

    /// <summary>The share of his attacks in which a considerate opponent holds back.</summary>
    private const float HoldsBack = 0.05f;

    /// <summary>When a special move is worth it, where that is not whenever it may start.</summary>
    private readonly Dictionary<ID, RuleJudgeFunction> ruleJudgeFunctions;

    /// <summary>How a special move is played, where it is not by its own buttons.</summary>
    private readonly Dictionary<ID, BuildRuleActionProcess> ruleBuildProcesses;

    private float lastVimorTime = -100;

    /// <summary>Where along the arc he looks for an opening, once he does, and how long he stands there.</summary>
    private Vector3? _probesAt;
    private float _restsUntil;

    public RLAttackHandler(Character user, int playerCount)
        : base(RLNames.Attack, user, playerCount)
    {
        ruleJudgeFunctions = new()
        {
            [ID.ThreePointFreeThrow] = CheckFreeThrow,
            [ID.VimorManualThreepointshot] = CheckManualThree,
            [ID.VimorChargeShot] = CheckManualThree,
            [ID.VimorClairvoyanceShot] = CheckManualThree,
            [ID.KillerPass] = CheckKillerPass,
            [ID.VimorPass] = CheckKillerPass,
        };
        ruleBuildProcesses = new() { [ID.VimorChargeShot] = BuildChargeShootAction };
    }

    /// <summary>Whether the moment suits a special move.</summary>
    private delegate bool RuleJudgeFunction(ID move);

    /// <summary>Plays a special move.</summary>
    private delegate bool BuildRuleActionProcess(ID move);

    private bool isTimeUp => IExtractor.GetAttackRemainTime() < 2;

    /// <summary>He spares a beginner, and has neither dribbled nor faked yet, which would tell that a shot is coming.</summary>
    private bool wouldSurprise => isSparring && !User.Known.MayBeRead;

    protected override bool ComesTooEarly(RLActionInputMeta action)
        => !isTimeUp && action.IsShot() && (wouldSurprise || (PlayerCount > 1 && playsOn));

    /// <summary>A duel without a plan: whatever is not obvious is left to the network.</summary>
    private bool DuelsAtFullStrength()
        => PlaysVimor() || ShootsAtOnce() || GoesThroughOpenLane()
            || (room > Alone && AIControlUtil.IsOutOfRange(User) && RunTo(AIControlUtil.Rim));

    private bool PlaysVimor()
    {
        for (int i = 0; i < ImmeActionDict.Count && CheckCanVimorTime(lastVimorTime); i++)
        {
            ID move = ImmeActionDict.GetAt(i).Key;
            if (ruleJudgeFunctions.TryGetValue(move, out RuleJudgeFunction? judge) ? judge(move) : DefaultCheckVimor(move))
            {
                lastVimorTime = now;
                return ruleBuildProcesses.TryGetValue(move, out BuildRuleActionProcess? build)
                    ? build(move)
                    : DefaultBuildAction(move);
            }
        }

        return false;
    }

    private bool DefaultCheckVimor(ID move)
        => move != ID.Shoot && (VIMOR_CAN_IN_KEEP.Contains(move) || User.currentBehaviour?.charBehavID == ID.Dribble)
            && MayStart(move);

    private bool CheckFreeThrow(ID move) => DefaultCheckVimor(move) && room > 7.5f;

    private bool CheckManualThree(ID move) => DefaultCheckVimor(move) && rimDistance <= 9 && room > 2;

    private bool CheckKillerPass(ID move) => DefaultCheckVimor(move) && PlayerCount > 1;

    private bool DefaultBuildAction(ID move) => Play(move);

    /// <summary>Holds the button until the charge is at its best.</summary>
    private bool BuildChargeShootAction(ID move)
    {
        GlobalTable.Row tuning = User.stat.global;
        return Play(RLAction.MakeVimorAction(VimorChargeShot.BestCharge(tuning) / tuning.VimorChargeShotSpeed, 0, 0));
    }

    private bool NeedShootImmediately()
        => isTimeUp || (room > Alone && !wouldSurprise && IExtractor.JumpShotPercent(User) > 80);

    private bool ShootsAtOnce() => NeedShootImmediately() && Play(ID.Shoot);

    /// <summary>Every opponent is a metre farther from the ring than the player, or more.</summary>
    private bool NeedGoLayup()
    {
        foreach (Character opponent in Character.GetAllByTeam(User.opponentTeam))
        {
            if (IExtractor.GetBaseketDistance(opponent) < rimDistance + 1)
            {
                return false;
            }
        }

        return true;
    }

    private bool GoesThroughOpenLane() => ImmeActionDict.ContainsKey(ID.Layup) && NeedGoLayup() && BuildLayupAction();

    /// <summary>
    /// Dribbles from place to place along the arc, and stands a moment at each. Whoever has got there first waits for a pass:
    /// nobody waits for him.
    /// </summary>
    private bool DribblesAlongArc()
    {
        Vector3 place = _probesAt ?? User.position;
        bool isThere = VectorEx.DistanceYZero(User.position, place) < 1;
        if (now >= _restsUntil && (isThere || AIControlUtil.IsTaken(User, place)))
        {
            _probesAt = place = AIControlUtil.PlaceAlongArc(User);
            _restsUntil = isThere ? now + Chance.Play.Range(0.4f, 1.2f) : now;
        }

        return now < _restsUntil || AIControlUtil.IsTaken(User, place) ? Play(RLAction.Stand) : StayAt(place);
    }

    /// <summary>
    /// The layup; from too far for that, a pass to somebody who is nearer, or else the run to the ring.
    /// </summary>
    private bool BuildLayupAction()
    {
        float nearest = rimDistance;
        if (nearest < Define.LAYUP_DIST_MAX)
        {
            return Play(ID.Layup);
        }

        Character? ahead = null;
        foreach (Character mate in Character.GetAllByTeam(User.team))
        {
            if (IExtractor.GetBaseketDistance(mate) is float distance && distance < nearest - 0.5f)
            {
                (ahead, nearest) = (mate, distance);
            }
        }

        return PassTo(ahead) || RunTo(AIControlUtil.Rim);
    }
}
