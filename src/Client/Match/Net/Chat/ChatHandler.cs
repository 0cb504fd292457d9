namespace Zanra;

/// <summary>What players say to each other in a match: fixed phrases, emoticons and that their special move is ready.</summary>
public sealed class ChatHandler
{
    private bool isOn;

    /// <summary>Decides whether this kind of match has chat.</summary>
    public bool Initialize(ZanraLobby2Game.GameMode gameMode, GameManager gameManager)
    {
        isOn = gameMode is not (ZanraLobby2Game.GameMode.FREE or ZanraLobby2Game.GameMode.REPLAY
            or ZanraLobby2Game.GameMode.TRAINING or ZanraLobby2Game.GameMode.TUTORIAL);
        return true;
    }

    public void Add(Chat chat, UIChatView.Type type) => throw new NotImplementedException();

    public void Add(Emoticon emoticon) => throw new NotImplementedException();

    public void Add(VimorReady vimorReady) => throw new NotImplementedException();

    public void Send(Chat? chat) => SendToAuthority(chat);

    public void Send(Emoticon? emoticon) => SendToAuthority(emoticon);

    public void Send(VimorReady? vimorReady) => SendToAuthority(vimorReady);

    private static void SendToAuthority<T>(T? message)
        where T : Message, new()
    {
        if (message != null)
        {
            Messenger.Send(Message.Channel.GAME_SERVER, message);
        }
    }
}
