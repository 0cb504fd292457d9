using Sideline;

/// <summary>The match's message box, with OK or with OK and Cancel.</summary>
[StandIn("The message box is never shown, so its question cannot be answered.")]
public sealed class POPWindowUI_InGame : Component
{
    public enum PopupType
    {
        Ok = 0,
        OkCancel = 1,
    }

    public static POPWindowUI_InGame instance
        => Scene.Find<POPWindowUI_InGame>() ?? new SceneObject(nameof(POPWindowUI_InGame)).Add<POPWindowUI_InGame>();

    public bool IsShowing => false;

    public void Show(PopupType type, PopupInfo info) => Log.Warning(Localization.Localize(info.msgKey));

    /// <summary>What the box says, by text keys, and what its buttons do.</summary>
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
