using System.Numerics;
using Sideline;

/// <summary>Looks for a tagged object in a cone ahead, and bends its body's flight toward it, never faster.</summary>
public abstract class SmartMissile<RgbdType, VecType> : SmartMissile
    where RgbdType : Component
    where VecType : struct
{
    private const string Untagged = "Untagged";

    /// <summary>The seconds until it destroys itself; 0 or less for never.</summary>
    public float m_lifeTime = 5;

    public float m_searchRange = 10;

    /// <summary>The whole opening of the cone, in degrees.</summary>
    public int m_searchAngle = 90;

    /// <summary>Whether it gives up a target that leaves the cone or is no nearer than when it was found.</summary>
    public bool m_canLooseTarget = true;

    /// <summary>The metres a second toward the target that each step adds.</summary>
    public float m_guidanceIntensity = 5;

    /// <summary>How much of that it adds, from the edge of its range at 0 to the target at 1.</summary>
    public Curve m_distanceInfluence = Curve.Line(0, 1, 1, 1);

    /// <summary>Where it aims, from the target.</summary>
    public VecType m_targetOffset;

    public string m_targetTag = Untagged;

    // For tools that draw the cone.
    public Color m_zoneColor = new(1, 0, 155 / 255f, 0.1f);
    public Color m_lineColor = new(1, 0, 155 / 255f);
    public bool m_drawSearchZone;

    protected RgbdType m_rigidbody = null!;

    private readonly List<SceneObject> _near = [];
    private Transform? m_target;
    private float m_targetDistance;

    public Signal m_onNewTargetFound { get; } = new();

    public Signal m_onTargetLost { get; } = new();

    public string TargetTag { get => m_targetTag; set => m_targetTag = value; }

    /// <summary>The way that it last steered.</summary>
    public Vector3 m_direction { get; private set; }

    protected abstract Vector3 Velocity { get; set; }

    protected abstract Vector3 TargetOffset { get; }

    /// <summary>What counts of a way, in the space that it flies in.</summary>
    protected virtual Vector3 Seen(Vector3 way) => way;

    /// <summary>Adds what has a collider within its range.</summary>
    protected abstract void Search(List<SceneObject> found);

    protected virtual Transform? findNewTarget()
    {
        _near.Clear();
        Search(_near);
        foreach (SceneObject thing in _near)
        {
            if ((thing.Tag.Length == 0 ? Untagged : thing.Tag) == m_targetTag
                && isWithinRange(thing.Transform.Position))
            {
                m_targetDistance = WayTo(thing.Transform.Position).Length();
                return thing.Transform;
            }
        }

        return null;
    }

    protected virtual bool isWithinRange(Vector3 coordinates)
    {
        Vector3 way = WayTo(coordinates);
        int halfAngle = m_searchAngle / 2;

        // Of a way without length, such as that to itself, the angle is no number, and so within no cone.
        float cosine = Vector3.Dot(Vector3.Normalize(Seen(Transform.Forward)), Vector3.Normalize(way));
        return way.Length() < m_targetDistance
            && float.RadiansToDegrees(MathF.Acos(Math.Clamp(cosine, -1, 1))) < halfAngle;
    }

    protected virtual void goToTarget()
    {
        Vector3 way = m_target == null ? default : WayTo(m_target.Position + TargetOffset);
        float distance = way.Length();
        m_direction = distance == 0 ? way : way / distance * m_distanceInfluence.At(1 - (distance / m_searchRange));
        float speed = Velocity.Length();
        Vector3 bent = Velocity + (m_direction * m_guidanceIntensity);
        Velocity = bent.Length() > speed ? Vector3.Normalize(bent) * speed : bent;
        if (Velocity != Vector3.Zero)
        {
            Transform.Rotation = Angles.Along(Velocity);
        }
    }

    protected override void OnCreated() => m_rigidbody = Get<RgbdType>()
        ?? throw new InvalidOperationException($"A missile needs a {typeof(RgbdType).Name} beside it.");

    protected override void OnStart()
    {
        m_targetDistance = m_searchRange;
        if (m_lifeTime > 0)
        {
            Object.Destroy(m_lifeTime);
        }
    }

    protected override void OnFixedStep()
    {
        if (m_target == null)
        {
            // Also after a target that was destroyed, whose distance must not narrow the search.
            m_targetDistance = m_searchRange;
            m_target = findNewTarget();
            if (m_target != null)
            {
                m_onNewTargetFound.Raise();
            }
        }
        else if (!m_canLooseTarget || isWithinRange(m_target.Position))
        {
            goToTarget();
        }
        else
        {
            m_target = null;
            m_onTargetLost.Raise();
        }
    }

    private Vector3 WayTo(Vector3 point) => Seen(point - Transform.Position);
}
