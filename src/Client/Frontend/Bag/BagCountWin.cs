using Sideline;
using Request = HqSocket.HqSocketMsg;

/// <summary>Asks how many of an item are meant, from one to all.</summary>
public abstract class BagCountWin : KoWINUIBehaviour
{
    public KoBackpackItem item = null!;
    public Label txt_name = null!;

    /// <summary>How many there are.</summary>
    public Label txt_num = null!;
    public Touchable btn_OK = null!;
    public Touchable btn_less = null!;
    public Touchable btn_more = null!;
    public Touchable btn_max = null!;

    public BackPackData? data { get; private set; }

    /// <summary>How many there are.</summary>
    public int count { get; private set; }

    /// <summary>The same as the window says it.</summary>
    protected virtual string Owned => $"{count}";

    /// <summary>How many are meant.</summary>
    protected int Number { get; private set; } = 1;

    public override void Open()
    {
        data = (context as BagCountContext)?.data;
        count = UsersDataManager.instance.backpackList.Find(each => each.id == data?.id)?.RewardValue ?? 0;
        base.Open();
        item.SetData(data);
        txt_name.Text = item.ItemNameLabel?.Text ?? "";
        txt_num.Text = string.Format(Localization.Localize("拥有    {0}"), Owned);
        Choose(1);
    }

    public void OnClickRightAdd() => Choose(Number + 1);

    public void OnClickLeftMinus() => Choose(Number - 1);

    public void OnClickMax() => Choose(count);

    /// <summary>Whoever has opened the window closes it when there is an answer.</summary>
    public void OnClickOK()
    {
        if (data is not null && context is BagCountContext asked)
        {
            Ask(Send(data.id, asked.action), _ => asked.actionAfter?.Invoke(), btn_OK);
        }
    }

    public void OnClickCancel() => Back();

    /// <summary>Shows how many of how many are meant.</summary>
    public abstract void SetSellNum(int number, int count);

    private protected abstract Request? Send(int id, HqSocket.CallBackData? reader);

    private void Choose(int number)
    {
        Number = Math.Clamp(number, 1, Math.Max(count, 1));
        SetSellNum(Number, count);
        btn_less.Interactable = Number > 1;
        btn_more.Interactable = btn_max.Interactable = Number < count;
    }
}
