using Sideline;

namespace Zanra;

/// <summary>
/// What players say to each other in a match: fixed phrases, emoticons and that their special move is ready.
/// </summary>
public sealed class ChatHandler
{
    private UIChatView? uiChatView;
    private UIChatListControl? uiChatList;
    private bool isOn;

    /// <summary>Decides whether this kind of match has chat, and shows or hides its views.</summary>
    public bool Initialize(ZanraLobby2Game.GameMode gameMode, GameManager gameManager)
    {
        isOn = gameMode is not (ZanraLobby2Game.GameMode.FREE or ZanraLobby2Game.GameMode.REPLAY
            or ZanraLobby2Game.GameMode.TRAINING or ZanraLobby2Game.GameMode.TUTORIAL);
        uiChatList = gameManager.ui.chatListControl;
        uiChatView = gameManager.ui.plays.chatView;
        ActiveChatUI(isOn);
        return true;
    }

    public void ActiveChatUI(bool active)
    {
        uiChatView.OrNull()?.Object.Active = active;
        uiChatList.OrNull()?.Object.Active = active;
    }

    public void Add(Chat chat, UIChatView.Type type)
    {
        if (isOn)
        {
            uiChatView.OrNull()?.AddItem(chat, type);
        }
    }

    /// <summary>Shows an emoticon over its character, unless the user wants to see none of the other team's.</summary>
    public void Add(Emoticon emoticon)
    {
        // The name comes from a peer and goes into a path.
        if (uiChatList.OrNull()?.Offers(emoticon.messageKey) == true
            && Character.GetByID(emoticon.charId) is { } character
            && !(GlobalConfigureManager.BLOCK_CHAT_EMO && character.team != Character.user?.team))
        {
            GameManager.Current.ui.plays.emoticon?.SetEmoticon(
                character, emoticon.messageKey ?? "", isPass: false);
        }
    }

    /// <summary>Lights or puts out the alarm over a team-mate's head.</summary>
    public void Add(VimorReady vimorReady) =>
        CharacterManager.Instance?.SetVimorAlarmActive(vimorReady.onOff, vimorReady.charId);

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
