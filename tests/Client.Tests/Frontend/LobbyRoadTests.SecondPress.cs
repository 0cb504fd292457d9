/*
 * Holds the server's answers back with Hold and presses on meanwhile, so that the client must cope
 * with state that is not yet confirmed. Each test then settles and checks what was really paid or
 * learnt.
 */
using Sideline;

/// <content>Somebody presses again before the server has answered.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void Only_one_of_two_bonuses_that_are_pressed_at_once_is_paid()
    {
        Give("coin:1000|skin:1045");
        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        Ko_GameMyCharacters.instance!.TryOn(CharacterDataManager.instance.GetSkinDataByID(1045)!);
        Ko_GameMyCharacters.instance.Bonus.OnClickChange();
        using (_server.Hold())
        {
            // The answer can't come before the block ends, so it is the client alone that has to
            // lock the other choice.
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
        // The one skill on the server must belong to character 5, the one chosen last, not to
        // whoever was shown before him.
        Assert.Equal(5, _server.Peek(world => world.Database.Number($"SELECT character FROM skills WHERE uid = {Uid}")));
    }

    /// <summary>
    /// The grant goes past the client, so it has to ask again before the new goods show.
    /// </summary>
    private void Give(string rewards)
    {
        _server.Peek(world => world.Bank.Grant(Uid, rewards));
        UsersDataManager.instance.AskAnew();
        _game.Settle();
    }
}
