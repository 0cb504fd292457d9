using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Makes a ball livelier for a moment after each touch of a player, as if he were a part of the ring.</summary>
public sealed partial class BallShootSimulator : Component, IContactListener
{
    private const string PlayerTag = "Player";
    private const double SecondsAsRing = 0.3;

    /// <summary>The share of its speed that the ball gets back beside what a surface gives.</summary>
    public float Base;

    /// <summary>The same while a touch lasts.</summary>
    public float Ring = 0.25f;

    private Routine? _window;

    public static BallShootSimulator? Instance { get => field.OrNull(); private set; }

    /// <summary>Whether the ball has touched anything yet.</summary>
    public bool m_ballCollision { get; private set; }

    /// <summary>The share that counts now.</summary>
    public float Liveliness { get; private set; }

    public void OnContactBegun(Contact contact)
    {
        m_ballCollision = true;
        if (contact.Collider.Object.Tag == PlayerTag)
        {
            _window?.Stop();
            Liveliness = Ring;
            _window = Run(Chack());
        }

        contact.Body.Velocity += contact.Normal * (contact.Speed * Liveliness);
    }

    protected override void OnCreated() => (Instance, Liveliness) = (this, Base);

    private IEnumerator Chack()
    {
        yield return Wait.Seconds(SecondsAsRing);
        Liveliness = Base;
    }
}
