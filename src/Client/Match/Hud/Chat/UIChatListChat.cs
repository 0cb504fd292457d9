/*
 * Keeps one message per cell and sends it at a click. UIChatListControl copies the cell, puts
 * placeholder words in it through ShowWords, and calls Initialize only for a slot that has a
 * phrase.
 */
using Sideline;

namespace Zanra;

/// <summary>A ready phrase in the list of the quick chat.</summary>
public sealed partial class UIChatListChat : Component
{
    public Label? chatText;
    public Button button = null!;

    /// <summary>Lies behind a phrase that everybody hears.</summary>
    public SceneObject? defaultChatButton;

    /// <summary>Lies behind a phrase for the team alone.</summary>
    public SceneObject? teamChatButton;

    public Color defaultColor = Color.White;
    public Color teamColor = Color.White;

    private readonly Chat chat = new();
    private UIChatListControl? chatListControl;

    public void Initialize(string messageKey, UIChatListControl chatListControl, bool isTeamOnly)
    {
        if (messageKey.Length == 0)
        {
            return;
        }

        // The message is filled in before the label is checked, so a cell without a label still
        // has its phrase to send.
        this.chatListControl = chatListControl;
        (chat.charId, chat.messageKey, chat.toSameTeam) = (Character.userCharID, messageKey, isTeamOnly);
        if (chatText is null)
        {
            return;
        }

        ShowWords(messageKey);
        button.Interactable = true;
        chatText.Tint = isTeamOnly ? teamColor : defaultColor;
        teamChatButton?.Active = isTeamOnly;
        defaultChatButton?.Active = !isTeamOnly;
    }

    public void ShowWords(string key) => chatText?.Text = CommonFunc.ReadStringHandle(Localization.Localize(key));

    public void OnChatClck()
    {
        // True starts the cooldown, during which the list can't be opened again.
        chatListControl?.OffChatList(true);
        GameManager.Current.chatHandler.Send(chat);
    }
}
