using Newtonsoft.Json.Linq;
using Quorra;

/// <summary>The screen with the account's bag, and the reader of every reply that tells what is in it.</summary>
public sealed class KoBackpackContxt() : UIContext(
    48, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/backpack.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>What the last reply that gave anything has given.</summary>
    public static readonly List<RewardData> rewardDataList = [];

    private static UsersDataManager Account => UsersDataManager.instance;

    /// <summary>Credits what a reply gives, and takes over all that the bag then holds.</summary>
    public static void ParseBackpack(string reply)
    {
        JToken detail = Reply.Detail(reply);
        if (detail.Has("rewards"))
        {
            RewardData.ParseRewardJsonList(detail.Field("rewards"), out List<RewardData> rewards);
            RewardData.GetRewardDataList(rewards);
            rewardDataList.Clear();
            rewardDataList.AddRange(rewards);
        }

        Account.backpackList.Clear();
        foreach (JToken item in detail.Items("item_list"))
        {
            Account.SetInBag(item.Int("id"), item.Int("num"));
        }

        // Some things are counted twice: in the bag and in a purse.
        UserData user = Account.playUserData;
        (user.nameCard, user.playerFrag, user.skinFrag)
            = (Account.CountInBag(Reward.NameCard), Account.CountInBag(Reward.CharacterFragment),
                Account.CountInBag(Reward.SkinFragment));
        (user.coin, user.gamecoin) = (detail.Int("coin", user.coin), detail.Int("token_money", user.gamecoin));
        Announce("advance_month_dt", "EventSendMessage", "MonthCard_BigBuySuccess");
        Announce("common_month_dt", "SocketGetMessage", "MonthCard_SmallBuySuccess");
        TopMain.NotifyTopMainUpdate();

        void Announce(string key, string function, string message)
        {
            if (detail.Long(key, 0) is not 0 and long until)
            {
                Util.CallMethod("Game", function, message, until);
            }
        }
    }
}
