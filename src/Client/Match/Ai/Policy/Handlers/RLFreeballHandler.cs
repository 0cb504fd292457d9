using System.Numerics;
using Zanra.RLFeature;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.RLActionHandler;

/// <summary>
/// The player while nobody has the ball. Rules rebound, dive, take lobs, and run for a ball that is his to get.
/// </summary>
public sealed class RLFreeballHandler(Character user, int playerCount)
    : IRLActionHandler(RLNames.Freeball, user, playerCount)
{
    /// <summary>Up to so many metres a ball is one to pick up, and not to jump for.</summary>
    private const float Low = 1.5f;

    /// <summary>A ball that has been loose for so many seconds is not left to the network any longer.</summary>
    private const float LeftLying = 2;

    /// <summary>So far from the ring somebody stands free for a miss that is slapped out.</summary>
    private const float OutOfTheWay = 5;

    /// <summary>
    /// So far from the ring a side of three waits for a miss: the nearest, the next, and who stays out for a long one.
    /// </summary>
    private static readonly float[] s_waitingPlaces = [1.6f, 3.2f, 6];

    /// <summary>Where the ball comes down, as far as one can see it: the ring, until it has left that.</summary>
    private Vector3 _comesDownAt;

    /// <summary>How many of the computer's players of his side were nearer when that was seen.</summary>
    private int _turn;

    private float lastForbidReboundTime = -1;
    private float lastForbidDivingcatchTime = -1;
    private float lastVimorTime = -100;

    protected override float beforeTurningBack => AIControlUtil.IsReboundState(ball) ? 0.2f : 0.4f;

    public override bool TryImmeAction()
        => TakesLob()
            || (PlayerCount == 1 && LooksAfterMiss())
            || BoxesOut()
            || Rebounds()
            || Dives()
            || (ShouldTinaVimor() && WayTo(ball.position) is Vector3 way && way.Length() > NoWay
                && Play(RLAction.MakeVimorAction(0.2f, way.X, way.Z)))
            || (PlayerCount > 1 && TakesPlace())
            || ((ShouldMoveForwardBall() || ShouldFetch()) && RunTo(ball.position));

    private static float ToBall(Character character) => VectorEx.DistanceYZero(character.position, ball.position);

    private static Character? NearestToBall()
    {
        Character? nearest = null;
        foreach (Character player in Character.GetAll())
        {
            nearest = nearest is null || ToBall(player) < ToBall(nearest) ? player : nearest;
        }

        return nearest;
    }

    public override void Clear()
    {
        base.Clear();
        _comesDownAt = Vector3.Zero;
    }

    /// <summary>Runs under a team-mate's lob, and presses a little early: a press is kept until the ball is there.</summary>
    private bool TakesLob()
    {
        if (!AIControlUtil.IsLobbedTo(User) || User.GetZanraBehaviour<AlleyoopDunk>(ID.AlleyoopDunk) is not { } dunk)
        {
            return false;
        }

        bool isKept = LobTimes.Of(ball.state) is { } lob && now >= lob.Button && now < lob.Catch
            && User.GetZanraBehaviour<CharacterMove>(ID.CharacterMove) is { alleyoopDunkReady: false }
            && dunk.IsInCorrectAreaForButtonCheck();
        return ((isKept || dunk.CanAlleyoopDunkAI()) && Play(ID.Rebound)) || StayAt(AIControlUtil.UnderLob);
    }

    /// <summary>Who spars with a beginner leaves him a moment to get to it first.</summary>
    private bool LooksAfterMiss()
        => habits is { WatchesOwnMiss: > 0 and var seconds } && AIControlUtil.WatchesMiss(User, 0, seconds)
            && Play(RLAction.Stand);

    /// <summary>
    /// One of a side goes for a miss and the others keep their distance: the networks would all crowd under the ring.
    /// It is over when nobody has jumped for the ball: it falls, and whoever stayed at his place would leave it lying.
    /// </summary>
    private bool TakesPlace()
    {
        bool hasLeftRing = AIControlUtil.IsReboundState(ball);
        if (ball.state.behaviour != BallBehaviour.ID.SHOOT || AIControlUtil.IsJumpballFlight(ball)
            || (ball.IsLooseBall() && !hasLeftRing))
        {
            return false;
        }

        Vector3 place = hasLeftRing
            && BallAnimation.Find(ball.state.animation) is { ReboundEvent: { } falls } flight
            ? flight.GetPosition(falls.time + AIControlUtil.UntilCaught).YZero()
            : AIControlUtil.Rim;
        if (place != _comesDownAt)
        {
            _comesDownAt = place;
            _turn = CountNearer(place);
        }

        return StayAt(_turn == 0 && place != AIControlUtil.Rim
            ? place
            : AIControlUtil.Rim - (AIControlUtil.ToRim(User) * s_waitingPlaces[_turn]));
    }

    private int CountNearer(Vector3 place)
    {
        int nearer = 0;
        foreach (Character mate in Character.GetAllByTeam(User.team))
        {
            nearer += mate.isAI && mate != User
                && VectorEx.DistanceYZero(mate.position, place) < VectorEx.DistanceYZero(User.position, place) ? 1 : 0;
        }

        return nearer;
    }

    private bool BoxesOut()
    {
        if (!CheckCanVimorTime(lastVimorTime) || ball.state.behaviour != BallBehaviour.ID.SHOOT || rimDistance >= 3
            || !(PlayIfItMayStart(ID.PowerBoxout) || PlayIfItMayStart(ID.VimorChargeRebound)))
        {
            return false;
        }

        lastVimorTime = now;
        return true;
    }

    private bool Rebounds()
        => CheckCanImmiAction(lastForbidReboundTime) && DeepLearningAIController.CanRebound(User)
            && Dares(config.Rebound_probability, ref lastForbidReboundTime)
            && (PlayIfItMayStart(ID.VimorTabDunk) || SlapsOut() || PlayIfItMayStart(ID.PowerRebound) || Play(ID.TipIn)
                || Play(ID.TabDunk) || Play(ID.Rebound));

    private bool Dives()
        => CheckCanImmiAction(lastForbidDivingcatchTime) && ImmeActionDict.ContainsKey(ID.Divingcatch)
            && DeepLearningAIController.CanDivingcatch(User)
            && Dares(config.Divingcatch_probability, ref lastForbidDivingcatchTime)
            && (PlayIfItMayStart(ID.DivingSmash) || Play(ID.Divingcatch));

    /// <summary>Slaps a miss to a team-mate who stands free outside.</summary>
    private bool SlapsOut()
        => MayStart(ID.VimorManualChipout)
            && Character.GetAllByTeam(User.team).Find(mate => mate != User
                && IExtractor.GetBaseketDistance(mate) > OutOfTheWay && GetNearestOpponentDistance(mate) > Alone) is { } mate
            && WayTo(mate.position) is Vector3 way
            && Play(RLAction.MakeVimorAction(0.3f, way.X, way.Z));

    /// <summary>
    /// The dash is worth it: an opponent is nearest to a low ball, but not there yet, and not by much.
    /// </summary>
    private bool ShouldTinaVimor()
        => MayStart(ID.VimorDash) && ball.position.Y <= Low && NearestToBall() is { } nearest
            && nearest.team != User.team
            && ToBall(nearest) >= 1 && ToBall(User) <= ToBall(nearest) + 3;

    private bool ShouldMoveForwardBall()
    {
        float height = ball.position.Y;
        if (height > Low && VectorEx.DistanceYZero(ball.position, Define.POS_FREETHROW) <= 1
            && IExtractor.InOrder(User.team)[^1] == User)
        {
            return true;
        }

        return PlayerCount > 1
            ? height < Low && !AIControlUtil.IsGuard(User) && IsNearestFromBall()
            : room > Alone
                || (height <= 1 && Character.GetByTeam(User.opponentTeam) is { } opponent
                    && ToBall(opponent) > ToBall(User));
    }

    /// <summary>
    /// The network has seldom seen a ball that rolled into a corner, and would stand and look at it. A miss that nobody
    /// has touched is still a shot when it lies on the floor.
    /// </summary>
    private bool ShouldFetch()
        => (ball.state.behaviour == BallBehaviour.ID.PHYSICS
                || (ball.state.behaviour == BallBehaviour.ID.SHOOT && ball.isCollidedWithTheGround))
            && now - ball.state.time > LeftLying && CountNearer(ball.position) == 0;

    private bool IsNearestFromBall() => NearestToBall() == User;
}
