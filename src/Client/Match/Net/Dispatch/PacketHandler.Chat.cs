using Zanra.Network;

namespace Zanra;

/// <content>What players say.</content>
public sealed partial class PacketHandler
{
    public void ProcessChat(Packet packet)
    {
        if (packet.message is Chat chat)
        {
            GameManager.Current.chatHandler.Add(chat, UIChatView.Type.Default);
        }
    }

    public void ProcessEmoticon(Packet packet)
    {
        if (packet.message is Emoticon emoticon)
        {
            GameManager.Current.chatHandler.Add(emoticon);
        }
    }

    /// <summary>Lights a team-mate's alarm and tells whoever listens for the user's character.</summary>
    public void ProcessVimorReady(Packet packet)
    {
        if (packet.message is not VimorReady ready)
        {
            return;
        }

        GameManager.Current.chatHandler.Add(ready);
        if (Character.GetByID(ready.charId) is { } character && Character.user is { } user && character != user)
        {
            user.vimorReadyDelegate?.Invoke(character, ready.onOff);
        }
    }
}
