using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The dunk of a player under the board who pulls the stick toward the court. He faces the baseline, and his jump is
/// stretched sideways and backward until the ball meets the rim.
/// </summary>
public class UnderBasketDunk : CharacterBehaviour
{
    /// <summary>Degrees between the stick and the way to the baseline.</summary>
    public const float MOVE_INPUT_MIN_ANGLE = 135;
    public const float MOVE_INPUT_MAX_ANGLE = 180;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = [new("underbasketdunk") { HasLevel2 = true }],
    };

    public override ID charBehavID => ID.UnderBasketDunk;

    public override ActionClips clips => s_clips;

    public override bool isOffered => CanBehaviour();

    public override bool CanBehaviour()
    {
        Vector3 below = rim.Position.YZero();
        (float radius, float angle) = (Define.UNDER_BASKET_DUNK_SUB_RADIUS, Define.UNDER_BASKET_DUNK_SUB_ANGLE);
        if (DebugUI.isOn)
        {
            DebugUI.CircularSector("under basket dunk value", below, radius, angle, 0);
            DebugUI.CircularSector("under basket dunk distance", below, Define.UNDER_BASKET_DUNK_RANGE, 360, 0);
        }

        bool isUnder = VectorEx.PointInArc(below, radius, angle, 0, position.YZero())
            || distanceBetweenCharacterAndRim <= Define.UNDER_BASKET_DUNK_RANGE;
        return isUnder && moveInput != default
            && VectorEx.Angle2(moveInput, Vector3.UnitZ) is >= MOVE_INPUT_MIN_ANGLE and <= MOVE_INPUT_MAX_ANGLE;
    }

    public override void ProcessSingleBehaviour() => StartUnderBasketDunk();

    public override void ProcessMultiBehaviour() => StartUnderBasketDunk();

    public override void Resolve(CharacterState record)
    {
        record.shootpercent = GetShootPercent();
        bool goalIn = RollGoal(record.shootpercent);
        if (RequestDunk(record, goalIn, record.shootpercent) is { } flight)
        {
            ReportStyleShot(goalIn, flight);
        }
    }

    /// <summary>The chance that it goes in, in percent.</summary>
    public virtual float GetShootPercent()
        => ShootPercentWith(MentorBehaviour.ID.NearDunkPrb, MentorBehaviour.ID.NearDunkAbs);

    public override Vec3? GetRootAnimScale()
    {
        GetWorldBallPos(animationInventory.name, position, out Vector3 scale, out _);
        return scale;
    }

    public override void OnAnimEvent(string evt)
    {
        if (evt == CharAnimEvents.ballOut && server && isWatched)
        {
            ShakeHands();
        }
    }

    public override void OnAnimEnd(string animState)
    {
        if (server)
        {
            character.m_fEndDunkTime = GameTime.local;
            base.OnAnimEnd(animState);
        }
    }

    public override void OnCharacterCollision(Character other)
        => skill.GetZanraBehaviour<Dunk>()?.OnCharacterCollision(other);

    public override void OnBegun() => CallOut(MCU.Voice.Type.OneHanded);

    private void StartUnderBasketDunk()
    {
        GetWorldBallPos(animationInventory.name, position, out Vector3 scale, out float yaw);
        BeginClip(position.YZero(), yaw);
        state.rootAnimScale = scale;
        state.collision = false;
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
            animationInventory.SetStateCategory();
            character.m_fStartShootingTime = GameTime.local;
            state.targetPosition = GetMoveStopPosition();
            SendState();
            NotifyStateChanged(false);
        }
        else
        {
            AnnounceShot(ballOut: rim.Position, takeOff: rim.Position);
        }

        animationInventory.Reset();
    }

    /// <summary>Where the ball leaves the hands in a clip that begins at a place and is stretched to the rim.</summary>
    private Vector3 GetWorldBallPos(string animationName, Vector3 place, out Vector3 scale, out float yaw)
    {
        yaw = animationInventory.CalcYaw(Vector3.UnitZ, Vector3.Zero);
        CharacterAnimation.Event? release = AnimEvent(animationName, CharAnimEvents.ballOut);
        Vector3 root = release?.rootPosition ?? Vector3.Zero;
        Vector3 hands = release?.ballPosition ?? Vector3.Zero;
        Vector3 way = VectorEx.WorldToLocalPoint(place, yaw, rim.Position) - hands;
        scale = new Vector3(Ratio(way.X, root.X), Ratio(way.Y, root.Y), Ratio(way.Z, root.Z));
        return VectorEx.LocalToWorldPoint(place, yaw, (root * scale) + hands);

        static float Ratio(float wanted, float made) => made == 0 ? 1 : wanted / made;
    }
}
