using System.Numerics;

namespace Zanra;

/// <summary>The lifted dunker gives the ball to the partner who has lifted him.</summary>
public class CoupleLiftDunkPass : DunkFakePass
{
    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = [new("couple_liftdunk_pass", "dunkfakepass")],
    };

    /// <summary>The team had a <see cref="partner"/> when the action was set up.</summary>
    public bool couple;
    public Character? partner;

    public override ID charBehavID => ID.CoupleLiftDunkPass;

    public override ActionClips clips => s_clips;

    public override Vec3? characterStateRootAnimScale => Vector3.One;

    public override bool Initialize()
    {
        couple = Define.IsCouple(character, out partner, Define.VIMOR_LIFT_DUNK_CHARACTER_ID);
        return base.Initialize();
    }

    public override bool CanBehaviour() => couple;

    public override Character? FindReceiver(Character passer) => partner;

    protected override string ClipToward(float receiverAngle) => animationInventory.name;
}
