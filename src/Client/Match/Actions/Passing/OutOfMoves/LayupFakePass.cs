using System.Numerics;
using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <summary>A layup near the rim ends in a pass to the nearest team-mate.</summary>
public class LayupFakePass : ShotEndingPass
{
    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.ballOut],
        Items = ["pass_layup"],
    };

    public override ID charBehavID => ID.LayupFakePass;

    public override ActionClips clips => s_clips;

    protected override PassType passType => PassType.CHEST;

    protected override string flightEnding => "";

    public override bool CanBehaviour()
    {
        if (!ownsBall || distanceBetweenCharacterAndRim > Define.LAYUP_FAKE_PASS_RIM_DISTANCE)
        {
            return false;
        }

        receiver = FindReceiver(character);
        if (receiver == null)
        {
            return false;
        }

        float angle = VectorEx.SignedAngle(Stage.Current.ToRim(position), (receiver.position - position).YZero());
        animationInventory.SetCategory(charBehavID.ToString(), isLeft: angle < 0);
        return true;
    }

    public override void ProcessSingleBehaviour()
    {
        if (server && receiver != null)
        {
            PassData pass = BeginOutOfShot(receiver);
            state.rootAnimScale = GetRootAnimScale();
            state.collision = false;
            Throw(pass, receiver);
        }
    }

    public override void ProcessMultiBehaviour() => ProcessSingleBehaviour();

    public override Vec3? GetRootAnimScale() => Vector3.One;

    public override void OnAnimEnd(string animState) => _ = server && KeepOrRunOn();

    public override Character? FindReceiver(Character passer)
        => FindReceiverBy(
            passer,
            mate => VectorEx.DistanceYZero(mate.position, passer.position) <= Define.LAYUP_FAKE_PASS_RECEIVER_DISTANCE,
            limit: Define.LAYUP_FAKE_PASS_RECEIVER_DISTANCE,
            mate => Vector3.Distance(mate.position, passer.position));

    public override PassData GetPassData(Character receiver)
        => DescribePass(
            animationInventory.name, FindBallAnimation(0, passType), passType, position, yawToRim);
}
