using Sideline;

namespace Zanra;

/// <content>The ways out of a match.</content>
public partial class UIGame
{
    /// <summary>Leaves the match. Over the network the server hears of it first.</summary>
    public static void OnQuitGame()
    {
        GameManager match = GameManager.Current;
        match.onQuitGame = true;
        PublicMatchData.Watch_Mode = false;
        if (MessengerManager.Instance?.IsNet == true && !match.m_bMyObserverMode)
        {
            GameManager.ForceMainMenu();
            return;
        }

        SoundManager.Instance?.Uninitialize();
        if (!TestMatch.Leave() && !ZanraTempJumpTitle.GoWithoutLogin())
        {
            UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gametempgomain", "gameTempGoMain");
        }
    }

    /// <summary>Leaves a replay, or one that could not be shown: then the lobby says why, by the key of a text.</summary>
    public void OnReplayQuitGame(string? reason = null)
    {
        if (MessengerManager.Instance?.IsNet == true)
        {
            GameManager.ForceMainMenu();
            return;
        }

        GameManager.Current.onQuitGame = true;
        SoundManager.Instance?.Uninitialize();
        if (!TestMatch.Leave() && !ZanraTempJumpTitle.GoWithoutLogin())
        {
            UISceneMgr.instance.LoadSceneAsync(
                "gameMain",
                SceneLoading.LoadingType.FadeInOut,
                Asyc_LoadDone_action: reason is null
                    ? null
                    : () => KoPOPWindowUI.instance.ShowOk(Localization.Localize(reason)));
        }
    }
}
