using Sideline;

/// <summary>Uses some of an item.</summary>
[NeedsTweens("BagUseWinIn", "BagUseWinColIn", "BagUseWinOut", "BagUseWinColOut")]
public sealed class BagUseWin : BagCountWin
{
    public Label txt_useNum = null!;

    public int usenum => Number;

    public override void PlayOpenAni()
    {
        CommonFunc.TweenRestartById("BagUseWinIn");
        CommonFunc.TweenRestartById("BagUseWinColIn");
    }

    public override void PlayCloseAni()
    {
        CommonFunc.TweenRestartById("BagUseWinOut");
        CommonFunc.TweenRestartById("BagUseWinColOut");
    }

    public override void SetSellNum(int number, int count) => txt_useNum.Text = $"{number}/{count}";

    private protected override HqSocket.HqSocketMsg? Send(int id, HqSocket.CallBackData? reader)
        => Http.UseBackpackReward(Sid, id, Number, callBack: reader);
}
