using Sideline;

/// <summary>
/// Turns the contacts of its object into signals, so that others can answer them without a class of their own.
/// </summary>
public sealed class ColliderHandler : Component, IContactListener, ITriggerListener
{
    public Signal<Contact>? CollisionBegan;
    public Signal<Contact>? CollisionStayed;
    public Signal<Contact>? CollisionEnded;
    public Signal<Collider>? TriggerEntered;
    public Signal<Collider>? TriggerStayed;
    public Signal<Collider>? TriggerLeft;

    void IContactListener.OnContactBegun(Contact contact) => CollisionBegan?.Raise(contact);

    void IContactListener.OnContactStayed(Contact contact) => CollisionStayed?.Raise(contact);

    void IContactListener.OnContactEnded(Contact contact) => CollisionEnded?.Raise(contact);

    void ITriggerListener.OnTriggerEntered(Collider other) => TriggerEntered?.Raise(other);

    void ITriggerListener.OnTriggerStayed(Collider other) => TriggerStayed?.Raise(other);

    void ITriggerListener.OnTriggerLeft(Collider other) => TriggerLeft?.Raise(other);
}
