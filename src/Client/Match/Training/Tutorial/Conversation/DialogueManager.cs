using System.Globalization;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// Leads through the conversation of the tutorial: a script for each play, which pauses while that is played.
/// </summary>
public sealed partial class DialogueManager : Component
{
    /// <summary>Names and lines are keys of the text tables.</summary>
    public bool isLocalizedText;

    public Drawing[] icons = [];

    /// <summary>The pictures that can pop up.</summary>
    public Drawing[] popups = [];

    /// <summary>The hands that point at controls.</summary>
    public SceneObject[] pointers = [];

    /// <summary>Stands in for the scoreboard while a line speaks of it.</summary>
    public SceneObject? dm_scoreboard;
    public SceneObject? scoreboardPosition;

    /// <summary>What is played first.</summary>
    public ID firstID;

    public DialogueStruct[] dialogueStruct = [];

    /// <summary>The window in which everything is said.</summary>
    public DialogueDisplay createdDialog = null!;

    public TutorialManager tutorialManager = null!;

    private const string Began = "0";
    private const string Ended = "1";

    private readonly Dictionary<string, Drawing> iconDict = [];
    private readonly Dictionary<string, Drawing> popupDict = [];
    private uint structIterator;

    /// <summary>The script that is on.</summary>
    public DialogueStruct currentStruct { get; private set; } = new();

    /// <summary>Hands point at something, which has to be seen for that.</summary>
    public bool isPointing => Array.Exists(pointers, static pointer => pointer.Active);

    private static PublicDataManager Record => PublicDataManager.instance;

    private static int Level => UsersDataManager.instance.playUserData?.level ?? 0;

    /// <summary>Opens the window with the first line of a script.</summary>
    public void StartDialogue(TextAsset textAsset)
    {
        HideControlButton();
        createdDialog.Object.Active = true;
        if (Dialogue.LoadDialogue(textAsset) is not { } dialogue)
        {
            return;
        }

        createdDialog.Initialize(dialogue);
        (Record.TutorialBeginTime, Record.TutorialBeginLevel) = (Sideline.Calendar.Now, Level);
        InGameGuideRewardInterface.SendTutorialSysLog(
            $"{Record.TutorialBeginLevel}", "0", "endlv", Began, textAsset.Name);
    }

    /// <summary>Ends the current script, and answers whether there is another.</summary>
    public bool SetCurrentStructToNext()
    {
        if (structIterator < dialogueStruct.Length)
        {
            currentStruct = dialogueStruct[structIterator];
            double seconds = (Sideline.Calendar.Now - Record.TutorialBeginTime).TotalSeconds;
            InGameGuideRewardInterface.SendTutorialSysLog(
                $"{Record.TutorialBeginLevel}",
                seconds.ToString(CultureInfo.InvariantCulture),
                $"{Level}",
                Ended,
                currentStruct.fileName.Name);
        }

        structIterator++;
        if (structIterator >= dialogueStruct.Length)
        {
            return false;
        }

        currentStruct = dialogueStruct[structIterator];
        return true;
    }

    /// <summary>Goes to the script in whose pause a step is played; answers whether there is one.</summary>
    public bool JumpTo(ID step)
    {
        int place = Array.FindIndex(dialogueStruct, entry => entry.playID == step);
        if (place >= 0)
        {
            (structIterator, currentStruct) = ((uint)place, dialogueStruct[place]);
            StartDialogue(currentStruct.fileName);
        }

        return place >= 0;
    }

    /// <summary>Hides the controls, unless hands point at them.</summary>
    public void HideControlButton() => GameManager.Current.ui.SetControlUI(isPointing);

    public void ShowControlButton() => GameManager.Current.ui.SetControlUI(true);

    public Drawing? GetPopup(string? name) => name is { Length: > 0 } ? popupDict.GetValueOrDefault(name) : null;

    public Drawing? GetIcon(string? name) => name is { Length: > 0 } ? iconDict.GetValueOrDefault(name) : null;

    protected override void OnCreated()
    {
        ID playID = firstID;
        foreach (DialogueStruct entry in dialogueStruct)
        {
            (entry.playID, playID) = (playID, entry.nextID);
        }

        currentStruct = dialogueStruct[0];
        createdDialog.dialogueManager = this;
        foreach (Drawing icon in icons)
        {
            iconDict.TryAdd(icon.Name, icon);
        }

        foreach (Drawing popup in popups)
        {
            popupDict.TryAdd(popup.Name, popup);
        }
    }

    /// <summary>A script, and the step that is played in its pause.</summary>
    [TemplateRecord]
    public sealed class DialogueStruct
    {
        /// <summary>Follows from the entry before.</summary>
        public ID playID;

        /// <summary>What is played in the next entry's pause.</summary>
        public ID nextID;

        /// <summary>The number of the line after which the step is played.</summary>
        public int cutIndex;

        public TextAsset fileName = null!;
    }
}
