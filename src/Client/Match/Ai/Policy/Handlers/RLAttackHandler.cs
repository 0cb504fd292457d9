using System.Numerics;
using Sideline;
using Zanra.RLFeature;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.RLActionHandler;

/// <summary>
/// The player with the ball. Rules play his special move, the shot that cannot wait, the open lane and passes. With
/// somebody near he plays a little before he shoots, so that he can be read.
/// </summary>
public sealed class RLAttackHandler : IRLActionHandler
{
    /// <summary>The special moves that need no dribble.</summary>
    public static readonly HashSet<ID> VIMOR_CAN_IN_KEEP =
    [
        ID.VimorPhantomShot, ID.VimorClairvoyanceShot, ID.VimorPass, ID.VimorChargeShot, ID.ThreePointFreeThrow,
        ID.KillerPass,
        ID.BackstepFastFadeaway, ID.VimorDoubleClutch, ID.VimorManualThreepointshot, ID.VimorForceAlleyoopDunk,
        ID.VimorNewbieDunk, ID.SkyHookShot,
    ];

    /// <summary>Who has got the ball this near to the ring brings it out before he spars on, and so far.</summary>
    private const float UnderTheRing = 4;
    private const float Outside = 5.5f;
    private const float BehindArc = 8.2f;

    /// <summary>For so many seconds after he has found his moment, a duellist plays as he likes.</summary>
    private const float PlaysOn = 4;

    /// <summary>With so many percent or more a shot is a good one.</summary>
    private const float WorthIt = 35;

    /// <summary>The share of his attacks in which a considerate opponent holds back.</summary>
    private const float HoldsBack = 0.05f;

    /// <summary>So far round the ring, as an angle, he stays clear of his team-mates on the wings.</summary>
    private const float BesideMates = 0.2f;

    /// <summary>When a special move is worth it, where that is not whenever it may start.</summary>
    private readonly Dictionary<ID, RuleJudgeFunction> ruleJudgeFunctions;

    /// <summary>How a special move is played, where it is not by its own buttons.</summary>
    private readonly Dictionary<ID, BuildRuleActionProcess> ruleBuildProcesses;

    private float lastVimorTime = -100;
    private float _playsFor;

    /// <summary>Where along the arc he looks for an opening, how long he stands there, and when he passes on.</summary>
    private Vector3 _probesAt;
    private float _restsUntil;
    private float _passesFrom;

    /// <summary>So many metres from the ring he pulls up for a jump shot; 0 leaves his play to the network.</summary>
    private float _stopsAt;
    private bool _comesOut;

    /// <summary>
    /// Where he begins his attack. Left to itself the network would use the time before it for the way to a corner, or
    /// with team-mates run in past the same side each time.
    /// </summary>
    private Vector3 _opensAt;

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

    /// <summary>His three is worth more than his jump shot from nearer by.</summary>
    private bool isShooter => User.stat.data is { threepoint: > 45 } ratings && ratings.threepoint + 5 > ratings.middle;

    private bool meetsBeginner => config.Difficulty == Easy;

    /// <summary>Whoever opens an attack plays for some seconds first, unless he is on his own.</summary>
    private bool opensPlay => GameTime.attackPlayed < _playsFor && room is >= 0 and <= Alone;

    /// <summary>Against a beginner that goes for whatever ends an attack, else only for jump shots.</summary>
    private bool mayFinish => !(meetsBeginner && opensPlay);

    private bool playsOn => opensPlay && (meetsBeginner || rimDistance >= Define.LAYUP_DIST_MAX);

    /// <summary>His dribble is used up, and he has nobody to pass to.</summary>
    private bool isStranded => PlayerCount == 1 && CannotDribble();

    /// <summary>A beginner's opponent has neither dribbled nor faked yet, which would tell that a shot is coming.</summary>
    private bool wouldSurprise => meetsBeginner && !User.Known.MayBeRead;

    public override void Clear()
    {
        base.Clear();
        IsMirrored = Chance.Play.Range(0, 2) == 0;
        AIControlUtil.BeginAttack(User, MinScoreUserBeyondAI, HoldsBack);
        bool pullsUp = PlayerCount == 1 && !isSparring && Chance.Play.Range(0, 2) == 0;
        _stopsAt = isSparring ? Chance.Play.Range(3f, 5f) : !pullsUp ? 0
            : isShooter ? BehindArc : Chance.Play.Range(3.5f, 7.5f);
        _comesOut = isSparring && rimDistance < UnderTheRing;
        _opensAt = PlayerCount == 1
            ? AIControlUtil.OpeningPlace()
            : AIControlUtil.PlaceOnArc(AIControlUtil.Rim - Vector3.UnitZ, BesideMates);
        _playsFor = GameTime.attackPlayed < 3 ? Chance.Play.Range(2f, 4f) : 0;
        _probesAt = User.position;
        _passesFrom = now + Chance.Play.Range(0.6f, 2f);
    }

    public override bool TryImmeAction()
        => (isBeforeAttack && StayAt(_opensAt))
            || (!isTimeUp && PassTo(PassImmediatelyCharacter()))
            || ComesOut()
            || BuildsUp()
            || (mayFinish && PlaysVimor())
            || ((NeedShootImmediately() || StopsForShot() || isStranded) && Play(ID.Shoot))
            || (ImmeActionDict.ContainsKey(ID.Layup) && mayFinish && NeedGoLayup() && BuildLayupAction())
            || GoesIn()
            || (PlayerCount == 1 && room > Alone && TakesRoom())
            || PassesOnCommand();

    protected override bool ComesTooEarly(RLActionInputMeta action)
        => !isTimeUp && action.IsShot() && (playsOn || wouldSurprise);

    private bool ComesOut()
    {
        _comesOut &= rimDistance < Outside && !isTimeUp;
        return _comesOut && RunTo(User.position - AIControlUtil.ToRim(User));
    }

    /// <summary>
    /// Works for an opening: passes the ball round, or dribbles along the arc. Whoever leaves him alone is punished at once,
    /// unless he is a beginner.
    /// </summary>
    private bool BuildsUp()
    {
        if (!AIControlUtil.IsBuildingUp(User) || NeedShootImmediately() || (NeedGoLayup() && !isSparring)
            || (PlayerCount == 1 && room > Alone && !meetsBeginner && GameTime.attackPlayed > 2))
        {
            return false;
        }

        if (PassesOnCommand()
            || (now >= _passesFrom && PassTo(AIControlUtil.MateOutside(User))))
        {
            return true;
        }

        if (now >= _restsUntil && VectorEx.DistanceYZero(User.position, _probesAt) < 1)
        {
            _probesAt = AIControlUtil.PlaceAlongArc(User);
            _restsUntil = now + Chance.Play.Range(0.4f, 1.2f);
        }

        return now < _restsUntil || AIControlUtil.HasMateNear(User, _probesAt, 2.5f)
            ? Play(RLAction.MakeMoveAction(0, 0))
            : StayAt(_probesAt);
    }

    /// <summary>
    /// Whoever is left alone in a duel shoots if he can, or comes nearer: the network would wait for the shot clock in a
    /// corner while his man stands under the ring.
    /// </summary>
    private bool TakesRoom()
        => !wouldSurprise && IExtractor.JumpShotPercent(User) > WorthIt ? Play(ID.Shoot) : RunTo(AIControlUtil.Rim);

    /// <summary>The same goes for who finds no way past his man.</summary>
    private bool GoesIn()
        => PlayerCount == 1 && GameTime.attackPlayed > AIControlUtil.BuildUpSeconds() + PlaysOn
            && (rimDistance < UnderTheRing ? !wouldSurprise && Play(ID.Shoot) : RunTo(AIControlUtil.Rim));

    private bool StopsForShot() => rimDistance < _stopsAt && !opensPlay && !wouldSurprise;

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

    /// <summary>Holds the button until the charge is halfway between good and perfect.</summary>
    private bool BuildChargeShootAction(ID move)
    {
        GlobalTable.Row tuning = User.stat.global;
        float seconds = (tuning.VimorChargeShotPerfectTime + tuning.VimorChargeShotNiceTime) * 0.5f
            / tuning.VimorChargeShotSpeed;
        return Play(RLAction.MakeVimorAction(seconds, 0, 0));
    }

    private bool NeedShootImmediately()
        => isTimeUp || (room > Alone && !wouldSurprise && IExtractor.JumpShotPercent(User) > 80);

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
