/// <summary>Whoever listens for messages of the facade by name.</summary>
public interface IView
{
    /// <summary>Takes a message; on the thread that sent it.</summary>
    void OnMessage(FacadeMessage message);
}
