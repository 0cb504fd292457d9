using System.Globalization;
using Newtonsoft.Json.Linq;

/// <content>How the back end's catalogue says it.</content>
public partial class ShopBaseInfo
{
    /// <summary>Takes over an entry of the catalogue.</summary>
    /// <exception cref="FormatException">A list has something else than numbers.</exception>
    internal void Read(JToken entry)
    {
        page = entry.Int("shop_page", 0);
        ID = entry.Int("id", 0);
        (name, des, useway, iconpath) = (entry.Text("name"), entry.Text("des"), entry.Text("useway"), entry.Text("icon"));
        List<int> durations = Numbers("param");
        RewardData Reward(int param) => new(
            (REWARDTYPE)entry.Int("type", 0), entry.Int("key", 0), param, entry.Int("value", -1));
        rewardData = Reward(durations.FirstOrDefault());
        rewardDataList = [.. durations.Select(Reward)];
        shopID = entry.Int("shop_id", 0);
        need_level = entry.Int("need_userlevel", 0);
        need_player_level = entry.Int("need_playerlevel", 0);
        (sell_coins, sell_cashs, sell_diamonds) = (Numbers("sell_coin"), Numbers("sell_cash"), Numbers("sell_diamonds"));
        (sell_coin, sell_cash, sell_diomond) = (Usual(sell_coins), Usual(sell_cashs), Usual(sell_diamonds));
        (sell_str, sell_att, split) = (entry.Int("sell_str", 0), entry.Int("sell_att", 0), entry.Int("split", 0));
        lable_list = Numbers("label");
        lable = lable_list.FirstOrDefault();
        lable_value_list = [.. Split("label_value").Select(each => float.Parse(each, CultureInfo.InvariantCulture))];
        lable_value = lable_value_list.FirstOrDefault();
        List<int> way = Numbers("goway");
        gowaytab = new() { path = way.FirstOrDefault(), tab = way.Count > 1 ? way[1] : 1 };
        quality = entry.Int("quality", 0);
        limited_time = entry.Int("limit_time", 0);
        InitShopPriceList();

        static int Usual(List<int> prices) => prices.Find(price => price != 0);

        string[] Split(string key) => entry.Text(key).Split([';', '|'], StringSplitOptions.RemoveEmptyEntries);

        List<int> Numbers(string key) => [.. Split(key).Select(each => int.Parse(each, CultureInfo.InvariantCulture))];
    }
}
