using Sideline;

/// <content>The help of the screens.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void Every_question_mark_explains_its_screen()
    {
        UIContext[] screens =
        [
            new ZanraGameRuneContext(), new Ko_GameCoachContext(), new GameClubContext(), new Ko_GamePlayerSkillContext(),
            new Ko_GameShopContext(), new Ko_GameShopContext((int)Ko_GameShop.ShopTab.Frag), new ZanraGameMailContext(),
            new KoBackpackContxt(),
        ];
        HashSet<string> texts = [];
        foreach (UIContext screen in screens)
        {
            UIContextMgr.Push(screen);
            _player.Click("Head/Help");
            string words = _player.See("GameRulePanel/Window/Text/Sheet/Words").Get<Label>()!.Text;
            Assert.True(words.Contains(' ') && texts.Add(words), $"{screen.name} says \"{words}\".");
            _player.Press(Key.Escape);
            _player.WaitFor(() => Player.Seen("GameRulePanel") is null, "the help to close");
            UIContextMgr.GotoRoot();
        }
    }
}
