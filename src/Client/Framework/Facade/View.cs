/// <summary>Something on the screen that hears messages.</summary>
public abstract class View : Base, IView
{
    /// <inheritdoc/>
    public virtual void OnMessage(FacadeMessage message)
    {
    }
}
