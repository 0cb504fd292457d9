using Sideline;

namespace Zanra;

/// <summary>
/// The jump shot, the ball holder's shot from anywhere. Where a more special shot is possible it gives way to that one.
/// Until its animation's "cancel" event, input can turn it into a fake, a pass or a double clutch.
/// </summary>
public partial class Shoot : CharacterBehaviour
{
    /// <summary>Seconds from the start until a fake takes the shot back.</summary>
    public const float SHOOT_CANCEL_TIME = 0.15f;

    /// <summary>Fakes in a row.</summary>
    public const int FAKE_COUNT = 3;

    /// <summary>How fast a shooter turns to the rim, in degrees a second.</summary>
    private const float TurnSpeed = 720;

    private const string RangeCategory = "range_shoot";
    private const string NearCategory = "near_shot";
    private const string BottomCategory = "bottom_shot";
    private const string FarCategory = "far_jumpshot";

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items =
        [
            new("jumpshot", RangeCategory) { Events = [CharAnimEvents.cancel] },
            new("jumpshot_near", NearCategory) { Events = [CharAnimEvents.cancel] },
            new("bottom_shot", BottomCategory),
            new("jumpshot", FarCategory),
        ],
    };

    /// <summary>What a press of the shoot button may mean instead, the most special first.</summary>
    private static readonly ID[] s_specialShots =
        [ID.Floater, ID.PostupFadeaway, ID.HookShot, ID.Fadeaway, ID.ThreePointFadeaway, ID.JumpShotSide];

    /// <summary>When a fake takes the shot back, on the match clock; 0 once it has.</summary>
    public float m_fCancaleBroadTime;

    /// <summary>Until when the shot can be faked.</summary>
    public float m_fShootFakeTime;

    /// <summary>When the shot can no longer become another one.</summary>
    public float m_fSwitchingTime;

    /// <summary>The shooter stands right under the rim.</summary>
    public bool Bottomshot;

    public Cheat cheat;

    /// <summary>When the shooter has turned to the rim.</summary>
    public float shotTime;

    /// <summary>Until when the ball's authority takes the shot back.</summary>
    public float cancelTime;

    public Mode mode;

    /// <summary>Fakes made in a row while the ball stayed in the same hands.</summary>
    public int shootFakeCount;

    public float ballOutWithoutGameTime;
    public bool isThreePoint;

    /// <summary>The way to the rim when the shot began.</summary>
    public float yaw;

    private bool _forceToSuccess;

    /// <summary>What the running shot turns into.</summary>
    public enum Mode
    {
        None = 0,
        Shoot = 1,
        FakePass = 2,
        FakeShoot = 3,
        FocuseThreeShoot = 4,
        DoubleClutchJumpshot = 5,
    }

    /// <summary>For testing: how every shot ends.</summary>
    public enum Cheat
    {
        None = 0,
        Fail = 1,
        Success = 2,
    }

    public enum PendingState
    {
        None = 0,
        Pending = 1,
    }

    public enum Type
    {
        Bottomshot = 0,
    }

    public override ID charBehavID => ID.Shoot;

    public override ActionClips clips => s_clips;

    public virtual string anim => "jumpshot";

    public virtual bool forceToSuccess
    {
        get => _forceToSuccess;
        set => _forceToSuccess = value;
    }

    /// <summary>The character is catching a pass that leaves him the time for a quick shot.</summary>
    protected bool isCatchingShortPass
        => state.behaviour == ID.Receive && ball.Find(BallBehaviour.ID.PASS) is not { isLongPass: true };

    /// <summary>The ordinary jump shot rather than one that derives from it.</summary>
    private bool isJumpShot => charBehavID == ID.Shoot;

    public override bool CanBehaviour()
    {
        if (state.behaviour == ID.DribbleCollision
            && character.IsClipPlaying(state.motionstate, character.m_fStartAniTime))
        {
            return false;
        }

        if (!ownsBall || state.behaviour is ID.Shoot or ID.FocusThreepointShot)
        {
            return false;
        }

        m_fShootFakeTime = 0;
        m_fSwitchingTime = 0;
        cancelTime = 0;
        return gameManager.state.behaviour != GameBehaviour.ID.BallClear && mayAttack && !CheckFocusThreepointShot();
    }

    public override void ProcessSingleBehaviour() => StartJumpShot();

    public override void ProcessMultiBehaviour() => StartJumpShot();

    public override float CalculateProbability() => cheat switch
    {
        Cheat.Success => 100,
        Cheat.Fail => 0,
        _ => forceToSuccess ? 100 : base.CalculateProbability(),
    };

    public override void OnAnimEnd(string animState)
    {
        Bottomshot = false;
        if (!(server && animState == animationInventory.name && CeremonyOnAnimEnd()))
        {
            Try(ID.CharacterMove);
        }
    }

    /// <summary>Near or far, by the distance to the rim; also notes whether the shooter is right under it.</summary>
    public BallBehaviour.Type FindType()
    {
        float distance = distanceBetweenCharacterAndRim;
        Bottomshot = Stage.Current.IsInsideBottomZone(distance);
        return Stage.Current.IsInsideNearZone(distance)
            ? BallBehaviour.Type.NEAR_SHOT
            : BallBehaviour.Type.RANGE_SHOOT;
    }

    public string TypeToStringLower(BallBehaviour.Type type) => type switch
    {
        BallBehaviour.Type.RANGE_SHOOT => RangeCategory,
        BallBehaviour.Type.NEAR_SHOT => NearCategory,
        _ => type.ToString().ToLowerInvariant(),
    };

    /// <summary>Where the focused three-point shot is thrown from.</summary>
    public bool IsInRange() => distanceBetweenCharacterAndRim is >= 6.75f and <= 8.25f;

    /// <summary>
    /// Steered to the rim from behind the line, the player wants the focused shot, whether it may start or not.
    /// </summary>
    public bool CheckFocusThreepointShot()
    {
        if (!server || skill.GetZanraBehaviour(ID.FocusThreepointShot) == null || !IsInRange()
            || !character.IsThreePoint() || moveInput.LengthSquared() < 0.1f
            || VectorEx.Angle2(moveInput, Stage.Current.ToRim(position)) > Define.ANGLE)
        {
            return false;
        }

        mode = Mode.FocuseThreeShoot;
        Try(ID.FocusThreepointShot);
        mode = Mode.None;
        return true;
    }

    protected override void OnEnabled() => Bottomshot = false;

    protected override void OnDisabled()
    {
        if (mode != Mode.FakeShoot)
        {
            shootFakeCount = 0;
        }

        mode = Mode.None;
    }
}
