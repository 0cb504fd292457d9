using Sideline;

namespace Zanra;

/// <summary>The root of the match's interface. Everybody reaches its widgets through it.</summary>
public partial class UIGame : Component
{
    public UIScreenTransition screenTransition = null!;

    /// <summary>What belongs to the player's own play.</summary>
    public PlayUIController plays = new();

    /// <summary>What everybody sees: the score, the notices.</summary>
    public CommonUIController commons = new();

    /// <summary>What the players' panels are made from; they stand beside it.</summary>
    public UICharacter? uiCharacterOriginal;

    public UILoading? loading;
    public UIHighlight? highlight;
    public UIObserver? observer;
    public PopUpController? popUp;
    public UIChatListControl? chatListControl;

    public bool Initialize() => true;

    public bool DelayedInitialize() => true;

    public bool InitializeObserver() => false;

    /// <summary>Switches between the loading screen and the match.</summary>
    public void SetLoadingUI(bool isLoading)
    {
    }

    public void SetupTeamUI(bool active)
    {
    }

    public UICharacter? AddUICharacter(Character character) => null;

    /// <summary>Leaves a replay, or one that could not be shown.</summary>
    public void OnReplayQuitGame()
    {
        if (MessengerManager.Instance.OrNull()?.IsNet == true)
        {
            GameManager.ForceMainMenu();
            return;
        }

        GameManager.Instance.onQuitGame = true;
        SoundManager.Instance.OrNull()?.Uninitialize();
        UISceneMgr.instance.LoadSceneAsync("gameMain", SceneLoading.LoadingType.FadeInOut);
    }
}
