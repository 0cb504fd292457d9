/// <summary>A connection to the back end that carries texts.</summary>
public interface IHqMessenger
{
    void Close();

    /// <summary>Every attempt to connect has failed.</summary>
    void OnDisconnect();

    bool IsConnected();

    void SendMsg(string message);

    void SendHeartBeat();
}
