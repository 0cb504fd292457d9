namespace Sideline;

/// <summary>Compares whom a body touches in this frame with the frame before.</summary>
internal sealed class ContactChanges
{
    private List<Contact> _before = [];
    private List<Contact> _now = [];
    private bool _beginsAnew;

    /// <summary>Forgets the frame before, for a body that was away.</summary>
    public void BeginAnew() => _beginsAnew = true;

    /// <summary>Notes a touch; further touches of the same collider in the same frame don't count.</summary>
    public void Add(Contact contact)
    {
        if (!Has(_now, contact.Collider))
        {
            _now.Add(contact);
        }
    }

    /// <summary>Ends the frame and says what has changed.</summary>
    public void Tell(Action<Contact> begun, Action<Contact> stayed, Action<Contact> ended)
    {
        if (_beginsAnew)
        {
            _beginsAnew = false;
            _before.Clear();
        }

        foreach (Contact contact in _now)
        {
            (Has(_before, contact.Collider) ? stayed : begun)(contact);
        }

        foreach (Contact contact in _before)
        {
            if (contact.Collider is { IsDestroyed: false } collider && !Has(_now, collider))
            {
                ended(contact);
            }
        }

        (_before, _now) = (_now, _before);
        _now.Clear();
    }

    private static bool Has(List<Contact> contacts, Collider collider)
    {
        foreach (Contact contact in contacts)
        {
            if (ReferenceEquals(contact.Collider, collider))
            {
                return true;
            }
        }

        return false;
    }
}
