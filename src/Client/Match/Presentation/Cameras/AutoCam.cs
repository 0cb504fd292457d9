using System.Numerics;
using Sideline;

/// <summary>A rig that eases after somebody and turns as he turns. Its camera child films him.</summary>
[StepOrder(Zanra.MatchStep.Cameras)]
public partial class AutoCam : Component
{
    /// <summary>The share of the remaining way that it goes in a second.</summary>
    public float m_MoveSpeed = 3;

    /// <summary>The share of the remaining turn that it makes in a second.</summary>
    public float m_TurnSpeed = 1;

    /// <summary>The camera child's place.</summary>
    public Transform? m_Cam;

    /// <summary>Moves the camera child, where it has movements of its own.</summary>
    public Animator? m_animator;

    /// <summary>What the camera does while it films a celebration: the states of its animator.</summary>
    public enum Shot
    {
        /// <summary>It stands and zooms.</summary>
        None = 0,

        /// <summary>From his shoes up to over his head.</summary>
        Rise = 1,

        /// <summary>Past him, from the side.</summary>
        Swing = 2,

        /// <summary>Down to him from high above.</summary>
        Crane = 3,

        /// <summary>Straight at him, from far away and low.</summary>
        Push = 4,
    }

    public Transform? Target { get; private set; }

    public virtual void SetTarget(Transform? newTransform) => Target = newTransform;

    /// <summary>Shows or hides the rig's camera.</summary>
    /// <param name="value">Whether it films.</param>
    /// <param name="trigger">The camera's movement; empty for none.</param>
    /// <param name="newTransform">Whom to film; the one that it follows already if nobody is named.</param>
    public void SetActive(bool value, string? trigger, Transform? newTransform)
    {
        if (!value || newTransform != null)
        {
            SetTarget(value ? newTransform : null);
        }

        if (m_Cam.OrNull()?.Object is { } filming && filming.Active != value)
        {
            // It may still be on its way to him.
            Transform.Position = Target.OrNull()?.Position ?? Transform.Position;
            filming.Active = value;
        }

        if (m_animator.OrNull() is { IsInitialized: true } animator)
        {
            animator.Play(string.IsNullOrEmpty(trigger) ? nameof(Shot.None) : trigger);
        }
    }

    protected override void OnCreated()
    {
        m_Cam ??= Object.GetInChildren<Camera>(inactiveToo: true)?.Transform;
        m_animator = m_Cam.OrNull()?.Get<Animator>();
    }

    protected override void OnFrame()
    {
        if (Target == null)
        {
            return;
        }

        Transform.Position = Vector3.Lerp(Transform.Position, Target.Position, Share(m_MoveSpeed));
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Target.Rotation, Share(m_TurnSpeed));
    }

    private static float Share(float speed) => MathF.Min(1, speed * Time.Delta);
}
