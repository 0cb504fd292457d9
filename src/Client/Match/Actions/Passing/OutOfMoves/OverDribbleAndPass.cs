using System.Numerics;
using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <summary>The pass out of the swerving dunk, to a team-mate who runs free.</summary>
public class OverDribbleAndPass : Pass
{
    /// <summary>The squared tilt from which the stick of the dunker chooses the receiver.</summary>
    private const float AimedTilt = 0.1f;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items =
        [
            new("overdribbleanddunk_pass_left", nameof(Direction.Left)),
            new("overdribbleanddunk_pass_right", nameof(Direction.Right)),
            new("overdribbleanddunk_pass_back", nameof(Direction.Back)),
        ],
    };

    private Character? _passTarget;

    /// <summary>How far to the right of the rim the receiver is, in degrees.</summary>
    private float _yawToPassTarget;

    public enum Direction
    {
        Left = 0,
        Right = 1,
        Back = 2,
    }

    public override ID charBehavID => ID.OverDribbleAndPass;

    public override ActionClips clips => s_clips;

    public override Vec3? characterStateRootAnimScale => HeightRatio(state.charanim);

    public override void SetAnimationInventory(bool reset = false) => FillInventory(clips);

    public override bool CanBehaviour()
    {
        _passTarget = FindPassTarget();
        return _passTarget != null && base.CanBehaviour();
    }

    public override void ProcessSingleBehaviour()
    {
        SendShootCancel();
        StartPass(_passTarget);
    }

    public override void ProcessMultiBehaviour() => ProcessSingleBehaviour();

    public override void OnAnimEnd(string animState) => KeepOrRunOn();

    /// <summary>The team-mate nearest to where the dunker's stick pointed; without that, the nearest.</summary>
    public Character? FindPassTarget()
    {
        Vector3 aim = skill.GetZanraBehaviour<OverdribbleAndDunk>()?.cancelInputDirection ?? Vector3.Zero;
        Character? best = null;
        float least = float.MaxValue;
        foreach (Character mate in Character.GetAllByTeam(character.team))
        {
            Vector3 way = (mate.position - position).YZero();
            float score = aim.LengthSquared() > AimedTilt ? VectorEx.Angle2(aim, way) : way.Length();
            if (mate != character && mate.state.behaviour == ID.CharacterMove
                && way.Length() <= Define.OverdribbleAndDunkPassRange && score < least)
            {
                (best, least) = (mate, score);
                _yawToPassTarget = VectorEx.SignedAngle(Stage.Current.ToRim(position), way);
            }
        }

        return best;
    }

    public void SendShootCancel() => CancelShot();

    public override PassData GetPassData(Character receiver)
    {
        Direction side = _yawToPassTarget >= 0
            ? _yawToPassTarget < Define.OverDribbleAndPassRightYawLimit ? Direction.Right : Direction.Back
            : _yawToPassTarget > Define.OverDribbleAndPassLeftYawLimit ? Direction.Left : Direction.Back;
        animationInventory.SetCategory(side.ToString());
        float yaw = animationInventory.CalcYaw(rim.Position);
        return DescribePass(animationInventory.name, FlightTo(receiver).Flight, PassType.CHEST, position.YZero(), yaw) with
        {
            level = 0,
        };
    }

    protected override (PassType Type, string Flight, bool IsLong) FlightTo(Character receiver) => (
        PassType.CHEST,
        FindBallAnimation(VectorEx.DistanceYZero(position, receiver.position), PassType.CHEST),
        false);

    /// <inheritdoc cref="MidMovePass.FlightOf"/>
    protected override PassData FlightOf(CharacterState record)
        => base.FlightOf(record) with { startPos = BallAt(record, CharAnimEvents.ballOut) };
}
