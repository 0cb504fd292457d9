/*
 * Fills one row of the DrinksWin list from a bag item and its ExpPotion entry, and hands the
 * pouring back to that window's Drink.
 */
using Sideline;

/// <summary>A kind of drink: what it gives, to whom, and how many there are.</summary>
public sealed class DrinkCell : ScrollableCell<BackPackData>
{
    public DrawingView Icon = null!;
    public Label Title = null!;
    public Label Line = null!;
    public Button Give = null!;

    private DrinksWin? Window => objects is [DrinksWin window] ? window : null;

    public void Pour() => Window?.Drink(Item, Give);

    protected override void Show(BackPackData drink)
    {
        ExpPotion? potion = ExpDataManager.instance.expPotionList.Find(each => each.key == drink.RewardKey);
        // A missing window, hero or potion makes this false, so potion is not null in the branch
        // that reads addEXP. With needLevel 10, level 9 hides Give and level 10 shows it.
        bool isOldEnough = Window?.Hero?.level >= potion?.needLevel;
        AssetBundleLoader.LoadSprite(drink.icon, Icon);
        Title.Text = $"{drink.name} x{drink.RewardValue}";
        Line.Text = isOldEnough
            ? string.Format(Localization.Localize("DRINKS_GIVES"), potion!.addEXP)
            : string.Format(Localization.Localize("SKILLS_FROM"), potion?.needLevel);
        Give.Object.Active = isOldEnough;
    }
}
