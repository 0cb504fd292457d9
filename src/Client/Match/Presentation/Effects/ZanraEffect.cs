using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The first object of an effect: keeps it at its anchor, turns it, and puts it away when it is over.
/// </summary>
public sealed class ZanraEffect : Component
{
    /// <summary>A driver turns into his way first.</summary>
    private const float DriveinDelay = 0.15f;

    /// <summary>Seconds until a sign begins to leave; 0 for the length of its animator's state.</summary>
    public float aniduration;

    /// <summary>Whether a sign that lives in the world stays with its anchor.</summary>
    public bool followTarget;

    /// <summary>Nothing stops the effect, not even the end of an attack.</summary>
    public bool isInfinite;

    public Root root;
    public Space space;

    /// <summary>Metres from the anchor, with z toward the camera.</summary>
    public Vector3 offset;

    /// <summary>Whether the effect turns: as the ball's player faces, unless a direction is chosen below.</summary>
    public bool isRotate;

    public bool isRotateOnce;
    public bool usePassDirection;
    public bool useRimDirection;
    public bool isUIStateEffect;
    public EffectType effectType;

    private readonly List<ParticleSystem> particles = [];
    private Animator? m_animator;
    private Transform? characterTransform;
    private bool aniStart;
    private bool isRotated;
    private float aniEndTime;

    /// <summary>The part of its owner that an effect hangs on.</summary>
    public enum Root
    {
        Default = 0,
        Ground = 1,
        Head = 2,
        Spine2 = 3,
        LThigh = 4,
        LCalf = 5,
        RThigh = 6,
        RCalf = 7,
        Ball = 8,
        RHand = 9,
        LHand = 10,
        LClavicle = 11,
        RClavicle = 12,
        LUpperArm = 13,
        RUpperArm = 14,
        Pelvis = 15,
    }

    /// <summary>Whether an effect moves with its anchor, or only begins there.</summary>
    public enum Space
    {
        Local = 0,
        World = 1,
    }

    public enum EffectType
    {
        Default = 0,

        /// <summary>A sign, which is never turned.</summary>
        UIState = 1,
    }

    /// <summary>Where an effect belongs that hangs on its anchor.</summary>
    public Vector3 GetPosition() => Beside(Object.Parent?.Transform);

    /// <summary>Where an effect belongs that lives in the world. It keeps the first anchor that it is given.</summary>
    public Vector3 GetPosition(Transform? anchor) => Beside(characterTransform = characterTransform.OrNull() ?? anchor);

    public void ManualUpdate()
    {
        if (isRotate)
        {
            Rotate();
        }

        bool isBetweenAttacks = GameManager.Instance?.state.behaviour == GameBehaviour.ID.AttackReady;
        if (!FollowParticles() || (isBetweenAttacks && !isInfinite))
        {
            Object.Active = false;
            return;
        }

        if (followTarget && effectType == EffectType.UIState)
        {
            Transform.Position = GetPosition(null);
        }

        AnimatorOff();
    }

    public void Rotate()
    {
        if ((isRotateOnce && isRotated) || effectType == EffectType.UIState)
        {
            return;
        }

        if (useRimDirection)
        {
            TurnToward(Stage.Current.rim.Position);
        }
        else if (Ball.Instance?.state is not { } ball || Character.GetByID(ball.charID) is not { } player)
        {
            return;
        }
        else if (usePassDirection)
        {
            if (ball.behaviour == BallBehaviour.ID.PASS && Character.GetByID(ball.passReceiver) is { } receiver)
            {
                TurnToward(receiver.Transform.Position);
            }
        }
        else if (player.state.behaviour == CharacterBehaviour.ID.Drivein)
        {
            Run(StartDrivein_FX(player));
        }
        else
        {
            Transform.Rotation = player.Transform.Rotation;
        }

        isRotated = true;
    }

    public IEnumerator StartDrivein_FX(Character character)
    {
        yield return Wait.Seconds(DriveinDelay);
        if (!character.IsDestroyed)
        {
            Transform.Rotation = character.Transform.Rotation;
        }
    }

    /// <summary>Tells a sign to leave when its time is up, and puts it away as much later.</summary>
    public void AnimatorOff()
    {
        if (m_animator.OrNull() is not { Object.Parent: { } carrier } animator || Get<UISliderAnimation>() is not null)
        {
            return;
        }

        if (!aniStart)
        {
            aniStart = true;
            aniEndTime = GameTime.local + (aniduration == 0 ? animator.CurrentState().Length : aniduration);
        }

        if (aniEndTime <= GameTime.local)
        {
            aniStart = false;
            animator.SetBool("outani", true);
            if (EndAnimationDone())
            {
                carrier.Active = false;
            }
        }
    }

    public bool EndAnimationDone() => m_animator.OrNull()?.CurrentState()
        is { Name: "ui_state_shock_out_Ani_00" } or { Name: "ui_state_out_Ani_00", NormalizedTime: >= 0.99f };

    protected override void OnCreated()
    {
        m_animator = Object.GetInChildren<Animator>(inactiveToo: true);
        Object.GetAllInChildren(particles, inactiveToo: true);
        if (Get<ParticleSystem>() is not null)
        {
            particles.RemoveAll(system => system.Object != Object);
        }
    }

    protected override void OnEnabled()
    {
        aniStart = false;
        isRotated = false;
        if (characterTransform.OrNull() is not null && space == Space.World)
        {
            Vector3 place = GetPosition(null);
            Transform.Position = root == Root.Ground ? place.YZero() : place;
        }

        foreach (ParticleSystem system in particles)
        {
            if (system is { IsDestroyed: false, IsPlaying: false })
            {
                system.Play();
            }
        }

        ManualUpdate();
    }

    protected override void OnFrame() => ManualUpdate();

    /// <summary>Keeps particles that move with their anchor before the camera. False once all have died.</summary>
    private bool FollowParticles()
    {
        bool isAlive = particles.Count == 0;
        bool isCarried = false;
        foreach (ParticleSystem system in particles)
        {
            if (system is { IsDestroyed: false, IsPlaying: true })
            {
                isAlive = true;
                isCarried |= system.IsLocal;
            }
        }

        if (isCarried && space == Space.Local)
        {
            Transform.Position = GetPosition();
        }

        return isAlive;
    }

    private Vector3 Beside(Transform? anchor)
    {
        if (anchor is null)
        {
            return Vector3.Zero;
        }

        Vector3 place = anchor.Position;
        return CameraManager.Instance?.current is { } camera
            ? place + VectorEx.LocalToWorldVector(VectorEx.Yaw(camera.Transform.Position - place), offset)
            : place;
    }

    private void TurnToward(Vector3 target)
    {
        float angle = VectorEx.SignedAngle(Transform.Forward.YZero(), (target - Transform.Position).YZero());
        Transform.Rotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(angle));
    }
}
