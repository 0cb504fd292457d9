using System.Numerics;
using ScaleOption = Zanra.AnimationInventory.ScaleOption;

namespace Zanra;

/// <summary>A dunker who has left the floor hands the ball off, just short of the rim.</summary>
public class DunkFakePass : MidMovePass
{
    private const string Left = "left";
    private const string Right = "right";
    private const string Back = "back";

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = [new("dunkfakepass_left", Left), new("dunkfakepass_right", Right), new("dunkfakepass_back", Back)],
    };

    public override ID charBehavID => ID.DunkFakePass;

    public override ActionClips clips => s_clips;

    public override bool AdditionalCondition(float distance) => distance > Define.DISTANCE_DUNK_FAKE_PASS;

    public override void CheckMovePass() => m_bIsMovePass = false;

    public override Vec3? GetRootAnimScale()
    {
        Vector3 scale = server
            ? FitToRim()
            : animationInventory.CalcScaleValueWithOutEvent(
                state.targetPosition.OrZero(),
                new Vector3(Define.DUNK_FAKE_PASS_REMOTE_SCALE_VALUE),
                ScaleOption.XYZ,
                false);

        // Whether he is higher or lower than the clip begins, the jump gets flatter.
        float ratio = HeightRatio(state.charanim).Y;
        return scale with { Y = ratio > 1 ? 1 / ratio : ratio };
    }

    protected override string ClipToward(float receiverAngle)
    {
        animationInventory.SetCategory(
            receiverAngle > Define.RIGHT_MIN_DUNK_FAKE_PASS && receiverAngle < Define.RIGHT_MAX_DUNK_FAKE_PASS ? Right
            : receiverAngle > Define.LEFT_MIN_DUNK_FAKE_PASS && receiverAngle < Define.LEFT_MAX_DUNK_FAKE_PASS ? Left
            : Back);
        return animationInventory.name;
    }

    private Vector3 FitToRim()
    {
        Vector3 underRim = rim.Position.YZero();
        Vector3 target = underRim + (VectorEx.Normalize(position.YZero() - underRim) * Define.DUNK_FAKE_PASS_OFFSET);
        animationInventory.CalcLayupYaw(target);
        return animationInventory.CalcScaleValue(
            target, new Vector3(Define.DUNK_FAKE_PASS_SCALE_VALUE), ScaleOption.XZ, false);
    }
}
