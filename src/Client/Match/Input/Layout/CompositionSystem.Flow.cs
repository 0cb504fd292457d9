/*
 * Opens and closes the layout editor and carries out its save, exit and preview commands. Exit and
 * preview go through AskIfUnsaved, which may ask on the option panel whether to save; the answer
 * then runs as a callback. SaveInternal writes the layout only if no controls overlap, and the
 * commands that save first go on only if it succeeds. The state decides what leaving means: in
 * isolate the editor's scene is unloaded, in game the saved layout is restored and the editor
 * hidden.
 */
using Sideline;
using Zanra;

/// <content>Showing, saving and leaving. The Chinese texts are their own keys.</content>
public sealed partial class CompositionSystem
{
    public const string SaveName = "保存";
    public const string SaveAndPreviewName = "保存/预览";
    public const string SaveSuccessContent = "保存成功！";
    public const string ButtonOverlappedContent = "按钮间相距过近，可能会产生误触，请重新设置";
    public const string SaveQueryContent = "是否保存此次修改？";
    public const string SaveButtonContent = "保存";
    public const string DontSaveButtonContent = "不保存";
    public const string ButtonCompositionSceneName = "ButtonComposition";

    public CompositionOptionPanel? optionPanel;

    /// <summary>The editor's screen. It starts hidden.</summary>
    public SceneObject? layoutUI;

    public Button saveButton = null!;
    public Button previewButton = null!;

    private const string OkContent = "确定";
    private const string SaveFailedContent = "LAYOUT_NOT_SAVED";

    /// <summary>
    /// The frame in which the editor was last hidden, or -1 before that; TakesBack compares it with
    /// the current frame.
    /// </summary>
    private long _hiddenIn = -1;

    /// <summary>Where the editor stands.</summary>
    public enum State
    {
        /// <summary>In a scene of its own, over the lobby.</summary>
        isolate = 0,

        /// <summary>Over a running training.</summary>
        game = 1,
    }

    /// <summary>Whether the editor is shown.</summary>
    public bool isOn { get; private set; }

    /// <summary>Whether the back key is the editor's. The press that closes it is nobody else's either.</summary>
    public bool TakesBack => isOn || _hiddenIn == Time.Frame;

    public static void UIControlApplyTransform() => UIControl.instance?.ApplyButtonTransform();

    public static void UIControlActiveAll() => UIControl.instance?.ActivateAllControls();

    public static void UIControlDeactiveAll()
        => UIControl.instance?.DeactivateControls(Enum.GetValues<UIControl.ControlID>());

    public void Show() => ShowhideInternal(true);

    public void Hide() => ShowhideInternal(false);

    public void OnSaveButtonPress() => SaveInternal();

    /// <summary>
    /// If the save is refused, SaveAndExit leaves the editor open with the reason on the panel;
    /// declining to save goes straight to ExitInternal.
    /// </summary>
    public void OnExitButtonPress() => AskIfUnsaved(SaveAndExit, ExitInternal);

    public void OnPreviewButtonPress() => AskIfUnsaved(SaveAndEnterPreview, PreviewInternal);

    /// <summary>Saves a layout in which nothing overlaps, or says why not. Answers whether it is saved.</summary>
    public bool SaveInternal()
    {
        EndDrag();
        // The overlap check comes first, so an overlapping layout does not reach the file. Null
        // stands for success.
        string? refusal = CheckButtonOverlapped() ? ButtonOverlappedContent : SaveConfig() ? null : SaveFailedContent;
        // In game a success closes the editor without a message; in isolate it is reported on the
        // panel, as a refusal is in both states.
        if (refusal is null && state == State.game)
        {
            ExitInternal();
        }
        else
        {
            ShowOptionPanel(refusal ?? SaveSuccessContent, OkContent, null);
        }

        return refusal is null;
    }

    public void SaveAndExit()
    {
        if (SaveInternal())
        {
            ExitInternal();
        }
    }

    public void SaveAndEnterPreview()
    {
        if (SaveInternal())
        {
            PreviewInternal();
        }
    }

    public void ExitInternal()
    {
        if (state == State.isolate)
        {
            LoadedScene(ButtonCompositionSceneName)?.Unload();
            return;
        }

        // Puts back what was moved but not saved; after a save it reads the layout just written.
        LoadConfig();
        UpdateButtonBoundsView();
        ReturnToMatch();
    }

    public void PreviewInternal()
    {
        if (state == State.isolate)
        {
            EnterTrain();
        }
        else
        {
            ReturnToMatch();
        }
    }

    /// <summary>Leaves the lobby for a training in which the saved layout can be tried.</summary>
    public void EnterTrain()
    {
        if (LobbyGuard.CanLeave())
        {
            SinglePlay.StartFreeCourt();
        }
    }

    public void ShowOptionPanel(string content) => optionPanel?.Show(content);

    public void ShowOptionPanel(string content, string buttonContent, Action? buttonAction)
        => optionPanel?.Show(content, buttonContent, buttonAction);

    public void ShowOptionPanel(
        string content, string positiveContent, Action? positiveAction, string negativeContent, Action? negativeAction)
        => optionPanel?.Show(content, positiveContent, positiveAction, negativeContent, negativeAction);

    /// <summary>
    /// Ignores case, and answers null if no such scene is loaded, in which case ExitInternal
    /// unloads nothing.
    /// </summary>
    internal static Scene? LoadedScene(string name) => Sideline.Engine.Current.Scenes.All
        .FirstOrDefault(scene => scene.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    protected override void OnCreated()
    {
        if (state == State.isolate)
        {
            // This may run before the frames are made: _frames is empty until OnStart, which
            // colours them itself.
            Show();
        }
    }

    private void NameCommands()
    {
        // In game a successful save also returns to the running training, which the longer name
        // announces.
        saveButton.Text = Localization.Localize(state == State.game ? SaveAndPreviewName : SaveName);
        previewButton.Object.Active = state == State.isolate && !CommonData.FindFunTag(FunTag.Character_Train);
    }

    private void ShowhideInternal(bool show)
    {
        // Without this, a repeated Hide would renew _hiddenIn, and TakesBack would claim the back
        // key for a later frame too.
        if (isOn == show)
        {
            return;
        }

        isOn = show;
        layoutUI?.Active = show;
        if (show)
        {
            UIControlDeactiveAll();
            UpdateButtonBoundsView();
        }
        else
        {
            _hiddenIn = Time.Frame;
            UIControlActiveAll();
        }
    }

    private void AskIfUnsaved(Action saveFirst, Action goOn)
    {
        // Only SaveConfig clears dirty, so it stays set when a control is put back by hand or by
        // LoadConfig; the comparison settles whether anything really differs. Coming second, it
        // reads the file only when something was touched.
        if (dirty && DiffersFromSaved())
        {
            ShowOptionPanel(SaveQueryContent, SaveButtonContent, saveFirst, DontSaveButtonContent, goOn);
        }
        else
        {
            goOn();
        }
    }

    private void ReturnToMatch()
    {
        optionPanel?.Hide();
        Hide();
    }
}
