namespace BackEnd;

/// <summary>A player reads his mail, takes what lies in it, and throws it away. The number 0 stands for all of it.</summary>
public static class MailRequests
{
    private const int All = 0;

    [Request]
    public static object GetMailInfo(Call call) => new { mail_list = List(call) };

    [Request]
    public static object ReadMail(Call call)
    {
        int id = Find(call);
        call.Database.Execute($"UPDATE mails SET is_read = 1 WHERE id = {id}");
        call.World.News.Tell(call.Account.Uid);
        return new { mail_id = id };
    }

    /// <summary>Gives what lies in a mail. Who takes all has read all.</summary>
    [Request]
    public static object TakeMail(Call call)
    {
        (int uid, int id) = (call.Account.Uid, call.Number("mail_id"));
        List<string> rewards = call.Database.All(
            $"""
            UPDATE mails SET is_taken = 1, is_read = 1
            WHERE uid = {uid} AND {id} IN ({All}, id) AND rewards <> '' AND NOT is_taken
            RETURNING rewards
            """,
            row => row.GetString(0));
        if (rewards is [] && id != All)
        {
            throw Refusal.Toast("There is nothing to take.", "没有可以领取的奖励。");
        }

        if (id == All)
        {
            call.Database.Execute($"UPDATE mails SET is_read = 1 WHERE uid = {uid}");
        }

        Receipt receipt = call.World.Bank.Grant(uid, string.Join('|', rewards));
        call.World.News.Tell(uid);
        return receipt.With(new { mail_id = id, mail_list = List(call) });
    }

    /// <summary>Throws a mail away, or all that have been read. One whose rewards are not taken stays.</summary>
    [Request]
    public static object DelMail(Call call)
    {
        int id = call.Number("mail_id") == All ? All : Find(call);
        int deleted = call.Database.Execute($"""
            DELETE FROM mails
            WHERE uid = {call.Account.Uid} AND (rewards = '' OR is_taken)
                AND (id = {id} OR ({id} = {All} AND is_read))
            """);
        if (deleted == 0 && id != All)
        {
            throw Refusal.Toast("Take its rewards first.", "请先领取奖励。");
        }

        call.World.News.Tell(call.Account.Uid);
        return new { mail_id = id, mail_list = List(call) };
    }

    private static int Find(Call call)
    {
        int id = call.Number("mail_id");
        return call.Database.Number($"SELECT count(*) FROM mails WHERE id = {id} AND uid = {call.Account.Uid}") == 1
            ? id
            : throw Refusal.Toast("That letter is gone.", "这封邮件已不存在。");
    }

    private static List<object> List(Call call)
    {
        bool isChinese = call.Connection.ReadsChinese;
        return call.Database.All<object>(
            $"""
            SELECT id, kind, iif({isChinese}, title_chinese, title), iif({isChinese}, text_chinese, text), rewards, sent,
                is_read, is_taken
            FROM mails WHERE uid = {call.Account.Uid} ORDER BY id DESC
            """,
            row => new
            {
                mail_id = row.GetInt32(0),
                from = isChinese ? "街头球场" : "Street Court",
                mail_type = row.GetInt32(1),
                title = row.GetString(2),
                msg = row.GetString(3),
                hasRewards = row.GetString(4).Length > 0,
                send_dt = row.GetInt64(5),
                read = row.GetBoolean(6),
                taken = row.GetBoolean(7),
                rewards = call.World.Bank.Describe(call.Account.Uid, Reward.List(row.GetString(4))),
            });
    }
}
