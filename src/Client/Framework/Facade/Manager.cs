/// <summary>A service of the client that the facade knows by name.</summary>
public abstract class Manager : Base
{
    /// <summary>Prepares the service; called once, when it is registered.</summary>
    public virtual void Init()
    {
        // Most services have nothing to prepare.
    }
}
