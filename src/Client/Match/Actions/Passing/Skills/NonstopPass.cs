using System.Numerics;
using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <summary>A pass on its way is sent on with one touch.</summary>
public class NonstopPass : SkillPass
{
    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = [.. Enum.GetValues<Type>().Select(side => new ActionClip(ClipOf(side), side.ToString()))],
    };

    public Type type;

    /// <summary>Where the ball goes, as the passer sees it.</summary>
    public enum Type
    {
        Center = 0,
        Left = 1,
        Right = 2,
        Back = 3,
    }

    public override ID charBehavID => ID.NonstopPass;

    public override ActionClips clips => s_clips;

    /// <summary>The way to where the ball comes from, in degrees.</summary>
    public float predictedSenderYaw => ball.passSender is { } sender ? YawTo(sender.position) : 0;

    /// <summary>The way to the receiver, in degrees.</summary>
    public float predictedReceiverYaw => receiver == null ? 0 : YawTo(receiver.position);

    /// <summary>The way from the receiver, in degrees.</summary>
    public float predictedReversedYaw => receiver == null ? 0 : VectorEx.Yaw(position - receiver.position);

    protected override bool tellsResistance => false;

    public override bool CanBehaviour()
    {
        receiver = aimedPass is { } aimed ? aimed.FindReceiverInGroup(character) : FindReceiver(character);
        if (!IsRangeAvailable())
        {
            return false;
        }

        character.m_fStartPassTime = GameTime.local;
        return (gameManager.isDuringGame || GameModeHelper.isNotMainMode)
            && (ball.state.behaviour == BallBehaviour.ID.OWNED ? ownsBall : ball.state.passReceiver == charID)
            && CheckNextBallState()
            && Character.GetAllByTeam(character.team).Count > 1;
    }

    public override void ProcessSingleBehaviour() => StartNonstopPass(receiver);

    public override void ProcessMultiBehaviour() => StartNonstopPass(receiver);

    public override void OnAnimEnd(string animState)
    {
        state.yaw = predictedReceiverYaw;
        _ = CeremonyOnAnimEnd() || DefaultAnimEnd(animState);
    }

    /// <summary>Whatever its name says, the constant is the longest way.</summary>
    public bool IsRangeAvailable()
        => receiver != null && Vector3.Distance(receiver.position, position) < Define.NONSTOP_PASS_MIN_RANGE;

    public override PassType SelectPassType(
        Character sender, Character receiver, out float receiverAngle, out float distance)
    {
        receiverAngle = VectorEx.Yaw(VectorEx.WorldToLocalPoint(position, character.yaw, receiver.position));
        distance = VectorEx.DistanceYZero(sender.position, receiver.position);
        return PassType.NONSTOPPASS;
    }

    public override string SelectPassAnimation(
        PassType passType, float receiverAngle, int level, ref bool isTurn, Character character, bool longDistance)
    {
        isTurn = false;
        type = IsBetween(Define.NONSTOP_PASS_LEFT_MIN_ANGLE, Define.NONSTOP_PASS_LEFT_MAX_ANGLE) ? Type.Left
            : IsBetween(Define.NONSTOP_PASS_RIGHT_MIN_ANGLE, Define.NONSTOP_PASS_RIGHT_MAX_ANGLE) ? Type.Right
            : Type.Back;
        animationInventory.SetCategory(type.ToString());
        return ClipOf(type);

        bool IsBetween(float min, float max) => receiverAngle > min && receiverAngle < max;
    }

    public void StartNonstopPass(Character? receiver)
    {
        if (!server || receiver == null)
        {
            return;
        }

        PassData pass = GetPassData(receiver);
        BeginThrow(
            pass, receiver, type == Type.Back ? predictedReversedYaw : predictedSenderYaw, animationInventory.name);
        Throw(pass, receiver);
    }

    protected override PassData FlightOf(CharacterState record)
        => base.FlightOf(record) with { startPos = BallAt(record, CharAnimEvents.ballOut), isLongPass = false };

    private static string ClipOf(Type side) => $"pass_nonstop_{side.ToString().ToLowerInvariant()}";
}
