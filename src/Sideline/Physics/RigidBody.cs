using System.Numerics;

namespace Sideline;

/// <summary>
/// Lets an object with a <see cref="SphereCollider"/> fly, bounce and roll by itself at the beginning of every frame,
/// before anybody looks where it is. A kinematic body moves only as it is told, but triggers notice it too.
/// </summary>
[StepOrder(-1000)]
public sealed class RigidBody : Component
{
    private SphereCollider _shape = null!;
    private BallSimulator _simulator = null!;
    private BodyContacts _contacts = null!;

    /// <summary>What an impulse is divided by.</summary>
    public float Mass { get; set; } = 1;

    /// <summary>Whether gravity pulls the body.</summary>
    public bool HasWeight { get; set; } = true;

    /// <inheritdoc cref="BallSimulator.Drag"/>
    public float Drag { get; set; }

    /// <inheritdoc cref="BallSimulator.Lift"/>
    public float Lift { get; set; }

    /// <inheritdoc cref="BallSimulator.RollingLoss"/>
    public float RollingLoss { get; set; } = 0.85f;

    /// <summary>The layers that the body bounces off.</summary>
    public LayerMask BouncesOff { get; set; } = LayerMask.All;

    /// <summary>
    /// Whether the body stays where it is put. One that begins or ceases to fly stands still at first.
    /// </summary>
    public bool IsKinematic
    {
        get;
        set
        {
            field = value;
            Velocity = Vector3.Zero;
            Spin = Vector3.Zero;
        }
    }

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>How fast the body turns about each axis, in radians a second.</summary>
    public Vector3 Spin { get; set; }

    /// <summary>Changes the speed at once, the less the heavier the body is.</summary>
    public void Push(Vector3 impulse) => Velocity += impulse / Mass;

    /// <summary>Lets the body fly on at once for so many seconds, as it would in frames.</summary>
    public void Skip(float seconds)
    {
        if (IsKinematic)
        {
            return;
        }

        Prepare();
        for (float left = seconds; left > 0 && !_simulator.IsAtRest;)
        {
            left -= _simulator.Step(left);
            foreach (Strike strike in _simulator.Strikes)
            {
                _contacts.Add(strike);
            }
        }

        if (_simulator.Support is { } ground)
        {
            Vector3 down = new(0, -_simulator.Radius, 0);
            _contacts.Add(new Strike(ground, 0, _simulator.Ball.Position + down, Vector3.UnitY));
        }

        Transform.Position = _simulator.Ball.Position;
        Transform.Rotation = _simulator.Ball.Rotation;
        Velocity = _simulator.Ball.Velocity;
        Spin = _simulator.Ball.Spin;
    }

    /// <inheritdoc/>
    protected internal override void OnCreated()
    {
        _shape = Get<SphereCollider>()
            ?? throw new InvalidOperationException("A rigid body needs a SphereCollider beside it.");
        _simulator = new BallSimulator(_shape.Radius * Transform.Scale.X);
        _contacts = new BodyContacts(this, _shape);
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled() => _contacts.Begin();

    /// <inheritdoc/>
    protected internal override void OnFrame()
    {
        Skip(Time.Delta);
        _contacts.Tell(_simulator.Radius);
    }

    private void Prepare()
    {
        PhysicsWorld world = Engine.Physics;
        if (Transform.Position != _simulator.Ball.Position)
        {
            _simulator.Restart();
        }

        _simulator.Gravity = HasWeight ? world.Gravity : Vector3.Zero;
        _simulator.Drag = Drag;
        _simulator.Lift = Lift;
        _simulator.RollingLoss = RollingLoss;
        _simulator.Ball = new FlyingBall
        {
            Position = Transform.Position,
            Rotation = Transform.Rotation,
            Velocity = Velocity,
            Spin = Spin,
        };
        _simulator.Solids.Clear();
        foreach (Collider collider in world.Colliders)
        {
            if (!ReferenceEquals(collider, _shape) && !collider.IsTrigger && BouncesOff.Has(collider.Object.Layer))
            {
                _simulator.Solids.Add(collider.Solid);
            }
        }

        _simulator.Media.Clear();
        _simulator.Media.AddRange(world.Media);
    }
}
