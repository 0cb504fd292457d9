using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>The box in which lessons speak: it fades in, waits for an answer or for a while, and fades out.</summary>
public sealed partial class UIDialog : Component
{
    private const string TemplatePath = "Assets/ZanraGame/Res/UIResources/Prefabs/Dialog.prefab";
    private const float UsualSeconds = 2;

    private static UIDialog? instance;

    public Label text = null!;

    /// <summary>Holds the buttons and the field.</summary>
    public SceneObject buttonRoot = null!;

    public Button okButton = null!;
    public Button cancelButton = null!;
    public InputField inputField = null!;

    /// <summary>All that fades.</summary>
    public Place group = null!;

    public Curve enableAlphaCurve = Curve.Line(0, 0, 0.2f, 1);
    public Curve disableAlphaCurve = Curve.Line(0, 1, 0.2f, 0);

    private bool done;

    public enum Mode
    {
        TEXT = 0,
        OK = 1,
        OK_CANCEL = 2,
        INPUT = 3,
    }

    /// <summary>The dialog of this scene; hidden when it is new.</summary>
    public static UIDialog Instance
        => instance = instance.OrNull() ?? AssetBundleLoader.Copy<UIDialog>(TemplatePath, Scene.Find<UIGame>()?.Object);

    public Mode mode { get; private set; }

    /// <summary>The last answer was OK.</summary>
    public bool ok { get; private set; }

    private static PlayUIController? Controls => GameManager.Instance?.ui.plays;

    /// <summary>Shows words for some seconds; without any until <see cref="Hide"/>.</summary>
    public static void Show(string text, float duration = UsualSeconds) => Request(Mode.TEXT, text, duration);

    public static void ShowOk(string text)
    {
        Controls?.SetControlEnable(false);
        Request(Mode.OK, text);
    }

    public static void ShowOkCancel(string text) => Request(Mode.OK_CANCEL, text);

    public static void ShowInput(string text) => Request(Mode.INPUT, text);

    /// <summary>A routine for the caller to run, which asks for a line and hands it over.</summary>
    public static IEnumerator ShowInputAndWait(string text, Action<string> _inputText)
    {
        Instance.Object.Active = true;
        return Instance.Begin(Mode.INPUT, text, UsualSeconds, _inputText);
    }

    /// <summary>Ends the request as if it had been answered.</summary>
    public static void Hide() => instance.OrNull()?.done = true;

    public void OnOkButton() => (done, ok) = (true, true);

    public void OnCancelButton() => (done, ok) = (true, false);

    private static void Request(Mode mode, string text, float duration = UsualSeconds)
    {
        Instance.Object.Active = true;
        Instance.Run(Instance.Begin(mode, text, duration, null));
    }

    private IEnumerator Begin(Mode mode, string text, float duration, Action<string>? inputText)
    {
        (this.mode, this.text.Text, done, ok) = (mode, text, false, false);
        Routine fadeIn = Run(PlayAlphaCurve(enableAlphaCurve));
        buttonRoot.Active = mode != Mode.TEXT;
        inputField.Object.Active = mode == Mode.INPUT;
        cancelButton.Object.Active = mode == Mode.OK_CANCEL;
        Get<Canvas>()?.KeepsKeys = mode != Mode.TEXT;
        if (mode == Mode.INPUT)
        {
            Sideline.Engine.Current.Focus.Give(inputField.Touch);
        }

        for (float elapsed = 0; !done; elapsed += Time.Delta)
        {
            yield return null;
            done |= mode == Mode.TEXT && duration > 0 && elapsed >= duration;
        }

        inputText?.Invoke(inputField.Text);
        fadeIn.Stop();
        yield return PlayAlphaCurve(disableAlphaCurve);

        // A lesson answers OK with its next words, which this request's end must not take away.
        if (done)
        {
            Controls?.SetControlEnable(true);
            Object.Active = false;
        }
        else
        {
            group.Opacity = 1;
        }
    }

    private IEnumerator PlayAlphaCurve(Curve curve)
    {
        for (float time = 0; time <= curve.Duration; time += Time.Delta)
        {
            group.Opacity = curve.At(time);
            yield return null;
        }

        group.Opacity = curve.At(curve.Duration);
    }
}
