namespace BackEnd;

public static class MailSample
{
    /// <summary>Mails of all kinds, with and without rewards. Who is to have nothing isn't even greeted.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        if (sample.Lines == 0)
        {
            sample.World.Bank.Claim(sample.Uid, "mail/welcome");
            return;
        }

        string[] rewards = ["coin:5000|cash:200|item:2:2", "", "coin:100", "coin:100|cash:5|item:450:10|item:550:10|item:2:1|item:5:1|item:15:1|item:17:1"];
        for (int line = 0; line < sample.Lines; line++)
        {
            sample.World.Mails.Send(sample.Uid, Letter.ForSeason(line + 1, line, 2 * line, rewards[line % rewards.Length]) with
            {
                Kind = (MailKind)((line % 3) + 1),
            });
        }
    }
}
