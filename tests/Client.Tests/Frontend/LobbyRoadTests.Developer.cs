using Sideline;

/// <content>What a developer finds in the lobby.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void A_test_match_is_not_paid_even_after_a_match_that_was_left_and_leads_back_to_its_tool()
    {
        Assert.Null(Player.Seen("GameToolBtn"));
        DeveloperMode.Begin();
        BeginDuel();
        Zanra.UIGame.OnQuitGame();
        _player.See("Own/Seat0");
        _player.Click("Frame/Back");
        _player.Click("Frame/Back");
        _player.See("GameToolBtn");
        _game.Settle();
        (int coins, int exp) = (Stored.Coin, Stored.Exp);

        _player.Press(Key.F4);
        _player.Click("CheatModule/Panel/OpenMatchTool");
        PutOnSeat(0);
        PutOnSeat(3);
        _player.Click("Seat0/info/skillbtn");
        _player.WaitFor(() => Player.Words.Contains("Box Out"), "the names of the skills");
        _player.Click("Skills/Window/Close");
        _player.Click("GameTool/Start");
        _player.WaitFor(() => Zanra.Character.user is not null, "the match");
        _game.Server.Clock.Advance(TimeSpan.FromMinutes(3));
        End(9, 2);
        _player.Click("Result/Leave");

        _player.See("Seat0/info/levelbtn");
        _player.Click("Frame/Back");
        _player.See("GameToolBtn");
        _game.Settle();
        Assert.Equal((coins, exp), (Stored.Coin, Stored.Exp));
        Assert.Empty(_game.Game.Problems);
    }

    private void PutOnSeat(int seat)
    {
        _player.Click($"Seat{seat}/Free");
        _player.Click("Heroes/Window/List/Cells/Cell0");
        _player.See($"Seat{seat}/info");
    }
}
