/// <summary>Something on the screen that hears messages.</summary>
public abstract class View : Base, IView
{
    /// <inheritdoc/>
    public virtual void OnMessage(FacadeMessage message)
    {
        // A view hears only the messages that its class takes up.
    }
}
