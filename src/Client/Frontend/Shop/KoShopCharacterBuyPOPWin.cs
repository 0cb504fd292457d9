/*
 * Fills one row of buttons in two modes that the context selects: paying for a character or look,
 * or replacing a look's bonus. Refresh puts prices or bonuses on the buttons, and a button's place
 * is the only link back: Choose builds Prices again and takes the same position, or sends place +
 * 1 as the bonus number. Both modes pass CanPay before they send a request through Ask, whose
 * callback closes the window. Without an item in the context, Refresh leaves the controls as they
 * are.
 */
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Sells a character or a look for the currency that the player chooses, or changes the bonus of a look.</summary>
[NeedsTweens("shopcharacterbuywin_in", "shopcharacterbuywin_out")]
public sealed class KoShopCharacterBuyPOPWin : KoWINUIBehaviour
{
    public Label Title = null!;
    public Label Name = null!;
    public Label Words = null!;
    public CharacterFigure Figure = null!;

    /// <summary>One for each way to pay, or for each bonus.</summary>
    public List<Button> Choices = [];

    public KoShopCharacterBuyPOPWinContext? wcontext => context as KoShopCharacterBuyPOPWinContext;

    /// <summary>What holds the choices: one of them excludes the others.</summary>
    private Component? AllChoices => Choices[0].Object.Parent?.Transform;

    private bool IsLook => wcontext?.type == (int)REWARDTYPE.SKIN;

    private int Id => wcontext?.item?.rewardData?.RewardKey ?? 0;

    /// <summary>
    /// A character is represented by his first look, so Refresh can take model, name and story from
    /// a SkinData in either case.
    /// </summary>
    private SkinData? Look => IsLook
        ? CharacterDataManager.instance.GetSkinDataByID(Id)
        : CharacterDataManager.instance.GetFirstSkinData(Id);

    /// <summary>What it costs now, in coins, gems or pieces.</summary>
    private IEnumerable<KoGameCurrency> Prices
    {
        get
        {
            if (wcontext?.item is not { } item)
            {
                return [];
            }

            // Zip pairs types with amounts by position and stops at the shorter list. The price in
            // pieces comes last: with two currencies at places 0 and 1, pieces get place 2.
            IEnumerable<KoGameCurrency> prices = item.paymentTypeList.Zip(
                item.playmentList, (type, price) => new KoGameCurrency(type, item.SetCountPrice(price)));
            return GameShopTool.Find(item.rewardData) is { } exchange
                ? prices.Append(new(exchange.Piece, exchange.needFrag))
                : prices;
        }
    }

    public override void Refresh()
    {
        if (wcontext?.item is null || Look is not { } look)
        {
            return;
        }

        string[] bonuses = [.. look.skinAddAttributeList.Select(
            bonus => $"+{bonus.value} {Localization.Localize($"BONUS{bonus.type}")}")];
        bool isBonus = wcontext.isChangeAttr;
        // Bonuses count from 1 in the data and from 0 here: attr_defaut 2 gives place 1. A 0 gives
        // -1, which matches no bonus, so all of them are listed as alternatives.
        int usual = look.attr_defaut - 1;
        Title.Text = Localization.Localize(isBonus ? "BUY_BONUS" : IsLook ? "BUY_LOOK" : "BUY_PLAYER");
        Name.Text = IsLook ? Localization.Localize($"skinname_{Id}") : Utile.GetCharacterName(look);
        Words.Text = isBonus ? string.Format(Localization.Localize("BUY_BONUS_WORDS"), look.attr_currency?.Text)
            : IsLook ? string.Format(
                Localization.Localize("BUY_LOOK_WORDS"), bonuses.ElementAtOrDefault(usual), look.attr_currency?.Text,
                Utile.Listed(bonuses.Where((_, place) => place != usual)))
            : Localization.Localize($"HeroStory{look.id}");
        Figure.Show(look.model);
        // Stays empty for bonuses, so their buttons keep the style "yes" whatever the balance;
        // CanPay checks it on the press.
        KoGameCurrency[] prices = isBonus ? [] : [.. Prices];
        string[] choices = isBonus ? bonuses : Array.ConvertAll(prices, price => price.Text);
        foreach ((int place, Button choice) in Choices.Index())
        {
            // The bonus in use is hidden, not removed, so the others keep their places: with
            // look.attr 2, place 1 disappears and place 2 still means bonus 3.
            choice.Object.Active = place < choices.Length && !(isBonus && place + 1 == look.attr);
            choice.Object.Find("Words")?.Get<Label>()?.Text = choices.ElementAtOrDefault(place) ?? "";

            // What he cannot pay yet stands back.
            choice.Style = prices.ElementAtOrDefault(place) is { } price
                && !Utile.CheckBanlanceEnough(price.paymentType, price.value) ? "button" : "yes";
        }
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.TweenRestartById("shopcharacterbuywin_in");
    }

    public override void PlayCloseAni()
    {
        base.PlayCloseAni();
        CommonFunc.TweenRestartById("shopcharacterbuywin_out");
    }

    /// <summary>One of the buttons was pressed.</summary>
    public void Choose(int place)
    {
        if (wcontext is { isChangeAttr: false })
        {
            Buy(Prices.ElementAt(place));
        }
        else if (Look is { attr_currency: { } price } look && CanPay(price))
        {
            Ask(
                Http.CommonAccess(
                    "ChangeSkinAttribute",
                    new JObject { ["id"] = look.id, ["attribute"] = place + 1 }.ToString(),
                    callAfter: wcontext?.actionAfter is { } after ? new(after) : null),
                _ => Back(),
                AllChoices);
        }
    }

    /// <summary>Whoever cannot is told.</summary>
    private static bool CanPay(KoGameCurrency price)
    {
        bool canPay = Utile.CheckBanlanceEnough(price.paymentType, price.value);
        if (!canPay)
        {
            Utile.PopBanlanceNotEnoughWin(price.paymentType);
        }

        return canPay;
    }

    private void Buy(KoGameCurrency price)
    {
        if (!CanPay(price) || wcontext is not { } order)
        {
            return;
        }

        // Both callbacks capture this order, so the reply reaches the context that the purchase
        // began with.
        HqSocket.CallBackData take = reply => order.action?.Invoke(reply);
        HqSocket.CallAfterFun after = () => order.actionAfter?.Invoke();
        // The two calls take id and payment type in opposite order; both are ints, so the compiler
        // would not notice a swap.
        Ask(
            IsLook
                ? Http.BuyPlayerSkin2(Sid, Id, (int)price.paymentType, null, take, after)
                : Http.BuyPlayer(Sid, (int)price.paymentType, Id, null, take, after),
            _ => Back(),
            AllChoices);
    }
}
