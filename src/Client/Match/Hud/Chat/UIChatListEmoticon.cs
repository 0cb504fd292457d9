/*
 * Keeps one message per cell, which Initialize names and OnClick sends. UIChatListControl makes a
 * cell for each emoticon it offers and passes itself in, so that a click can close the list.
 */
using Sideline;

namespace Zanra;

/// <summary>An emoticon in the list of the quick chat.</summary>
public sealed partial class UIChatListEmoticon : Component
{
    public DrawingView? image;
    public Button? button;

    private readonly Emoticon emoticon = new();
    private UIChatListControl? chatListControl;

    public string messageKey => emoticon.messageKey ?? "";

    public bool Initialize(string messageKey, UIChatListControl chatListControl)
    {
        if (messageKey.Length == 0)
        {
            return false;
        }

        image?.Drawing = UIEmoticon.PictureOf(messageKey);
        button?.Interactable = true;
        this.chatListControl = chatListControl;
        emoticon.messageKey = messageKey;
        return true;
    }

    public void OnClick()
    {
        // The list is set only by an Initialize with a name, so an unfilled cell sends nothing.
        if (chatListControl is not null)
        {
            chatListControl.OffChatList(true);
            emoticon.charId = Character.userCharID;
            GameManager.Current.chatHandler.Send(emoticon);
        }
    }
}
