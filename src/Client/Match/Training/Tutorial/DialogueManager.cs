using Sideline;

namespace Zanra;

/// <summary>Leads the conversation of the tutorial, which says what is played.</summary>
[StandIn("The tutorial has no conversation, so nobody says what to do or which step comes next.")]
public sealed partial class DialogueManager : Component
{
    /// <summary>The hands that point at controls.</summary>
    public SceneObject[] pointers = [];
    public SceneObject? dm_scoreboard;
    public SceneObject? scoreboardPosition;

    /// <summary>Begins with the first words.</summary>
    public void StartDialogue()
    {
    }

    public void HideControlButton() => GameManager.Current.ui.SetControlUI(false);

    public void ShowControlButton() => GameManager.Current.ui.SetControlUI(true);
}
