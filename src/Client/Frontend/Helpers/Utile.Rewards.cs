using System.Numerics;
using Newtonsoft.Json.Linq;
using Sideline;
using Kind = PopBackpackWin.PopBackpackWinType;

/// <content>The windows and tips that show rewards, and those that say that a purse is too light.</content>
public static partial class Utile
{
    /// <summary>
    /// Shows what the account was given: new characters and skins on their own first, then everything. What comes while
    /// the player still looks at other rewards waits for its turn.
    /// </summary>
    /// <param name="rewards">What it was given.</param>
    /// <param name="title">What the window with everything says.</param>
    /// <param name="afterCall">Called when the new characters have been shown, if there are any.</param>
    /// <param name="getType">Why it was given.</param>
    /// <param name="partState">How far the story has come.</param>
    public static void ShowReward(
        List<RewardData> rewards, string title, Action? afterCall, GetRewardType getType, StoryPartState partState)
    {
        List<RewardData> heroes = rewards
            .FindAll(reward => reward.RewardType is REWARDTYPE.CHARACTER or REWARDTYPE.SKIN)
            .ConvertAll(reward => reward.RewardType == REWARDTYPE.SKIN
                ? reward
                : new(
                    REWARDTYPE.SKIN,
                    Catalogue.GetIDByIDAndIndex(reward.RewardKey, SkinData.First),
                    reward.param,
                    reward.RewardValue));
        Action showAll = () => KoPOPWINMgr.ShowInTurn(
            new PopRewardsWindowWContext(title, rewards, getType, partState));
        if (heroes.Count == 0)
        {
            showAll();
        }
        else
        {
            KoPOPWINMgr.ShowInTurn(
                new MyPlayerNewAddedPanelContext(
                    heroes, heroes.Count == rewards.Count ? afterCall : afterCall + showAll));
        }
    }

    /// <summary>Shows what a reply has brought. The account has it by then.</summary>
    public static void ShowGifts(JToken detail) => ShowGifts(detail, "TipInfo36");

    /// <inheritdoc cref="ShowGifts(JToken)"/>
    public static void ShowGifts(JToken detail, string title)
    {
        RewardData.ParseRewardJsonList(detail.Field("rewards"), out List<RewardData> rewards);
        if (rewards.Count > 0)
        {
            ShowReward(rewards, Localization.Localize(title), null, GetRewardType.Activity, StoryPartState.None);
        }
    }

    /// <summary>Shows what there is to win.</summary>
    public static void ShowReward(List<RewardData> rewards, string title, string tip)
        => KoPOPWINMgr.ShowPOPWin(new PopReviewRewardWindowContext(rewards, title, tip));

    public static void ShowRewardTip(Transform transform, RewardData reward, Vector2 pointer)
        => ShowNomalTip(reward.Name, DescriptionOf(reward), transform, pointer);

    /// <summary>What a reward is good for. Most texts about it begin with its name, which stands beside it.</summary>
    public static string DescriptionOf(RewardData reward)
    {
        (string title, string words) = ($"{reward.Name}\n", reward.Des);
        return words.StartsWith(title, StringComparison.Ordinal) ? words[title.Length..] : words;
    }

    /// <summary>Shows a tip beside the point of a canvas at which something was pressed.</summary>
    public static void ShowNomalTip(string name, string description, Transform transform, Vector2 pointer)
        => UiToolTip.Instance.ShowBeside(name, description, transform.Object, pointer);

    public static void ShowTip(Transform transform, StringJoiner title, StringJoiner description, Vector2 pointer)
        => ShowNomalTip(title, description, transform, pointer);

    public static void PopBanlanceNotEnoughWin(int type) => PopBanlanceNotEnoughWin((PaymentType)type);

    /// <summary>Says that a purse is too light; for cash it offers the way to the shop.</summary>
    public static void PopBanlanceNotEnoughWin(PaymentType type)
    {
        switch (type)
        {
            case PaymentType.Coin:
                SayShort("PLAYERTRAININFO3");
                break;
            case PaymentType.Cash when CommonData.FindFunTag(FunTag.Function_Recharge):
                SayShort("PLAYERTRAININFO4");
                break;
            case PaymentType.Cash:
                SayShort("PLAYERTRAININFO4", Kind.hint, GoBuyCash);
                break;
            case PaymentType.gameCoin or PaymentType.N_GameCoin:
                SayShort("SHOPINFO36");
                break;
            case PaymentType.CharacterFrag or PaymentType.SkinFrag:
                SayShort("FragmentsShort");
                break;
        }
    }

    public static void PopSkillNotEnoughWin() => SayShort("PLAYERTRAININF11");

    private static void SayShort(string key, Kind kind = Kind.promotion, Action? ok = null)
        => KoPOPWINMgr.ShowPOPWin(
            new PopBackpackWinWContext(kind, Localization.Localize(key), Localization.Localize("TipInfo40"), ok, null));

    /// <summary>Who has found a match cannot walk off to the shop.</summary>
    private static void GoBuyCash()
    {
        if (UIContextMgr.GetCurrentUIContext() is not ZanraGameThreeMatchReadyContext)
        {
            OpenShop(Ko_GameShop.ShopTab.Recharge, 1);
        }

        KoPOPWINMgr.HideAllWin();
    }
}
