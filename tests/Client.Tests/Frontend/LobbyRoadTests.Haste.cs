using Sideline;

/// <content>Somebody leaves, or presses again, before the server has answered.</content>
public sealed partial class LobbyRoadTests
{
    /// <summary>The way from the main screen, the button, and what closes the window with what it has brought.</summary>
    private static readonly (string[] Way, string Button, string? Gifts)[] s_changers =
    [
        (["first/Shop", "Tabs/Pieces", "Pieces/Tabs/Characters", "Cells/Cell0/Strip/Exchange"], "Buttons/Ok", "NewPlayerPanel/Ok"),
        (["first/Shop", "Tabs/Items", "Offers/First/Cells/Cell0"], "ShopItemBuyWin/Window/Buy", "Middle/Window/Ok"),
        (["first/bag", "Item/Use"], "BagUseWin/Window/Frame/Ok", "Middle/Window/Ok"),
        (["MyPlayerBtn", "Model/Skills", "Slots/Slot2"], "Buttons/Ok", null),
        (["MyPlayerBtn", "Model/Runes", "Attack/First"], "Fitting/List/Cells/Cell0", null),
        (["MyPlayerBtn", "Model/Runes", "Page/More", "Page/List/Cells/Cell0"], "Way/Buy", "Middle/Window/Ok"),
        (["MyPlayerBtn", "All/List/Cells/Cell2"], "Info/Go", null),
    ];

    [Fact]
    public void Who_leaves_a_screen_before_the_answer_has_what_he_paid_for_and_sees_it()
    {
        Give("coin:1000|item:450:60|item:5:1|exp:1000");
        foreach ((string[] way, string button, string? gifts) in s_changers)
        {
            Array.ForEach(way, _player.Click);
            _player.See(button);
            using (_server.Hold())
            {
                _player.Click(button);
                while (Screens().Single() != "GameMain")
                {
                    _player.Press(Key.Escape);
                    _game.Game.Play(0.1);
                }
            }

            _game.Settle();
            if (gifts is not null)
            {
                _player.Click(gifts);
            }

            Assert.Empty(KoPOPWINMgr.popWinList);
        }

        // The last button has chosen who stands in the lobby.
        SeeWords("Cricket");
    }

    [Fact]
    public void Only_one_of_two_bonuses_that_are_pressed_at_once_is_paid()
    {
        Give("coin:1000|skin:1102");
        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        Ko_GameMyCharacters.instance!.TryOn(CharacterDataManager.instance.GetSkinDataByID(1102)!);
        Ko_GameMyCharacters.instance.Bonus.OnClickChange();
        using (_server.Hold())
        {
            _player.Click("Choices/Second");
            Assert.False(Player.IsFree(_player.See("Choices/Third")));
        }

        _player.WaitFor(() => Player.Seen("Choices/Third") is null, "the window to close");
        _game.Settle();
        Assert.Equal(1500, User.coin);
    }

    [Fact]
    public void Who_is_looked_at_learns_though_his_skills_have_not_come_yet()
    {
        _server.Execute($"UPDATE characters SET exp = 1000");
        Give("coin:1000");
        _player.Click("MyPlayerBtn");
        _player.Click("Model/Skills");
        _player.See("Prices/Coins");
        _game.Settle();
        using (_server.Hold())
        {
            _player.Click("Heroes/Cells/Cell1");
            _player.Click("Prices/Coins");
        }

        _player.See("Learn/Wear");
        _game.Settle();
        Assert.Equal(5, _server.Peek(world => world.Database.Number($"SELECT character FROM skills WHERE uid = {Uid}")));
    }

    private void Give(string rewards)
    {
        _server.Peek(world => world.Bank.Grant(Uid, rewards));
        LookAnew();
    }

    /// <summary>Changes what the back end has stored of the user, and has his game learn of it.</summary>
    private void Store(FormattableString sql)
    {
        _server.Execute(sql);
        LookAnew();
    }

    private void LookAnew()
    {
        UsersDataManager.instance.AskAnew();
        _game.Settle();
    }
}
