namespace BackEnd;

/// <summary>The mails that the game sends to accounts.</summary>
public sealed class Mails(World world)
{
    /// <summary>Whether one of an account's mails waits for him. Rewards wait also in one that he has read.</summary>
    [News("new_mail")]
    internal static int HasNews(World world, int uid) => world.Database.Number($"""
        SELECT EXISTS (SELECT 1 FROM mails
            WHERE uid = {uid} AND NOT is_taken AND (rewards <> '' OR NOT is_read))
        """) == 1 ? 1 : 0;

    public void Send(int uid, Letter letter)
    {
        world.Database.Execute($"""
            INSERT INTO mails (uid, kind, title, title_chinese, text, text_chinese, rewards, sent)
            VALUES ({uid}, {(int)letter.Kind}, {letter.Title}, {letter.ChineseTitle}, {letter.Text},
                {letter.ChineseText}, {letter.Rewards}, {world.Now})
            """);
        world.News.Tell(uid);
    }

    /// <summary>Greets an account once.</summary>
    public void Greet(int uid)
    {
        if (world.Bank.Claim(uid, "mail/welcome"))
        {
            Send(uid, Letter.Welcome);
        }
    }
}
