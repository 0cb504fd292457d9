/*
 * Alternates between two phases on one ball: physics moves it while each frame is noted as a key,
 * then the body is frozen and the finished record moves it instead. Throw starts the first phase,
 * Note ends it, and Replay calls Throw again once the record runs out, so the loop never stops by
 * itself. Both phases share _began as their zero of time and _isRecorded as the switch between
 * them. Contacts enter the record only during the first phase.
 */
using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// Records a throw at the basket that only the physics moves, and then shows the record. The space key throws anew.
/// </summary>
public sealed class BoolSimulator : Component, IContactListener
{
    private const float LongestThrow = 4;
    private const string Floor = "Ground";

    private double _began;
    private bool _isRecorded;

    /// <summary>The last throw.</summary>
    public KoBallAnim Record { get; private set; } = new();

    private RigidBody Body => Get<RigidBody>()!;

    private float Elapsed => (float)(Time.Now - _began);

    /// <inheritdoc/>
    public void OnContactBegun(Contact contact)
    {
        if (!_isRecorded)
        {
            bool isFloor = contact.Collider.Object.Tag == Floor;
            Record.AddEvent(
                Elapsed, isFloor ? BallAnimation.Event.GroundCollision : BallAnimation.Event.RimCollision);
        }
    }

    /// <summary>Throws the ball from somewhere before the basket.</summary>
    public void Throw()
    {
        (Record, _isRecorded, _began) = (new KoBallAnim { name = "throw" }, false, Time.Now);
        // Replay leaves the body kinematic, so physics must take it back before the launch
        // velocity can move it.
        Body.IsKinematic = false;
        Transform.Position = new Vector3(Chance.Show.Range(-3f, 3f), 2.2f, Chance.Show.Range(5f, 9f));
        Body.Velocity = Ballistics.LaunchVelocity(Transform.Position, Basket.Rim, Chance.Show.Range(0.9f, 1.2f));
        Body.Spin = new Vector3(-12, 0, 0);
        (Record.velocity, Record.rotation, Record.torque)
            = (Body.Velocity.Length(), Transform.Rotation, Body.Spin);
        Record.AddKey(0, Transform);
    }

    /// <inheritdoc/>
    protected override void OnStart() => Throw();

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Input.WasPressed(Key.Space))
        {
            Throw();
        }
        else if (_isRecorded)
        {
            Replay();
        }
        else
        {
            Note();
        }
    }

    private void Note()
    {
        // This must be read before the new key is added, because that key moves the end of the
        // record to the present.
        Vector3 before = Record.GetPosition(Record.duration);
        Record.AddKey(Elapsed, Transform);
        // Scoring needs a downward crossing between two frames: with a rim at 3.05, heights 3.2
        // then 3.0 count, while 3.0 then 3.2 do not.
        if (before.Y >= Basket.Rim.Y && Transform.Position.Y < Basket.Rim.Y
            && Basket.FlatDistance(Transform.Position) < Basket.InnerRadius)
        {
            Record.AddEvent(Elapsed, BallAnimation.Event.GoalIn);
        }

        if (Elapsed > LongestThrow)
        {
            (_isRecorded, _began) = (true, Time.Now);
            // Otherwise gravity and contacts would go on moving the ball against the positions
            // that Replay sets.
            Body.IsKinematic = true;
        }
    }

    private void Replay()
    {
        if (Elapsed > Record.duration)
        {
            Throw();
            return;
        }

        Transform.Position = Record.GetPosition(Elapsed);
        Transform.Rotation = Quaternion.Normalize(Record.GetRotation(Elapsed));
    }
}
