/*
 * Turns a body's touches into begun, stayed and ended news, frame by frame. Strikes come in
 * through Add during the frame, while Tell looks for triggers along the way itself and then closes
 * the frame. Two ContactChanges, one for strikes and one for triggers, compare this frame with the
 * last and pick the delegate that passes the news to the listeners. Begin has to run when the body
 * starts somewhere new, or the jump there counts as way travelled.
 */
using System.Numerics;

namespace Sideline;

/// <summary>Tells a body and what it touches of their contacts, and triggers who passes through them.</summary>
internal sealed class BodyContacts
{
    private readonly ContactChanges _strikes = new();
    private readonly ContactChanges _passages = new();
    private readonly RigidBody _body;
    /// <summary>
    /// Begun, stayed, ended, in the order that ContactChanges.Tell takes them; the trigger news
    /// below keeps the same order.
    /// </summary>
    private readonly Action<Contact>[] _contactNews;
    private readonly Action<Contact>[] _triggerNews;
    private Vector3 _lastPosition;

    public BodyContacts(RigidBody body, SphereCollider shape)
    {
        _body = body;
        _contactNews =
        [
            contact => TellBoth(contact, static (listener, news) => listener.OnContactBegun(news)),
            contact => TellBoth(contact, static (listener, news) => listener.OnContactStayed(news)),
            contact => TellBoth(contact, static (listener, news) => listener.OnContactEnded(news)),
        ];
        // Only the trigger's own object hears of a passage, and it is given the body's collider
        // rather than the contact.
        _triggerNews =
        [
            passage => Tell<ITriggerListener, Collider>(
                passage.Collider.Object, shape, static (listener, other) => listener.OnTriggerEntered(other)),
            passage => Tell<ITriggerListener, Collider>(
                passage.Collider.Object, shape, static (listener, other) => listener.OnTriggerStayed(other)),
            passage => Tell<ITriggerListener, Collider>(
                passage.Collider.Object, shape, static (listener, other) => listener.OnTriggerLeft(other)),
        ];
    }

    /// <summary>Begins anew where the body is.</summary>
    public void Begin()
    {
        // Old contacts are dropped at the next Tell without ended news, so whatever is touched
        // then counts as begun.
        _strikes.BeginAnew();
        _passages.BeginAnew();
        _lastPosition = _body.Transform.Position;
    }

    /// <summary>Notes a strike of this frame.</summary>
    public void Add(in Strike strike)
    {
        if (strike.Solid.Collider is { } collider)
        {
            _strikes.Add(new Contact(_body, collider, strike.Speed, strike.Point, strike.Normal));
        }
    }

    /// <summary>Ends the frame: who is concerned hears of it.</summary>
    public void Tell(float radius)
    {
        Vector3 position = _body.Transform.Position;
        foreach (Collider collider in _body.Engine.Physics.Colliders)
        {
            if (collider.IsTrigger && Passes(collider.Solid, position, radius))
            {
                _passages.Add(new Contact(_body, collider, 0, position, default));
            }
        }

        // Set after the loop, since Passes measures from the old position, and before the news, so
        // that a Begin called by a listener keeps its position.
        _lastPosition = position;
        _strikes.Tell(_contactNews[0], _contactNews[1], _contactNews[2]);
        _passages.Tell(_triggerNews[0], _triggerNews[1], _triggerNews[2]);
    }

    /// <summary>
    /// Whether the way since the last frame touches a trigger. No stride is longer than the way to it.
    /// </summary>
    private bool Passes(Solid trigger, Vector3 to, float radius)
    {
        Vector3 way = to - _lastPosition;
        float length = way.Length();
        if (!trigger.IsWithin(to, radius + length))
        {
            return false;
        }

        // The least stride keeps the loop going to its end when the gap shrinks towards nothing.
        const float ShortestStride = 0.01f;
        float gone = 0;
        while (gone < length)
        {
            // With radius 0.1 and a trigger 0.5 away, the gap is 0.4, so the body can go 0.4 in
            // any direction before it touches.
            float apart = trigger.To(_lastPosition + (way * (gone / length))).Distance - radius;
            if (apart <= 0)
            {
                return true;
            }

            gone += MathF.Max(apart, ShortestStride);
        }

        // The loop stops short of the end, and a body at rest skips it altogether, so the end is
        // tested here.
        return trigger.To(to).Distance <= radius;
    }

    private void TellBoth(Contact contact, Action<IContactListener, Contact> telling)
    {
        Tell(_body.Object, contact, telling);
        if (contact.Collider != null)
        {
            Tell(contact.Collider.Object, contact, telling);
        }
    }

    private void Tell<TListener, TNews>(SceneObject side, TNews news, Action<TListener, TNews> telling)
        where TListener : class
    {
        // The list is a copy, because a listener may add and remove components.
        Engine engine = _body.Engine;
        List<Component> listeners = engine.BorrowList();
        listeners.AddRange(side.Components);
        foreach (Component component in listeners)
        {
            // Asked just before each call, so a component that an earlier listener has stopped
            // hears nothing.
            if (component.IsRunning && component is TListener listener)
            {
                // A listener that throws is reported, and the others still get their news.
                try
                {
                    telling(listener, news);
                }
                catch (Exception error)
                {
                    engine.Report(error, component);
                }
            }
        }

        engine.ReturnList(listeners);
    }
}
