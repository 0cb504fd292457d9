namespace Sideline;

/// <summary>
/// A component that is told when its object strikes something or is struck: it belongs to the body or to the collider.
/// </summary>
public interface IContactListener
{
    /// <summary>In the frame in which body and collider meet.</summary>
    void OnContactBegun(Contact contact)
    {
    }

    /// <summary>Every further frame in which they touch.</summary>
    void OnContactStayed(Contact contact)
    {
    }

    /// <summary>In the first frame in which they don't.</summary>
    void OnContactEnded(Contact contact)
    {
    }
}
