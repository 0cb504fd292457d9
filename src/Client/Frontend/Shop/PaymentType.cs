/// <summary>What a price is paid in.</summary>
public enum PaymentType
{
    Coin = 1,
    Cash = 2,
    gameCoin = 3,
    RMB = 4,
    CharacterFrag = 5,
    SkinFrag = 6,
    N_GameCoin = 31,
}
