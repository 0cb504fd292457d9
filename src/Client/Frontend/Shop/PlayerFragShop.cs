/// <summary>How many pieces a character costs.</summary>
public sealed class PlayerFragShop : PieceOffer
{
    public int playerID;

    internal override RewardData Sold => new(REWARDTYPE.CHARACTER, playerID, 1);

    internal override PaymentType Piece => PaymentType.CharacterFrag;
}
