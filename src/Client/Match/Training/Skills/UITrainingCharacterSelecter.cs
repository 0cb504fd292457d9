/*
 * Copies one entry for each character, marks the chosen one and mirrors it in the badge. The badge
 * looks nothing up itself: OnCharacterChanged takes pictures and name from the matching entry, so
 * the entries must be filled before it runs. Opening, closing and the back button all end in
 * OnCharacterSelecterClicked, which switches list, curtain, play controls and back-button handler
 * together.
 */
using Sideline;

namespace Zanra;

/// <summary>Whom the player trains with: a badge, and the list that it opens.</summary>
public sealed partial class UITrainingCharacterSelecter : Component, IBackButtonEventHandler
{
    /// <summary>The list, and what is copied into it for each character.</summary>
    public SceneObject characterView = null!;
    public UITrainingCharacterItem characterViewItem = null!;
    public SceneObject root = null!;

    public DrawingView selectedModel = null!;
    public DrawingView selectedPosition = null!;
    public Label selectedName = null!;

    private readonly List<UITrainingCharacterItem> uiCharacterItems = [];

    /// <summary>Keeps fingers from the court while the list is open.</summary>
    public SceneObject? curtain { get => field.OrNull(); set; }

    /// <summary>Lists the characters, and shows the one of an ID, or else the first.</summary>
    /// <returns>Who is shown; none if there is nobody.</returns>
    public CharacterData? GenerateCharacterViewList(List<CharacterData> characterDatas, int targetCharacterIndex)
    {
        foreach (CharacterData data in characterDatas)
        {
            UITrainingCharacterItem item = characterViewItem.Object.Copy(root).Get<UITrainingCharacterItem>()!;
            item.Initialize(data);
            item.Object.Active = true;
            uiCharacterItems.Add(item);
        }

        // The template is no entry itself, so it is hidden, which is why each copy above is
        // switched on explicitly.
        characterViewItem.Object.Active = false;
        // With characters 3 and 7, a target of 7 picks 7 and a target of 9 falls back to 3; an
        // empty list gives null and leaves the badge untouched.
        CharacterData? chosen = characterDatas.Find(data => data.characterID == targetCharacterIndex)
            ?? characterDatas.FirstOrDefault();
        if (chosen is not null)
        {
            OnCharacterChanged(chosen);
        }

        return chosen;
    }

    public void OnCharacterChanged(CharacterData characterData)
    {
        foreach (UITrainingCharacterItem item in uiCharacterItems)
        {
            bool isChosen = item.data.characterID == characterData.characterID;
            item.selectImg.Active = isChosen;
            if (isChosen)
            {
                selectedModel.Drawing = item.model.Drawing;
                selectedPosition.Drawing = item.position.Drawing;
                selectedName.Text = item.characterName.Text;
            }
        }

        OnCharacterSelecterClicked(false);
        GameManager.Current.ui.plays.root.OrNull()?.Active = true;
    }

    public void OnShowCharacterSelect() => OnCharacterSelecterClicked(true);

    public void OnCloseCharacterSelect() => OnCharacterSelecterClicked(false);

    public void OnCharacterSelecterClicked(bool open)
    {
        // Keeps adding and popping the handler in pairs. Pop does not say whose handler it
        // removes, so closing a list that is already closed, as the first choice after creation
        // does, could take away another component's.
        if (characterView.Active == open)
        {
            return;
        }

        GameManager.Current.ui.plays.SetControlEnable(!open);
        curtain?.Active = open;
        characterView.Active = open;
        if (open)
        {
            InputManager.Instance.AddBackButtonEventHandler(this);
        }
        else
        {
            InputManager.Instance.PopBackButtonEventHandler();
        }
    }

    public bool OnBackButtonEvent()
    {
        OnCharacterSelecterClicked(false);
        return true;
    }

    protected override void OnCreated() => characterView.Active = false;
}
