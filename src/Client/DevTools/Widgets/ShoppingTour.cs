/*
 * Sets the six values of the chart to random shares between 0.3 and 1, at the start and at each
 * Shuffle, and hands fixed rewards to the shared success window for the two purchases.
 */
using Sideline;

/// <summary>Feeds the page with what scripts build their shops from.</summary>
public sealed class ShoppingTour : Component
{
    public Mesh_NGon Chart = null!;

    public void Shuffle()
    {
        (Chart.Speed, Chart.Vertical, Chart.Power) = (Draw(), Draw(), Draw());
        (Chart.Shot, Chart.Technic, Chart.Defence) = (Draw(), Draw(), Draw());
    }

    public void BuyPlayer() => PopShopSuccessWin.instance.SetData(new(REWARDTYPE.CHARACTER, 2, 1));

    public void BuyCoins() => PopShopSuccessWin.instance.SetData(new(REWARDTYPE.COIN, 0, 500));

    protected override void OnStart() => Shuffle();

    private static float Draw() => Chance.Show.Range(0.3f, 1);
}
