/*
 * Sets up a spectator's panels and keeps them on one followed player. Initialize fills the team
 * menus, the figures and both popups, and loads the options window. A tap on an entry, or
 * FollowNext standing in for one, goes through OnCharacterElementClick, which clears the old marks
 * and then points CharacterManager, the figures, the floor marks and the name tags at the new
 * player. The followed player's ID is read from CharacterManager, not kept here.
 */
using Sideline;

namespace Zanra;

/// <summary>
/// What a spectator has in place of controls: both teams to choose from, and the chosen one's figures.
/// </summary>
public sealed partial class UIObserver : Component
{
    public const string IN_MATCH_OPTIONS_PATH = "assets/zanragame/res/uiresources/prefabs/inmatchoptions.prefab";

    public UIObserverCharacterMenu[] characterMenus = [];
    public UIObserverCharacterInfomation? characterInfomation;
    public UIObserverPopupScore? popupScore;
    public UIObserverPopupSkill? popupSkill;
    public SceneObject? inMatchOptionsRoot;

    public UIInMatchOptions? inMatchOptions { get; private set; }

    /// <summary>The player whom the spectator came to watch, whomever he follows now.</summary>
    public Character? mainObseverCharacter { get; private set; }

    public bool Initialize()
    {
        // Has to be set before the menus and popups build their entries, since each entry compares
        // its player with this one to decide on its targetImage.
        mainObseverCharacter = Character.GetByID(CharacterManager.Current.m_uMainObserverID);
        foreach (UIObserverCharacterMenu menu in characterMenus)
        {
            menu.Initialize();
        }

        characterInfomation?.Initialize();
        popupScore?.Initialize();
        popupSkill?.Initialize();
        popupSkill?.InitializeToolTip();
        InitializeInMatchOptions();
        if (mainObseverCharacter is { } watched)
        {
            InitializeCharacterUI(watched);
        }

        return true;
    }

    /// <summary>
    /// Leaves the tapped entry unmarked too; the entry marks itself once this returns.
    /// </summary>
    public void OnCharacterElementClick(UIObserverCharacterElement element)
    {
        foreach (UIObserverCharacterMenu menu in characterMenus)
        {
            menu.SetElementActivationObject(false);
        }

        OnTargetChanged(element);
    }

    /// <summary>Follows the next player of the lists, for who has no mouse.</summary>
    public void FollowNext()
    {
        List<UIObserverCharacterElement> all = [.. characterMenus.SelectMany(static menu => menu.elements)];
        int followed = all.FindIndex(
            static element => element.character?.charID == CharacterManager.Current.m_uObserverTargetID);
        // Wraps from the last entry to the first: with six entries, index 5 gives 6 % 6 = 0. If
        // nobody in the lists is followed, FindIndex gives -1 and the first entry is taken. With
        // no entries, Max keeps the divisor at 1 and nothing happens.
        all.ElementAtOrDefault((followed + 1) % Math.Max(all.Count, 1))?.OnCharacterElementClick();
    }

    public void OnSettingButtonClick() => inMatchOptions?.OnInMatchOptionOpen();

    public void OnScoreChanged()
    {
        popupScore?.OnScoreChanged();
        characterInfomation?.OnTargetChanged();
    }

    /// <summary>Draws floor marks and name tags as one player would see them.</summary>
    private static void InitializeCharacterUI(Character viewer)
    {
        foreach (Character character in Character.GetAll())
        {
            character.mark.OrNull()?.SetImmediately(UICharacterMark.ModeOf(character, viewer));
            character.ui?.nametag?.SetTextColor();
        }
    }

    private void InitializeInMatchOptions()
    {
        inMatchOptions = AssetBundleLoader.LoadPrefab(IN_MATCH_OPTIONS_PATH)
            ?.Copy(inMatchOptionsRoot, made => made.Active = false).Get<UIInMatchOptions>();
        inMatchOptions?.Initialize(GameManager.Current.ui);
    }

    private void OnTargetChanged(UIObserverCharacterElement element)
    {
        // Looks the player up again by ID; when that finds nobody, the target and the panels stay
        // as they are.
        if (element.character is { } listed && Character.GetByID(listed.charID) is { } target)
        {
            CharacterManager.Current.SetObserverTarget(target.charID);
            characterInfomation?.OnTargetChanged(target);
            InitializeCharacterUI(target);
        }
    }
}
