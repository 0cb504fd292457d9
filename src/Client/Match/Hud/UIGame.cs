using Sideline;

namespace Zanra;

/// <summary>The root of the match's interface. Everybody reaches its widgets through it.</summary>
public partial class UIGame : Component
{
    public const string OBSERVER_PATH = "Assets/ZanraGame/Res/UIResources/Prefabs/Observer.prefab";

    public UIScreenTransition screenTransition = null!;

    /// <summary>What belongs to the player's own play.</summary>
    public PlayUIController plays = new();

    /// <summary>What everybody sees: the score, the notices.</summary>
    public CommonUIController commons = new();

    /// <summary>Shown only while the log for debugging is open.</summary>
    public SceneObject[] debugs = [];

    public SceneObject? replayRoot;
    public UILoading? loading { get => field.OrNull(); set; }
    public UIHighlight? highlight { get => field.OrNull(); set; }

    /// <summary>Holds the players' panels.</summary>
    public SceneObject? uiCharacterRoot;

    /// <summary>What the players' panels are made from; they stand beside it.</summary>
    public UICharacter? uiCharacterOriginal;

    public SceneObject? inMatchOptionsRoot;
    public SceneObject? chatList;
    public SceneObject? chatView;

    /// <summary>Only there for somebody who watches.</summary>
    public UIObserver? observer { get => field.OrNull(); set; }

    public PopUpController? popUp { get => field.OrNull(); set; }
    public SceneObject? cheerLeaderNametagObj;
    public CameraDirectSwitch? cameraDirectSwitch;
    public UIChatListControl? chatListControl { get => field.OrNull(); set; }
    public Acts? animator;
    public SceneObject? inMatchOptionsCache;

    private const string ElevenRulePath = "Assets/ZanraGame/Prefabs/UI/UIElevenRule.prefab";

    private UIInMatchOptions? _option;

    /// <summary>The options panel, or none.</summary>
    public UIInMatchOptions? option => _option;

    private static bool IsObserving => GameManager.Instance?.m_bMyObserverMode == true;

    /// <summary>What can be prepared before anybody knows who plays.</summary>
    public bool Initialize()
    {
        if (!GameModeHelper.isMatchServer)
        {
            // The lobby has taken the sounds of buttons and windows down behind it.
            AudioManager.Instance.Initialize();
        }

        animator = Get<Acts>();
        bool hasLoading = loading?.Initialize() == true;
        SetLoadingUI(true);
        plays.Initialize();
        EnableDebugUI();
        bool hasTransition = screenTransition.OrNull()?.Initialize() == true;
        bool hasHighlight = highlight?.Initialize() == true;
        popUp?.Initialize();
        bool hasOption = InitializeOption();
        return hasLoading && hasTransition && hasHighlight && hasOption;
    }

    /// <summary>The rest, once all players are there.</summary>
    public bool DelayedInitialize()
    {
        chatListControl?.Initialize();
        commons.Initialize();
        Character? user = Character.user;
        if (user is { charInfo: { } info })
        {
            plays.uiEventIcon.OrNull()?.Initialize(info.chaos_buff_cardid);
        }

        plays.controls?.vimorButton.OrNull()?.Initialize();
        if (user != null)
        {
            plays.uiSynergy.OrNull()?.Initialize(IsObserving ? null : user.helper.synergyList);
        }

        return true;
    }

    public bool InitializeObserver()
    {
        if (!IsObserving || AssetBundleLoader.LoadPrefab(OBSERVER_PATH) is not { } template)
        {
            return false;
        }

        SceneObject made = template.Copy(Object);
        made.Active = false;
        made.SiblingIndex = (commons.root?.SiblingIndex ?? 0) + 1;
        observer = made.Get<UIObserver>();
        return observer != null && observer.Initialize();
    }

    /// <summary>The panel of the rule that eleven points win. Nobody but scripts asks for it.</summary>
    public bool InitializeElevenRule()
        => AssetBundleLoader.LoadPrefab(ElevenRulePath)?.Copy(commons.root) is not null;

    public bool InitializeOption()
    {
        if (AssetBundleLoader.LoadPrefab(UIObserver.IN_MATCH_OPTIONS_PATH) is not { } template)
        {
            return false;
        }

        inMatchOptionsCache = template.Copy(inMatchOptionsRoot.OrNull() ?? Object);
        inMatchOptionsCache.Active = false;
        _option = inMatchOptionsCache.Get<UIInMatchOptions>();
        _option.OrNull()?.Initialize(this);
        return _option != null;
    }

    /// <summary>Once a match has ended, nobody can give it up any more.</summary>
    public void OnInMatchOptionsClick()
    {
        if (GameManager.Current.state.behaviour == GameBehaviour.ID.MatchResult)
        {
            return;
        }

        if (inMatchOptionsCache == null)
        {
            InitializeOption();
        }

        inMatchOptionsCache.OrNull()?.Active = true;
    }

    /// <summary>Makes a player's panel.</summary>
    public UICharacter? AddUICharacter(Character character)
    {
        if (uiCharacterOriginal == null)
        {
            return null;
        }

        SceneObject made = uiCharacterOriginal.Object.Copy();
        made.Active = true;
        UICharacter? panel = made.Get<UICharacter>();
        panel?.SetCharacter(character);
        return panel;
    }

    /// <summary>
    /// Tells how the tasks of a story match go. The user's own deeds count, and those that nobody did.
    /// </summary>
    public void UpdateStoryQuestUI_StorymodeOnly(uint charID, UIStoryQuest.QuestType questType, int questValue)
        => UpdateStoryQuestUI_StorymodeOnly(Character.GetByID(charID), questType, questValue);

    /// <inheritdoc cref="UpdateStoryQuestUI_StorymodeOnly(uint, UIStoryQuest.QuestType, int)"/>
    public void UpdateStoryQuestUI_StorymodeOnly(Character? character, UIStoryQuest.QuestType questType, int questValue)
    {
        if (GameModeHelper.isStoryMode && (character == null || character.charID == Character.user?.charID))
        {
            plays.storyQuest?.UpdateDisplay(questType, questValue);
        }
    }
}
