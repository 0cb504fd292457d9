using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>A quest, or a box that the points of quests open: how far it has come, and what it gives.</summary>
public sealed class QuestTile : Component
{
    public Label Name = null!;
    public Label Figures = null!;
    public Bar Progress = null!;
    public Transform Gifts = null!;

    /// <summary>The resting cell that is copied for each reward.</summary>
    public NewRewardItem Gift = null!;

    /// <summary>Says what a quest adds to the boxes.</summary>
    public Label Points = null!;
    public Touchable ClaimButton = null!;
    public SceneObject Taken = null!;

    private Action? _claim;

    /// <summary>Shows one as the back end describes it.</summary>
    /// <param name="entry">The description.</param>
    /// <param name="key">What its name in the texts begins with; its id follows.</param>
    /// <param name="claim">Called with its id and the button that was pressed.</param>
    public void Show(JToken entry, string key, Action<int, Component> claim)
    {
        (int id, int done, int target) = (entry.Int("id"), entry.Int("schedul"), entry.Int("cond_value"));
        _claim = () => claim(id, ClaimButton);
        Name.Text = string.Format(Localization.Localize($"{key}{id}"), target);
        Figures.Text = $"{done}/{target}";
        Progress.Value = (float)done / Math.Max(target, 1);
        Taken.Active = entry.Int("getreward") == 1;
        ClaimButton.Object.Active = done >= target && !Taken.Active;
        RewardData.ParseRewardJsonList(entry.Field("rewards"), out List<RewardData> rewards);
        Utile.AddChild(Gifts, Gift, rewards, (reward, cell) => cell.SetData(reward));
        Points.Text = entry.Int("point", 0) is > 0 and int points
            ? string.Format(Localization.Localize("QUESTS_POINTS"), points)
            : "";
    }

    public void Claim() => _claim?.Invoke();
}
