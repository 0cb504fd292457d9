/*
 * Lets the user pick a head: opening rebuilds the cells from the known heads, a click on a cell
 * stores its number in headIcon, and the button sends that number. The choice is static, so cells
 * write it directly and then call SetSelectStatus to redraw the marks. Once the server's answer is
 * taken, the picker closes and the user's card is shown again.
 */
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Lists all heads, and has the account show the chosen one.</summary>
public sealed class UserHeadChange : Component
{
    private const int None = 0;

    /// <summary>The head that is chosen; 0 for none.</summary>
    public static int headIcon;

    public Place grid = null!;

    /// <summary>The resting cell that is copied.</summary>
    public UserHeadSlot headSlot = null!;
    public Touchable changeBtn = null!;

    public Dictionary<int, HeadIconData> headDic { get; } = [];

    public void ShowUserHead()
    {
        Object.Active = true;
        UpdateUI();
    }

    public void UpdateUI()
    {
        // Each opening starts without a choice, which keeps the button grey until a cell is
        // clicked.
        headIcon = None;
        headDic.Clear();
        foreach (LocalFrameData head in UserHeadFrameDataManager.HeadDataList ?? [])
        {
            // Number 0 means no choice, so a head with it would appear marked from the start.
            if (head.id != None)
            {
                headDic.TryAdd(
                    head.id, new() { icon = head.id, img = AssetBundleLoader.LoadSprite(Friends.HeadPath(head.id)) });
            }
        }

        // The cells must have their data before the marks are set, since marking compares each
        // cell's icon with the choice.
        UpdateHeadList();
        SetSelectStatus();
    }

    public void UpdateHeadList() => Utile.AddGridChild(
        grid, headSlot, [.. headDic.Values], (head, slot) => slot.SetData(head));

    /// <summary>Marks the chosen head, which can then be taken.</summary>
    public void SetSelectStatus()
    {
        CommonFunc.SetGrey(changeBtn.Object, headIcon == None);
        grid.Object.GetAllInChildren<UserHeadSlot>().ForEach(slot => slot.selectObj.Active = slot.data?.icon == headIcon);
    }

    public void OnChangeHead() => View.Of(this)?.Ask(
        HttpModule.instance.ChangeIcon(UsersDataManager.instance.playUserData.sid, headIcon), Take, changeBtn);

    public void OnClose() => Object.Active = false;

    private void Take(JToken detail)
    {
        OnClose();
        ZanraGameFriend.instance?.ShowOwnCard();
    }
}
