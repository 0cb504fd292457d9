using System.Numerics;

namespace Zanra;

/// <content>The beginning of a layup: its outcome, its flight, and a run that ends where the flight begins.</content>
public partial class Layup
{
    private static readonly Vector3 s_stretch = new(2);

    public override void ProcessSingleBehaviour()
    {
        if (BeginLayup())
        {
            state.ballPos = BallAt(state, CharAnimEvents.ballOut);
            Announce();
            Resolve(state);
        }
    }

    public override void ProcessMultiBehaviour()
    {
        if (BeginLayup())
        {
            character.m_vOldPos = position;
            character.m_vRootAniScale = state.rootAnimScale.OrZero();
            AnnounceShot(BallAt(state, CharAnimEvents.ballOut), animationInventory.GetRootPositionInWorld());
        }
    }

    public override void Resolve(CharacterState record)
    {
        // In single play the start has rolled already, because it fits the run to the flight.
        BallAnimation? flight = GameModeHelper.singlePlay ? ballAnim : Roll(out _);
        if (flight is not null)
        {
            SendDecidedShot(
                BallBehaviour.GetLayupType(isNear),
                flight,
                flight.goalIn,
                ballOutAt: TimeOf(record, CharAnimEvents.ballOut),
                ballOutPosition: BallAt(record, CharAnimEvents.ballOut));
            ReportStyleShot(flight.goalIn, flight);
        }
    }

    public override Vec3? GetRootAnimScale()
    {
        BallAnimation? flight = server ? ballAnim : FindReceivedFlight(ID.Layup);
        if (flight is null && !server)
        {
            return state.rootAnimScale;
        }

        float offset = isNear ? Define.LAYUP_SCALE_NEAR_DIST : Define.LAYUP_SCALE_FAR_DIST;
        return animationInventory.CalcScaleValue(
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

    /// <summary>Rolls the outcome and finds a flight for it.</summary>
    private BallAnimation? Roll(out float percent)
    {
        percent = GetShootPercent();
        return BallAnimation.Find(
            BallBehaviour.GetLayupType(isNear), (int)stat.level, position, RollGoal(percent), percent);
    }

    /// <summary>Finds a flight, without which there is no layup, and writes a run that ends where it begins.</summary>
    private bool BeginLayup()
    {
        if (!mayAttack || !server)
        {
            return false;
        }

        Type category = (isBigMan, isNear) switch
        {
            (true, false) => Type.layupshotbig,
            (true, true) => Type.layupshot_big_near,
            (false, false) => Type.layupshotsmall,
            (false, true) => Type.layupshot_near,
        };
        animationInventory.SetCategory(category.ToString(), yawToRim > 0);

        // What the layup's style adds counts for its own roll.
        state.vimorStyle = animationInventory.vimorStyle;
        ballAnim = Roll(out float percent);
        if (ballAnim is null)
        {
            return false;
        }

        mode = Mode.Layup;
        cancelTime = GameTime.local + animationInventory.cancelTime;
        BeginClip(position.YZero(), yawToRim);
        state.rootAnimScale = GetRootAnimScale();
        state.shootpercent = percent;
        state.collision = false;
        return true;
    }
}
