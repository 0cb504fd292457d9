using Newtonsoft.Json.Linq;

/// <summary>One mail. Its states are 1 or 0.</summary>
public sealed class MailData
{
    public string sender = "";
    public int mailID;
    public string title = "";
    public string msg = "";

    /// <summary>The tab that shows it, counted from 1.</summary>
    public int mailType;

    /// <summary>The second at which it was sent.</summary>
    public long dt;
    public int read;

    /// <summary>Whether its rewards were taken.</summary>
    public int received;
    public int hasReward;
    public List<RewardData> mailReward = [];

    /// <summary>The rewards that are shown: those that were taken, where the back end tells them apart.</summary>
    public List<RewardData> receivedRewards = [];

    /// <summary>Whether rewards lie in it.</summary>
    public bool Waits => hasReward == 1 && received == 0;

    /// <summary>Whether the player should look at it: rewards wait also in a mail that he has read.</summary>
    public bool IsNews => Waits || (hasReward != 1 && read == 0);

    public static MailData Read(JToken entry)
    {
        List<RewardData> rewards = ReadRewards(entry, "rewards");
        return new()
        {
            mailID = entry.Int("mail_id"),
            sender = entry.Text("from"),
            title = entry.Text("title"),
            msg = entry.Text("msg"),
            read = ReadState(entry, "read"),
            received = ReadState(entry, "taken"),
            hasReward = ReadState(entry, "hasRewards"),
            mailType = entry.Int("mail_type"),
            dt = entry.Long("send_dt"),
            mailReward = rewards,
            receivedRewards = entry.Has("taken_rewards") ? ReadRewards(entry, "taken_rewards") : [.. rewards],
        };
    }

    private static int ReadState(JToken entry, string key) => CommonFunc.ParseBoolFromString(entry, key) ? 1 : 0;

    private static List<RewardData> ReadRewards(JToken entry, string key)
        => [.. entry.Items(key).Select(
            reward => new RewardData(reward.Int("type"), reward.Int("key"), reward.Int("param"), reward.Int("value")))];
}
