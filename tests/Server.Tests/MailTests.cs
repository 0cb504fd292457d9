using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class MailTests : IDisposable
{
    private static readonly Letter s_plain = new(MailKind.News, "Plain", "Words", "简单", "文字");

    private readonly TestServer _server = new();
    private readonly Peer _ann;

    public MailTests() => _ann = _server.Join("Ann");

    private int[] Mails => [.. _ann.Ask("GetMailInfo").Items("mail_list").Select(mail => mail.Number("mail_id"))];

    private int Mark => _ann.Ask("GameMainInfo").Number("new_mail");

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Who_is_greeted_takes_what_lies_in_the_mail_once_and_only_then_can_throw_it_away()
    {
        int welcome = Assert.Single(Mails);
        _ann.Ask("ReadMail", $"mail_id={welcome}");
        Assert.Equal(1, Mark);
        Refuse("DelMail", welcome);
        Assert.Equal(1500, _ann.Ask("TakeMail", $"mail_id={welcome}").Number("coin"));
        Assert.Equal(0, Mark);
        Refuse("TakeMail", welcome);
        _ann.Ask("DelMail", $"mail_id={welcome}");
        _ann.LogIn("Ann");
        Assert.Empty(Mails);

        // Its number is not given to the next.
        Send(s_plain);
        Refuse("TakeMail", welcome);
        Assert.Equal(1, Mark);
    }

    [Fact]
    public void Nobody_reads_takes_or_deletes_the_mail_of_another()
    {
        int welcome = Assert.Single(Mails);
        using Peer bob = _server.Join("Bob");
        foreach (string function in (string[])["ReadMail", "TakeMail", "DelMail"])
        {
            Assert.NotEqual(0, bob.Try(function, $"mail_id={welcome}").Number("err"));
        }

        Assert.Equal([welcome], Mails);
        Assert.Equal(1000, _server.Peek(world => world.Accounts.Get(_ann.Uid).Coin));
    }

    [Fact]
    public void All_are_taken_at_once_and_what_is_unread_or_full_outlives_that_all_are_deleted()
    {
        Send(s_plain with { Rewards = "coin:20|cash:3" });
        JsonNode taken = _ann.Ask("TakeMail", "mail_id=0");
        Assert.Equal((1520, 103), (taken.Number("coin"), taken.Number("cash")));
        Assert.Equal(1520, _ann.Ask("TakeMail", "mail_id=0").Number("coin"));

        Send(s_plain);
        Send(s_plain with { Rewards = "coin:1" });
        int[] kept = Mails[..2];
        _ann.Ask("ReadMail", $"mail_id={kept[0]}");
        Assert.Equal(kept, _ann.Ask("DelMail", "mail_id=0").Items("mail_list").Select(mail => mail.Number("mail_id")));
    }

    private void Send(Letter letter)
    {
        World world = _server.Running.World;
        world.Act(() => world.Mails.Send(_ann.Uid, letter));
    }

    private void Refuse(string function, int mail)
        => Assert.NotEqual(0, _ann.Try(function, $"mail_id={mail}").Number("err"));
}
