/// <summary>
/// Something that the shop offers. Each price is there once as the usual one and once as a list of all.
/// </summary>
public partial class ShopBaseInfo
{
    public int ID;
    public int shopID;
    public int page;
    public string name = "";
    public string des = "";
    public string useway = "";
    public string iconpath = "";
    public string position = "";
    public int quality;
    public RewardData? rewardData;
    public List<RewardData?> rewardDataList = [];
    public int need_level;
    public int need_player_level;
    public int limited_time;
    public int prerogative;
    public int sell_coin;
    public List<int> sell_coins = [];
    public int sell_cash;
    public List<int> sell_cashs = [];
    public int sell_diomond;
    public List<int> sell_diamonds = [];
    public int sell_str;
    public int sell_att;
    public int split;
    public int lable;
    public List<int> lable_list = [];
    public float lable_value;
    public List<float> lable_value_list = [];
    public GowayTab gowaytab = new();
    public List<PaymentType> paymentTypeList = [];

    /// <summary>The amounts to pay, in the order of <see cref="paymentTypeList"/>.</summary>
    public List<int> playmentList = [];

    /// <summary>The ways of paying that are accepted.</summary>
    public List<PaymentType> paymentList = [];

    /// <summary>Where in the lobby it can be had.</summary>
    public sealed class GowayTab
    {
        public int path;
        public int tab = 1;
    }
}
