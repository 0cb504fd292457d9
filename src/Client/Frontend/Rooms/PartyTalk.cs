using Sideline;

/// <summary>The way from a party's room to its chat, beside what was said there last.</summary>
public sealed class PartyTalk : Component
{
    public Label LastWords = null!;

    public void OpenChat() => KoPOPWINMgr.ShowPOPWin(new ZanraGameChatWindowContext { isTeam = true });

    protected override void OnEnabled()
    {
        ChatLog.Said += OnSaid;
        ShowLast();
    }

    protected override void OnDisabled() => ChatLog.Said -= OnSaid;

    private void OnSaid(Conversation talk, ZanraGameChatData line) => ShowLast();

    /// <summary>Without a party there is only what was said in the one before.</summary>
    private void ShowLast() => LastWords.Text
        = PublicGameData.teamId != 0 && ChatLog.LinesOf(Conversation.Party) is [.., { } last] ? ChatLog.Describe(last) : "";
}
