using Sideline;

/// <summary>
/// A box for scripts that says or asks something and can show what it costs. A new wish replaces the old.
/// </summary>
[NeedsTweens("UIPopWinIn", "ColPopWinIn", "UIPopWinOut", "ColPopWinOut")]
public sealed class UIPopWindow : Component
{
    private const string TemplatePath = "assets/zanralobby/res/prefab/popwin/popwinii/UIPopWindow.prefab";

    private static UIPopWindow? _Instance;

    /// <summary>What is active exactly while the box is seen.</summary>
    public SceneObject rootCamera = null!;

    public Label descLabel = null!;

    /// <summary>The price.</summary>
    public Label metalLabel = null!;

    /// <summary>The price once more, where a look needs it twice.</summary>
    public Label? realMetalLabel;

    /// <summary>The currency's icon.</summary>
    public DrawingView metalImg = null!;

    public SceneObject singleOKBtn = null!;
    public SceneObject doubleOKBtn = null!;
    public SceneObject doubleCancelBtn = null!;
    public Label singleOKBtnLabel = null!;
    public Label doubleOKBtnLabel = null!;

    private Action? okAction;
    private Action? cancelAction;

    /// <summary>The currency of a price.</summary>
    public enum MetalType
    {
        None = 0,
        Coin = 1,
        Cash = 2,
        GameCoin = 3,
    }

    /// <summary>The box; hidden when it is new.</summary>
    public static UIPopWindow Instance
        => _Instance = _Instance.OrNull() ?? Scene.Find<UIPopWindow>()
            ?? AssetBundleLoader.Copy<UIPopWindow>(TemplatePath);

    /// <summary>Says something, with a price unless that is 0.</summary>
    public void ShowOK(string desc, int metal, MetalType metalType, string? _btnLabel, Action? _okAction)
    {
        Show(desc, metal, metalType, _btnLabel, singleOKBtnLabel);
        singleOKBtn.Active = true;
        okAction = _okAction;
    }

    /// <summary>Asks something, with a price unless that is 0.</summary>
    public void ShowOKCancel(
        string desc, int metal, MetalType metalType, string? _btnLabel, Action? _okAction, Action? _cancelAction)
    {
        Show(desc, metal, metalType, _btnLabel, doubleOKBtnLabel);
        doubleOKBtn.Active = doubleCancelBtn.Active = true;
        (okAction, cancelAction) = (_okAction, _cancelAction);
    }

    /// <summary>The player agreed.</summary>
    public void OnClickOK() => Answer(okAction);

    /// <summary>The player declined.</summary>
    public void OnClickCancel() => Answer(cancelAction);

    /// <inheritdoc/>
    protected override void OnCreated() => rootCamera.Active = false;

    private static string MetalPath(MetalType type) => type switch
    {
        MetalType.Coin => "assets/zanralobby/res/images/common/button/goldMoneyIcon_01.png",
        MetalType.Cash => "assets/zanralobby/res/images/common/button/diamondMoneyIcon_01.png",
        MetalType.GameCoin => "assets/zanralobby/res/unpackedimages/toolicon/icon_cash_0.png",
        _ => "",
    };

    private void HideAll()
    {
        CommonFunc.RestartTweenPair("UIPopWinIn", "ColPopWinIn");
        metalImg.Object.Active = metalLabel.Object.Active = false;
        realMetalLabel?.Text = "";
        singleOKBtn.Active = doubleOKBtn.Active = doubleCancelBtn.Active = false;
        singleOKBtnLabel.Text = doubleOKBtnLabel.Text = Localization.Localize("mainmenu_matching_confirm");
        (okAction, cancelAction) = (null, null);
    }

    private void Show(string desc, int metal, MetalType metalType, string? caption, Label okLabel)
    {
        HideAll();
        rootCamera.Active = true;
        descLabel.Text = desc;
        if (metal != 0)
        {
            string icon = MetalPath(metalType);
            metalImg.Drawing = icon.Length > 0 ? AssetBundleLoader.LoadSprite(icon) : null;
            metalImg.Object.Active = metalLabel.Object.Active = true;
            metalLabel.Text = $"{metal}";
            realMetalLabel?.Text = metalLabel.Text;
        }

        if (!string.IsNullOrEmpty(caption))
        {
            okLabel.Text = caption;
        }
    }

    /// <summary>Hidden first, so that an action may ask the next question.</summary>
    private void Answer(Action? action)
    {
        CommonFunc.RestartTweenPair("UIPopWinOut", "ColPopWinOut");
        rootCamera.Active = false;
        action?.Invoke();
    }
}
