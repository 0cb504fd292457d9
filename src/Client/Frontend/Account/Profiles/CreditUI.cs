using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>The badge for the account's credit, which explains itself while a finger stays on it and after a click.</summary>
public sealed class CreditUI : Component
{
    private const string Icon = "assets/zanrashare/images/rewardicon/ui_Icon_reputation_{0}.png";

    private static readonly Wait s_toRead = Wait.RealSeconds(3);

    public DrawingView? creditIcon;

    /// <summary>Marks the lowest band.</summary>
    public SceneObject warningImg = null!;
    public SceneObject? infoObj;
    public Label? descLabel;
    public Label? descOutLabel;

    // The highest credit of each band.
    public int level_49 = 49;
    public int level_59 = 59;
    public int level_79 = 69;
    public int level_89 = 79;
    public int level_max = 100;

    /// <summary>What it explains.</summary>
    public string creditTip = "";

    /// <summary>The name of its picture, which is the band's.</summary>
    public string creditName = "";

    /// <summary>The words stay when the finger lets go.</summary>
    public bool isNeedToClickClose;

    public void ShowCredit(bool staysOpen)
    {
        isNeedToClickClose = staysOpen;
        UpdateUI();
        Object.Active = true;
    }

    public void OnPointerDown(Vector2 pointer) => ShowInfo();

    public void OnPointerUp(Vector2 pointer)
    {
        if (!isNeedToClickClose)
        {
            OnClose();
        }
    }

    /// <summary>A click is over before anybody could read.</summary>
    public void OnClick()
    {
        ShowInfo();
        if (!isNeedToClickClose)
        {
            StopRoutines();
            Run(CloseLater());
        }
    }

    public void ShowInfo()
    {
        if (creditTip.Length > 0)
        {
            descLabel?.Text = creditTip;
            descOutLabel?.Text = creditTip;
            infoObj?.Active = true;
        }
    }

    public void OnClose() => infoObj?.Active = false;

    // Whatever was to close the words later has ended.
    protected override void OnDisabled()
    {
        if (!isNeedToClickClose)
        {
            OnClose();
        }
    }

    private IEnumerator CloseLater()
    {
        yield return s_toRead;
        OnClose();
    }

    private void UpdateUI()
    {
        int credit = UsersDataManager.instance.playUserData.credit;
        warningImg.Active = credit >= 0 && credit <= level_49;
        (int Highest, string Name)[] bands =
            [(level_49, "0_49"), (level_59, "50_59"), (level_79, "60_79"), (level_89, "80_89"), (level_max, "90_100")];
        int band = credit < 0 ? -1 : Array.FindIndex(bands, each => credit <= each.Highest);
        if (band >= 0)
        {
            (creditTip, creditName) = (Localization.Localize($"CreditTip{band + 1}"), bands[band].Name);
        }

        if (creditName.Length > 0)
        {
            AssetBundleLoader.LoadSprite(string.Format(Icon, creditName), creditIcon);
        }
    }
}
