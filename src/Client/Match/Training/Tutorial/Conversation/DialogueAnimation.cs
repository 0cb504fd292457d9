using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Writes a line letter by letter, and shows when it is complete.</summary>
public sealed partial class DialogueAnimation : Component
{
    /// <summary>How long a letter takes.</summary>
    public float seconds = 0.5f;

    public SceneObject continueIcon = null!;

    /// <summary>A line is being written.</summary>
    public bool isStringBeingRevealed;

    private Label textComponent = null!;

    public IEnumerator DisplayString(string stringToDisplay, bool isEndOfDialogue)
    {
        if (stringToDisplay.Length == 0)
        {
            yield break;
        }

        HideIcon();
        int letters = 1;
        for (float elapsed = 0; letters < stringToDisplay.Length; elapsed += Time.Delta)
        {
            letters = Math.Min(1 + (int)(elapsed / seconds), stringToDisplay.Length);
            textComponent.Text = stringToDisplay[..letters];
            yield return null;
        }

        textComponent.Text = stringToDisplay;
        ShowIcon(isEndOfDialogue);
        isStringBeingRevealed = false;
    }

    public void ShowIcon(bool isEndOfDialogue) => continueIcon.Active = true;

    public void HideIcon() => continueIcon.Active = false;

    protected override void OnCreated()
    {
        textComponent = Get<Label>()!;
        textComponent.Text = "";
        HideIcon();
    }
}
