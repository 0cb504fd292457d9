using System.Numerics;

namespace Zanra;

/// <content>The beginning of a layup: its outcome, its flight, and a run that ends where the flight begins.</content>
public partial class Layup
{
    private static readonly Vector3 s_stretch = new(2);

    public override void ProcessSingleBehaviour()
    {
        if (!Decide(position, out BallBehaviour.Type flightType, out float percent))
        {
            return;
        }

        Announce(percent);
        state.targetPosition = GetMoveStopPosition();
        CharacterAnimation.Event? release = AnimEvent(animationInventory!.name, "ball_out");
        Vector3 ballOut = BallAt(release, position);
        state.ballPos = ballOut;
        NotifyStateChanged(false);
        cancelTime = GameTime.local + animationInventory.cancelTime;

        SendDecidedShot(flightType, ballAnim!, ballAnim!.goalIn, GetTime() + (release?.time ?? 0), ballOut);
        ReportStyleShot(ballAnim.goalIn, ballAnim);
    }

    public override void ProcessMultiBehaviour()
    {
        if (!Decide(Transform.Position, out _, out float percent))
        {
            return;
        }

        character.m_vOldPos = position;
        Announce(percent);
        character.m_vRootAniScale = state.rootAnimScale.OrZero();
        state.shootmarked = stat.shootMarked;
        CharacterAnimation.Event? release = AnimEvent(animationInventory!.name, "ball_out");
        state.ballPos = BallAt(release, Transform.Position);
        state.shootfutureposition = animationInventory.GetRootPositionInWorld();
        character.CharacterStopNow();
        NoteBallOut(release?.time ?? 0);
        state.targetPosition = GetMoveStopPosition();
        animationInventory.SetStateCategory();
        SendState();
        NotifyStateChanged(false);
        cancelTime = GameTime.local + animationInventory.cancelTime;
    }

    public override Vec3? GetRootAnimScale()
    {
        BallAnimation? flight = server ? ballAnim : FindReceivedFlight();
        if (flight is null && !server)
        {
            return state.rootAnimScale;
        }

        float offset = isNear ? Define.LAYUP_SCALE_NEAR_DIST : Define.LAYUP_SCALE_FAR_DIST;
        return animationInventory!.CalcScaleValue(
            GetLayupTargetPosition(flight, offset), s_stretch, AnimationInventory.ScaleOption.YZ, true);
    }

    /// <summary>Where the ball leaves the hand: so far in front of the rim, as high as the flight begins.</summary>
    public Vector3 GetLayupTargetPosition(BallAnimation? flight, float offset)
    {
        Vector3 target = position;
        if (offset < distanceBetweenCharacterAndRim)
        {
            Vector3 below = rim.Position.YZero();
            target = below + (VectorEx.Normalize(position.YZero() - below) * offset);
        }

        return target with { Y = flight?.startPosition.Y ?? rim.Position.Y };
    }

    /// <summary>Rolls the outcome and finds its flight, without which there is no layup; then chooses the animation.</summary>
    private bool Decide(Vector3 place, out BallBehaviour.Type flightType, out float percent)
    {
        flightType = BallBehaviour.GetLayupType(isNear);
        percent = 0;
        if (!mayAttack || !server)
        {
            return false;
        }

        percent = GetShootPercent();
        ballAnim = BallAnimation.Find(flightType, (int)stat.level, place, RandomEx.Percent(percent), percent);
        if (ballAnim is null)
        {
            return false;
        }

        mode = Mode.Layup;
        Type category = (isBigMan, isNear) switch
        {
            (true, false) => Type.layupshotbig,
            (true, true) => Type.layupshot_big_near,
            (false, false) => Type.layupshotsmall,
            (false, true) => Type.layupshot_near,
        };
        animationInventory!.SetCategory(category.ToString(), VectorEx.Yaw(rim.Position - place) > 0);
        return true;
    }

    private void Announce(float percent)
    {
        BeginStateAtRest(position.YZero(), VectorEx.Yaw(Stage.Current.ToRim(position)));
        state.rootAnimScale = GetRootAnimScale();
        ShowInventoryItem();
        state.shootpercent = percent;
        state.collision = false;
    }

    private Vector3 BallAt(CharacterAnimation.Event? release, Vector3 pivot)
        => VectorEx.LocalToWorldPoint(
            pivot.YZero(),
            state.yaw,
            release?.ballPositionAnimSpaceWithScale(state.rootAnimScale ?? Vector3.One) ?? Vector3.Zero);

    /// <summary>The flight of a layup that is played elsewhere, as the ball has it or is about to get it.</summary>
    private BallAnimation? FindReceivedFlight()
        => IsLayup(ball.state) ? BallAnimation.Find(ball.state.animation)
            : ball.nextState is { } next && IsLayup(next) ? BallAnimation.Find(next.animation)
            : null;

    private static bool IsLayup(BallState flight)
        => flight.behaviour == BallBehaviour.ID.SHOOT && flight.charBehaviour == ID.Layup;
}
