using Sideline;

namespace Zanra;

/// <summary>The notices that stop the player for a moment: one panel of each type.</summary>
public sealed partial class PopUpController : Component
{
    public const string PATH = "Assets/ZanraGame/Res/UIResources/Prefabs/{0}.prefab";

    public List<PopUpStruct> popUps = [];

    private readonly Dictionary<PopUpType, UIPopUp> popUpDictionary = [];
    private UIPopUp? currentPopUp;

    public enum PopUpType
    {
        /// <summary>Any notice of the match.</summary>
        type0 = 0,

        /// <summary>The notice that the computer has taken the user's player over.</summary>
        type1 = 1,
    }

    /// <summary>Whether the panel that was last addressed is up. The user's controls are not read meanwhile.</summary>
    public bool isPopUpActive => currentPopUp.OrNull()?.Object.Active == true;

    /// <summary>Whether the notice is up that the computer plays for the user.</summary>
    public bool SaysWhoPlays => popUpDictionary.GetValueOrDefault(PopUpType.type1)?.Object.Active == true;

    public void Initialize()
    {
        foreach (PopUpStruct entry in popUps)
        {
            SceneObject? made = AssetBundleLoader.LoadPrefab(string.Format(PATH, entry.fileName))
                ?.Copy(Object, copy => copy.Active = false);
            if (made?.Get<UIPopUp>() is { } panel)
            {
                popUpDictionary[entry.popUpType] = panel;
            }
        }
    }

    public void PopUp(PopUpType popUpType, bool isControlRestricted, PopUpDetails? popUpDetails, bool isActive)
    {
        if (popUpDictionary.TryGetValue(popUpType, out UIPopUp? panel))
        {
            currentPopUp = panel;
            panel.PopUp(
                isControlRestricted, popUpDetails, isActive, popUpType == PopUpType.type1 ? PopupType1OnClose : null);
        }
    }

    public void CloseAll()
    {
        foreach (UIPopUp panel in popUpDictionary.Values)
        {
            panel.PopUp(false, null, false, null);
        }
    }

    /// <summary>
    /// Closes the notice that the computer plays, for who presses an action button under it: he is back, and his match
    /// must not end for want of people while he reads.
    /// </summary>
    public void TakeBack()
    {
        if (SaysWhoPlays)
        {
            popUpDictionary[PopUpType.type1].Object.Active = false;
        }
    }

    /// <summary>Notes the time, so that the press on OK does not take the player back as well.</summary>
    public void PopupType1OnClose() => CharacterManager.Instance?.lastTimeCloseSwitchAIPopup = GameTime.local;

    /// <summary>The template of one type's panel.</summary>
    [TemplateRecord]
    public sealed class PopUpStruct
    {
        public PopUpType popUpType;
        public string fileName = "";
    }
}
