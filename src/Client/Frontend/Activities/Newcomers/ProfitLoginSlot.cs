/*
 * Fills one card from a day's data and passes that day's id to the callback it was given. Both
 * buttons end in the same call and differ only in which of them goes along as the asker.
 */
using Sideline;

/// <summary>One of a newcomer's first days.</summary>
public sealed class ProfitLoginSlot : Component
{
    public Label Name = null!;
    public Place Gifts = null!;
    public NewRewardItem Gift = null!;

    /// <summary>Marks today.</summary>
    public SceneObject Today = null!;
    public SceneObject Taken = null!;
    public Touchable TakeButton = null!;

    /// <summary>Takes what was missed, and says for how much.</summary>
    public Button MissedButton = null!;

    private Action<Component>? _take;

    public void Show(ProfigLoginDto day, Action<int, Component> take)
    {
        _take = asker => take(day.Id, asker);
        (Name.Text, Today.Active, Taken.Active) = (day.Name, day.Day == day.CurDay, day.IfSigned);
        TakeButton.Object.Active = Today.Active && !day.IfSigned;
        MissedButton.Object.Active = day.IfRetroactive;
        // A day without costs leaves the button's text empty, since null adds nothing to the
        // string.
        MissedButton.Text = $"{day.Costs.FirstOrDefault()?.RewardValue}";
        Utile.AddChild(Gifts.Transform, Gift, day.Rewards, (reward, cell) => cell.SetData(reward));
    }

    public void Take() => _take?.Invoke(TakeButton);

    public void TakeMissed() => _take?.Invoke(MissedButton);
}
