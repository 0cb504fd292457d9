using Sideline;

/// <summary>Sells some of an item.</summary>
public sealed class BagSellWin : BagCountWin
{
    public Label txt_sellNum = null!;

    /// <summary>What one of them brings, and what all that are chosen do.</summary>
    public Label txt_coin = null!;
    public Label txt_totalcoin = null!;

    public int sell_num => Number;

    protected override string Owned => $"<color=#FF090E>{count}</color>";

    public override void SetSellNum(int number, int count)
    {
        txt_sellNum.Text = $"{number}/{count}";
        (txt_coin.Text, txt_totalcoin.Text) = ($"{data?.sell}", $"{data?.sell * number}");
    }

    private protected override HqSocket.HqSocketMsg? Send(int id, HqSocket.CallBackData? reader)
        => Http.SellBackpackReward(Sid, id, Number, callBack: reader);
}
