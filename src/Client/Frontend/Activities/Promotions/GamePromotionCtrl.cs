/// <summary>The offers that greet a player in the lobby.</summary>
public sealed class GamePromotionCtrl
{
    /// <summary>Its window has not been offered in this run.</summary>
    public static bool IfShowPromotionTwice = true;

    [OfAccount]
    public static List<GamePromotionDto> promotionDtoList = [];

    public static List<GamePromotionDto> PromotionDtoList { get => promotionDtoList; set => promotionDtoList = value; }

    /// <summary>
    /// An empty list counts as nothing to show, so this is true before the first reply as well.
    /// </summary>
    public static bool CheckIfAllNotShow => promotionDtoList.TrueForAll(offer => offer.Show != 1);

    /// <summary>
    /// Replaces the whole list with the reply's offers and only then runs afterCall, which
    /// therefore sees the new ones. With no present view nothing is asked, and afterCall does not
    /// run.
    /// </summary>
    public static void GetPromotionInfo(Action? afterCall = null) => View.Present?.Ask(
        HttpModule.instance.CommonAccess("GetAdertising", "{}"),
        detail =>
        {
            promotionDtoList = [.. detail.Items("results").Select(entry => new GamePromotionDto
            {
                Id = entry.Int("id"),
                Show = entry.Int("isShow"),
                ShowId = entry.Int("showid"),
                Title = entry.Text("activityname"),
                Icon = entry.Text("name"),
            })];
            afterCall?.Invoke();
        });
}
