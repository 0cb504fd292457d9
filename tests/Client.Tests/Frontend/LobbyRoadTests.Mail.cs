using BackEnd;
using Sideline;

/// <content>The mail.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void A_newcomer_reads_his_mail_takes_what_lies_in_it_and_throws_it_away()
    {
        _player.See("Right/Mail/Mark");
        _player.Click("Right/Mail");
        SeeWords("Choose a letter to read it");
        _player.Click("Cells/Cell0");
        SeeWords("x 500");
        Assert.Null(Player.Seen("Mail/Delete"));
        Assert.Equal((0, 0), Marked());
        _player.Click("Mail/Receive");
        SeeWords("1,500");
        _player.Click("Window/Ok");
        _game.Settle();
        Assert.Equal((1, 2), Marked());

        // It stays so for whoever comes back.
        _player.Click("Frame/Back");
        _player.Click("Right/Mail");
        _player.Click("Cells/Cell0");
        SeeWords("x 500");
        Assert.Equal((1, 2), Marked());
        _player.Click("Mail/Delete");
        SeeWords("No mail here");
        _player.Click("Frame/Back");
        _player.See("Right/Mail");
        Assert.Null(Player.Seen("Right/Mail/Mark"));
    }

    [Fact]
    public void What_lies_in_all_mails_is_taken_at_once_and_shown_mail_by_mail()
    {
        _player.Click("Right/Mail");
        _player.Click("Cells/Cell0");

        // These come while he reads another.
        World world = _game.Server.Running.World;
        world.Act(() =>
        {
            world.Mails.Send(Uid, new Letter(MailKind.Ladder, "A prize", "For you", "奖励", "给你", "cash:7|item:450:3"));
            world.Mails.Send(Uid, new Letter(MailKind.News, "A letter", "For you", "一封信", "给你", ""));
        });
        _player.See("Cells/Cell1");
        Assert.Equal((0, 0), Marked());
        _player.Click("Left/ReceiveAll");
        SeeWords("x 3");
        _player.Click("Window/Ok");
        SeeWords("x 500");
        _player.Click("Window/Ok");
        _game.Settle();
        Assert.Equal((1, 2), Marked());
        _player.Click("Tabs/Ladder");
        _player.Click("Cells/Cell0");
        _game.Settle();
        Assert.Equal((1, 2), Marked());
        _player.Click("Left/DeleteAll");
        _player.Click("Buttons/Ok");
        SeeWords("No mail here");
        Assert.Empty(ZanraGameMail.instance!.mailList);
    }

    [Fact]
    public void Escape_spares_the_rewards_that_are_still_to_be_shown_and_going_on_shows_the_next()
    {
        World world = _game.Server.Running.World;
        world.Act(() =>
        {
            foreach (string gift in (string[])["cash:7", "skin:1102|coin:8", "skin:1103|coin:9", "coin:11"])
            {
                world.Mails.Send(Uid, new Letter(MailKind.News, "A prize", "For you", "奖励", "给你", gift));
            }
        });
        _player.Click("Right/Mail");
        _player.See("Cells/Cell4");
        _player.Click("Left/ReceiveAll");
        SeeWords("x 11");
        _player.Click("Window/Ok");
        SeeWords("x 7");
        foreach (string window in (string[])["PopRewardsWindow", "NewPlayerPanel"])
        {
            _game.Game.Play(1);
            _player.See(window);
            _player.Press(Key.Escape);
            _game.Game.Play(1);
            Assert.Null(Player.Seen(window));
        }

        _player.Click("Tabs/Ladder");
    }

    /// <summary>How many letters in the list, and gifts of the open one, are seen to be taken.</summary>
    private static (int Letters, int Gifts) Marked() => (
        Crawler.Shown.Count(thing => thing.Get<MailSlot>() is { TakenObj.ActiveInScene: true }),
        Crawler.Shown.Count(thing => thing.Get<MailInfoSlot>() is { Taken.ActiveInScene: true }));
}
