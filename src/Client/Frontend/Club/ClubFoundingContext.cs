/// <summary>The founding of a club.</summary>
/// <param name="price">What it costs, in coins.</param>
public sealed class ClubFoundingContext(int price) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/ClubFounding.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public int Price { get; } = price;

    public static Context? Example => new ClubFoundingContext(1000);
}
