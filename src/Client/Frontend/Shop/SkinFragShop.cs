/// <summary>How many pieces a look costs.</summary>
public sealed class SkinFragShop : PieceOffer
{
    public int skinID;

    public string SkinName => Localization.Localize($"skinname_{skinID}");

    internal override RewardData Sold => new(REWARDTYPE.SKIN, skinID, 1);

    internal override PaymentType Piece => PaymentType.SkinFrag;
}
