using Ko;
using Sideline;
using Zanra;

/// <summary>The match's message box, with OK or with OK and Cancel. The controls rest while it is up.</summary>
public sealed partial class POPWindowUI_InGame : Component, IBackButtonEventHandler
{
    private const string TemplatePath = "assets/zanragame/res/uiresources/prefabs/popwindowui_ingame.prefab";

    private static POPWindowUI_InGame? instance_;

    /// <summary>The OK button that stands beside Cancel.</summary>
    public SceneObject okButton = null!;

    public SceneObject OnlyOkButton = null!;
    public SceneObject cancelButton = null!;
    public LocalizedText titleLabel = null!;
    public LocalizedText msgLabel = null!;
    public LocalizedText okLabel = null!;
    public LocalizedText okLabel2 = null!;
    public LocalizedText cancelLabel = null!;

    /// <summary>Is switched off for a message that comes in words rather than as a key.</summary>
    public LocalizedText? localizedLable;

    private SceneObject? eventReceiver_;
    private string okMethodName_ = "";
    private string cancelMethodName_ = "";
    private PopupInfo? _popupInfo;
    private bool _isOkTheOnlyWayOn;

    public enum PopupType
    {
        Ok = 0,
        OkCancel = 1,
    }

    /// <summary>The box of this scene; hidden when it is new.</summary>
    public static POPWindowUI_InGame instance
        => instance_ = instance_.OrNull() ?? Scene.Find<POPWindowUI_InGame>()
            ?? AssetBundleLoader.Copy<POPWindowUI_InGame>(TemplatePath);

    public bool IsShowing => Object.Active;

    public void Show(PopupType type, PopupInfo info)
    {
        _popupInfo = info;
        ShowButtons(type);
        SetPopupUI();
        SetActive(true);
    }

    /// <summary>Tells something. OK, and the back key too, send a message of that name to the receiver.</summary>
    public void ShowOk(string message, SceneObject? receiver, string okMethodName)
    {
        ShowWords(PopupType.Ok, message);
        (eventReceiver_, okMethodName_, _isOkTheOnlyWayOn) = (receiver, okMethodName, true);
    }

    /// <summary>Asks something. Each button sends a message of its own name to the receiver.</summary>
    public void ShowOkCancel(string message, SceneObject? receiver, string okMethodName, string cancelMethodName)
    {
        ShowWords(PopupType.OkCancel, message);
        (eventReceiver_, okMethodName_, cancelMethodName_) = (receiver, okMethodName, cancelMethodName);
    }

    public void SetActive(bool value) => Object.Active = value;

    public void onPressOk() => Answer("05ButtonClickOK", okMethodName_, _popupInfo?.okCallback);

    public void onPressCancel() => Answer("06ButtonClickCancel", cancelMethodName_, _popupInfo?.cancelCallback);

    public bool OnBackButtonEvent()
    {
        // Who has lost the connection cannot give up, and would be stranded in the match.
        if (_isOkTheOnlyWayOn)
        {
            onPressOk();
        }
        else
        {
            SetActive(false);
        }

        return true;
    }

    protected override void OnEnabled()
    {
        InputManager.Instance.AddBackButtonEventHandler(this);
        GameManager.Current.ui.plays.SetControlEnable(false);
    }

    protected override void OnDisabled()
    {
        InputManager.Existing?.PopBackButtonEventHandler();
        GameManager.Instance?.ui.OrNull()?.plays.SetControlEnable(true);
        _popupInfo?.okCallback = null;
        _popupInfo?.cancelCallback = null;
        _popupInfo = null;
    }

    private static void Write(LocalizedText label, string? key)
    {
        if (!string.IsNullOrEmpty(key))
        {
            label.stringID = key;
        }
    }

    private void ShowWords(PopupType type, string message)
    {
        SetActive(true);
        AudioManager.Instance.PlayClip("03PanelOpen");
        localizedLable?.Enabled = false;
        msgLabel.setText(message);
        ShowButtons(type);
    }

    private void ShowButtons(PopupType type)
    {
        _isOkTheOnlyWayOn = false;
        okButton.Active = cancelButton.Active = type == PopupType.OkCancel;
        OnlyOkButton.Active = type == PopupType.Ok;
    }

    private void SetPopupUI()
    {
        Write(titleLabel, _popupInfo?.titleKey);
        Write(msgLabel, _popupInfo?.msgKey);
        Write(okLabel, _popupInfo?.okTextKey);
        Write(okLabel2, _popupInfo?.okTextKey);
        Write(cancelLabel, _popupInfo?.cancelTextKey);
    }

    private void Answer(string sound, string methodName, Action? callback)
    {
        AudioManager.Instance.PlayClip(sound);
        eventReceiver_.OrNull()?.Send(methodName);
        callback?.Invoke();
        Object.OrNull()?.Active = false;
    }

    /// <summary>
    /// What the box says, by text keys, and what its buttons do. An empty key leaves a text as it is.
    /// </summary>
    public sealed class PopupInfo
    {
        public string titleKey = "";
        public string msgKey = "";
        public string okTextKey = "";
        public string cancelTextKey = "";
        public Action? okCallback;
        public Action? cancelCallback;
    }
}
