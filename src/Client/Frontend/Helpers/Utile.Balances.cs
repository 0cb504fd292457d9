/// <content>Whether the account can pay.</content>
public static partial class Utile
{
    public static bool CheckBanlanceEnough(int type, int price) => CheckBanlanceEnough((PaymentType)type, price);

    /// <summary>Whether a purse holds a price. What is not paid out of a purse always can be.</summary>
    public static bool CheckBanlanceEnough(PaymentType type, int price) => price <= type switch
    {
        PaymentType.Coin => Account.playUserData.coin,
        PaymentType.Cash => Account.playUserData.cash,
        PaymentType.gameCoin or PaymentType.N_GameCoin => Account.playUserData.gamecoin,
        PaymentType.CharacterFrag => Account.playUserData.playerFrag,
        PaymentType.SkinFrag => Account.playUserData.skinFrag,
        _ => price,
    };

    public static bool CheckSkillEnough(int price) => Account.playUserData.skill_point >= price;
}
