using System.Numerics;
using Sideline;
using Zanra.RLFeature;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.RLActionHandler;

/// <summary>
/// The player with the ball. This page tells how he duels: he draws a plan for each attack and goes through it phase by
/// phase. How he plays with team-mates, and the rules that hold for both, have pages of their own; what all situations
/// share, like his <c>room</c>, stands in <see cref="IRLActionHandler"/>.
/// </summary>
public sealed partial class RLAttackHandler : IRLActionHandler
{
    /// <summary>So many metres from the ring somebody is outside, and so near a shooter comes for a three.</summary>
    private const float Outside = 5;
    private const float ForThree = 8.2f;

    /// <summary>So many seconds into an attack his man is where he means to guard him.</summary>
    private const float UntilGuarded = 2;

    /// <summary>So many seconds after a reach for the ball has begun he sees that it was in vain.</summary>
    private const float SeesReach = 0.25f;

    /// <summary>With so many percent or more a jump shot is worth it.</summary>
    private const float WorthIt = 35;

    private Plan _plan;

    private enum Phase
    {
        /// <summary>He waits for the attack where he means to begin it.</summary>
        Before,

        /// <summary>He has got the ball under the ring, and runs out with it.</summary>
        BringsOut,

        /// <summary>He dribbles along the arc until his time is up or his man makes a mistake.</summary>
        WorksForOpening,

        /// <summary>He goes for a basket.</summary>
        Finishes,
    }

    /// <summary>A shot that the clock forces ends any phase.</summary>
    private Phase phase
        => isBeforeAttack ? Phase.Before
            : isTimeUp || hasOpening || GameTime.attackPlayed >= _plan.PlaysUntil ? Phase.Finishes
            : rimDistance > Outside ? Phase.WorksForOpening
            : _plan.BringsOut ? Phase.BringsOut
            : Phase.Finishes;

    /// <summary>His man is behind him, or leaves him alone. Only a person who begins to play gets away with that.</summary>
    private bool hasOpening
        => !isSparring && (NeedGoLayup() || (room > Alone && GameTime.attackPlayed > UntilGuarded));

    /// <summary>His man has just reached for the ball in vain. A beginner gets away with that, too.</summary>
    private bool hasBeenReachedFor
        => !isSparring
            && AIControlUtil.GetCloseEnemyCharacter(User) is { state: { behaviour: ID.Steal or ID.MoveSteal } reach }
            && now - reach.time > SeesReach;

    /// <summary>His three is worth more than his jump shot from nearer by.</summary>
    private bool isShooter => User.stat.data is { threepoint: > 45 } ratings && ratings.threepoint + 5 > ratings.middle;

    public override bool TryImmeAction()
        => PlayerCount > 1 ? PlaysWithMates() : habits is null ? DuelsAtFullStrength() : Duels();

    /// <summary>He has got the ball, maybe by his own rebound: an attack begins.</summary>
    public override void Clear()
    {
        base.Clear();
        IsMirrored = Chance.Play.Range(0, 2) == 0;
        AIControlUtil.BeginAttack(User, MinScoreUserBeyondAI, HoldsBack);
        if (PlayerCount > 1)
        {
            BeginTeamsAttack();
        }
        else if (habits is not null)
        {
            (_plan, _probesAt) = (DrawPlan(habits), null);
        }
    }

    /// <summary>What no rule decides is left to the network.</summary>
    private bool Duels()
    {
        if (hasBeenReachedFor)
        {
            // His man can't follow at once: he works for no other opening.
            _plan = _plan with { PlaysUntil = 0 };
        }

        return phase switch
        {
            Phase.Before => StayAt(_plan.OpensAt),
            Phase.BringsOut => RunTo(User.position - AIControlUtil.ToRim(User)),
            Phase.WorksForOpening => DribblesAlongArc(),
            _ => PlaysVimor() || ShootsAtOnce() || PullsUp() || GoesThroughOpenLane() || TakesRoom(),
        };
    }

    private Plan DrawPlan(RLHabits own) => new(
        OpensAt: AIControlUtil.OpeningPlace(),
        BringsOut: own.Spars,
        PlaysUntil: AIControlUtil.BuildUpSeconds(),
        PullsUpAt: Chance.Play.Range(0, 100) >= own.PullsUp ? 0
            : isShooter && !own.Spars ? ForThree
            : Chance.Play.Range(own.PullsUpFrom, own.PullsUpTo));

    /// <summary>He is near enough, or has stopped and can do nothing but shoot.</summary>
    private bool PullsUp() => (rimDistance < _plan.PullsUpAt || CannotDribble()) && !wouldSurprise && Play(ID.Shoot);

    /// <summary>
    /// Left alone he shoots if he can, or comes nearer: the network would wait for the shot clock in a corner while his man
    /// stands under the ring.
    /// </summary>
    private bool TakesRoom()
        => room > Alone
            && (!wouldSurprise && IExtractor.JumpShotPercent(User) > WorthIt ? Play(ID.Shoot) : RunTo(AIControlUtil.Rim));

    /// <summary>What he means to do in one attack. Whether the network sees it in a mirror is drawn with it.</summary>
    /// <param name="OpensAt">Where he begins.</param>
    /// <param name="BringsOut">With the ball under the ring he runs out first.</param>
    /// <param name="PlaysUntil">For so many seconds of the shot clock he works for an opening.</param>
    /// <param name="PullsUpAt">So many metres from the ring he stops for a jump shot; 0 leaves that to the network.</param>
    private readonly record struct Plan(Vector3 OpensAt, bool BringsOut, float PlaysUntil, float PullsUpAt);
}
