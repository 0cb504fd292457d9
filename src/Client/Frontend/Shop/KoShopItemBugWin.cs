/*
 * Lets the player choose how many of one offer to buy, shows the total and sends the purchase. The
 * offer and the callbacks for the reply come from the context; usenum holds the chosen count
 * between the steps. The buttons go through SetSellNum, which writes the total and the input
 * field, while typing goes through Choose alone, so that an emptied field can stay empty. A typed
 * count is checked against what is left today no sooner than in OnClickBuy.
 */
using System.Globalization;
using Sideline;

/// <summary>Sells so many of an item.</summary>
[NeedsTweens("shopitembuywin_in", "shopitembuywin_out")]
public sealed class KoShopItemBugWin : KoWINUIBehaviour
{
    private const int Most = 9999;

    public Label txt_name = null!;
    public Label txt_Des = null!;
    public DrawingView img_Icon = null!;
    public ShopBadge Badge = null!;
    public InputField input_num = null!;

    /// <summary>What all of them cost.</summary>
    public Label txt_price = null!;
    public DrawingView img_payment_icon = null!;
    public Button Buy = null!;

    public KoShopItemBugWinContext? wcontext => context as KoShopItemBugWinContext;

    /// <summary>How many are meant.</summary>
    public int usenum { get; private set; }

    private static UserData User => UsersDataManager.instance.playUserData;

    private ShopBaseInfo? Item => wcontext?.item;

    /// <summary>What one costs, and in which currency.</summary>
    private (PaymentType Currency, int Value) Price => Item switch
    {
        { sell_cash: > 0 } item => (PaymentType.Cash, item.SetCountPrice(item.sell_cash)),
        { sell_diomond: > 0 } item => (PaymentType.gameCoin, item.SetCountPrice(item.sell_diomond)),
        { } item => (PaymentType.Coin, item.SetCountPrice(item.sell_coin)),
        _ => default,
    };

    /// <summary>
    /// Without an item this is 0. The lower bound Math.Min(1, Largest) then falls to 0 too, so a
    /// sold-out offer stands at 0 instead of 1.
    /// </summary>
    private int Largest => Math.Min(Item?.LeftToday ?? 0, Most);

    public override void Open()
    {
        usenum = Math.Min(1, Largest);
        base.Open();
    }

    public override void Refresh()
    {
        if (Item is not { rewardData: { } sold } item)
        {
            return;
        }

        (txt_name.Text, txt_Des.Text) = (item.Title, sold.Des);
        Utile.ShowIcon(sold, img_Icon);
        Utile.SetPaymentIcon(Price.Currency, img_payment_icon);
        Badge.Show(item);
        SetSellNum(usenum);
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.TweenRestartById("shopitembuywin_in");
    }

    public override void PlayCloseAni()
    {
        base.PlayCloseAni();
        CommonFunc.TweenRestartById("shopitembuywin_out");
    }

    public void OnClickLeftMinus() => SetSellNum(Math.Max(usenum - 1, Math.Min(1, Largest)));

    public void OnClickRightAdd() => SetSellNum(Math.Min(usenum + 1, Largest));

    /// <summary>As many as the account can pay.</summary>
    public void OnClickMax()
    {
        int purse = Price.Currency switch
        {
            PaymentType.Cash => User.cash,
            PaymentType.gameCoin => User.gamecoin,
            _ => User.coin,
        };
        // With 950 in the purse and a price of 300 this gives 3, or 2 if just 2 are left today. A
        // purse of 100 gives 0, which the clamp lifts to 1. The inner Max keeps a price of 0 from
        // dividing by zero.
        SetSellNum(Math.Clamp(purse / Math.Max(Price.Value, 1), Math.Min(1, Largest), Largest));
    }

    /// <summary>
    /// A number was typed. Letters are none, and below 0 is one. An empty field stays empty, to be typed into.
    /// </summary>
    public void OnValueChange(string text)
    {
        int typed = int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
        // Capped at 9999, not at what is left today: with 5 left, a typed 20 stays, and OnClickBuy
        // answers it with SHOP_LIMIT.
        Choose(typed < 0 ? 1 : Math.Min(typed, Most));
        if (text.Length > 0)
        {
            input_num.Text = $"{usenum}";
        }
    }

    public void OnClickBuy()
    {
        (PaymentType currency, int price) = Price;
        if (Item is not { } item || wcontext is not { } order)
        {
            return;
        }

        if (usenum > Largest)
        {
            KoGameMainUIStart.Toast("SHOP_LIMIT");
        }
        else if (usenum < 1)
        {
            // A count of 0 comes from a sold-out offer or from an empty or zero field; Largest
            // tells the two apart.
            KoGameMainUIStart.Toast(Largest < 1 ? "SHOP_LIMIT" : "SHOP_COUNT");
        }
        else if (!Utile.CheckBanlanceEnough(currency, price * usenum))
        {
            Utile.PopBanlanceNotEnoughWin(currency);
        }
        else
        {
            Ask(
                Http.BuyShopItem(
                    Sid, item.ID, usenum, (int)currency, 0, item.page, UsersDataManager.ShopVersion,
                    callBack: reply => order.action?.Invoke(reply),
                    callAfter: () => order.actionAfter?.Invoke()),
                _ => Back(),
                Buy);
        }
    }

    /// <summary>Shows how many are meant, and what they cost.</summary>
    public void SetSellNum(int number)
    {
        Choose(number);
        input_num.Text = $"{number}";
    }

    private void Choose(int number)
    {
        usenum = number;
        // Widened to long because 9999 at 300,000 each come to 2,999,700,000, more than an int
        // holds.
        txt_price.Text = $"{(long)Price.Value * number:N0}";
    }
}
