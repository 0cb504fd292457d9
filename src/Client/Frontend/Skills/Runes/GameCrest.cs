/// <summary>Sells runes: another one for each slot.</summary>
public sealed class GameCrest : KoUIBehaviour
{
    public ScrollableAreaController Offers = null!;

    public override void Refresh()
    {
        Offers.Refill(RuneDataManager.Offers);
        Ask(Http.GetRuneInfo(Sid, callBack: RuneDataManager.ReadOwn), _ => Offers.Refill(RuneDataManager.Offers));
    }
}
