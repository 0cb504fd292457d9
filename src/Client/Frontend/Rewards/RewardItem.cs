using Sideline;

/// <summary>Shows one reward: its picture, how many, and if wanted its name.</summary>
public class RewardItem : Component
{
    /// <summary>The portrait of a character or a skin.</summary>
    public CharacterFigure? RewardCharacter;

    /// <summary>The picture of anything else.</summary>
    public DrawingView? RewardBox;

    /// <summary>Whether a character or a skin is given for good.</summary>
    public DrawingView? RewardTag;
    public Label? RewardCountLabel;
    public Label? RewardNameLabel;

    /// <summary>Shown while an activity doubles it.</summary>
    public SceneObject? DoubleMark;

    /// <summary>What is shown; none before the first.</summary>
    public RewardData? data { get; private set; }

    public RewardData? GetData() => data;

    public static string GetRewardNameByType(RewardData reward) => reward.Name;

    /// <summary>Shows a reward.</summary>
    /// <param name="reward">What is shown.</param>
    /// <param name="showName">Whether its name stands below it.</param>
    /// <param name="table">May say under "doubleActivity" that it is doubled.</param>
    public virtual void SetData(RewardData reward, bool showName = false, LuaTable? table = null)
    {
        data = reward;
        RewardData given = reward.Given;
        bool isSomebody = given.RewardType is REWARDTYPE.CHARACTER or REWARDTYPE.SKIN;
        RewardCharacter?.Object.Active = isSomebody;
        RewardCharacter?.Show(given.Look?.model ?? 0);
        RewardBox?.Object.Active = !isSomebody;
        if (RewardBox is not null && !isSomebody)
        {
            Utile.ShowIcon(reward, RewardBox);
        }

        if (RewardTag is not null)
        {
            reward.SetRewardTag(RewardTag);
        }

        RewardCountLabel?.Text = isSomebody || reward.RewardValue < 0 ? "" : reward.Count();
        RewardNameLabel?.Text = showName ? reward.Name : "";
        DoubleMark?.Active = bool.TryParse(table?["doubleActivity"]?.ToString(), out bool isDoubled) && isDoubled;
    }
}
