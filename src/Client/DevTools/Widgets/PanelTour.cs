/*
 * Runs as one routine that OnStart launches: it waits until the match is being played, then opens
 * a panel, pauses, closes it and goes on to the next. The helpers prepare what a panel needs, such
 * as sample data for the loading cards or messages for the chat, and reach the widgets through
 * Hud. The order in Tour matters, since a step often closes what the step before it opened. At the
 * end the match is left in observer mode and the object destroys itself.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>
/// Brings up, one after another, the panels of a match that single play never shows; for a developer his tools first.
/// </summary>
public sealed class PanelTour : Component
{
    private const float StopSeconds = 3;

    /// <summary>The tutorial's bar and marker.</summary>
    public Template progress = null!;

    /// <summary>
    /// Looked up anew at each use, so it needs a current GameManager; Tour first touches it after
    /// its wait for the match.
    /// </summary>
    private static UIGame Hud => GameManager.Current.ui;

    protected override void OnStart()
    {
        Object.Persist();
        Run(Tour());
    }

    private static void ShowCards(UILoading loading)
    {
        DivisionDataManager.instance.LoadDivisionData();
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        // Kept because the mode is changed below just for the time in which the cards are built.
        ZanraLobby2Game.GameMode played = match.gameMode;
        LoadingStates states = new();
        // The seat number makes the players differ: seats 1 and 4 are aces, and the trophies run
        // 101, 201, 301, 401 and then 101 again.
        foreach ((int seat, ZanraLobby2Game.CharacterInfo player) in match.characters.Index())
        {
            (player.type, player.ace) = (ZanraLobby2Game.CharacterType.USER_REMOTE, seat % 3 == 1 ? 1u : 0);
            (player.guildName, player.team_trophy) = ("Night Owls", (uint)(101 + (seat * 100 % 400)));
            (player.player_rank, player.stage) = ((uint)(1 + (seat * seat * 13)), (uint)(3 + (seat * 4)));
            (player.m_winCount, player.m_badgeLevel, player.mentor_list) = (seat * 24, seat, [1 + seat, 7 + seat]);
            // Progress falls by 14 a seat, from 100 at seat 0 to 30 at seat 5.
            states.loadingState.Add(new() { nickName = player.nickName, progress = (uint)(100 - (seat * 14)) });
        }

        (match.gameMode, PublicGameData.is3v3RankMode) = (ZanraLobby2Game.GameMode.MULTI_3ON3_AI0, true);
        // Runs while the three-against-three ranked mode is set, and before the states are fed in;
        // the mode is put back after both.
        loading.Initialize();
        loading.FeedLoadingStates(states);
        (match.gameMode, PublicGameData.is3v3RankMode) = (played, false);
    }

    private static void Talk()
    {
        Hud.chatListControl?.Object.Active = true;
        Hud.chatListControl?.OnChatList();
        foreach ((int seat, Character player) in Character.GetAll().Index())
        {
            // Takes the even rows, so seat 3 says row 6; the table has to reach twice the last
            // seat, as a missing row is not handled.
            ChattingTable.Row phrase = ChattingTable.GetAt(seat * 2)!;
            GameManager.Current.chatHandler.Send(
                new Chat { charId = player.charID, messageKey = phrase.chattingKey, toSameTeam = phrase.team });
            // The key is the name of the enum value, counted from 1 for seat 0.
            GameManager.Current.chatHandler.Send(
                new Emoticon { charId = player.charID, messageKey = $"{(AIEmotionType)(seat + 1)}" });
        }
    }

    private static void Tell(PopUpController.PopUpType type, string title, string words)
        => Hud.popUp?.PopUp(type, true, new(Localization.Localize(title), Localization.Localize(words)), true);

    private static void Observe()
    {
        // Mode and target are set before InitializeObserver, so that the HUD is set up with the
        // user's own character already as the one observed.
        GameManager.Current.m_bMyObserverMode = true;
        CharacterManager.Current.m_uMainObserverID = Character.userCharID;
        CharacterManager.Current.SetObserverTarget(Character.userCharID);
        Hud.commons.bulletinBoard?.Object.Parent?.Active = false;
        Hud.InitializeObserver();
        Hud.SetLoadingUI(false);
    }

    private IEnumerator Tour()
    {
        // The match waits while a question is open.
        Wait stop = Wait.RealSeconds(StopSeconds);
        // While there is no GameManager the comparison is false, so the routine keeps waiting
        // instead of failing.
        yield return Wait.Until(() => GameManager.Instance?.state.behaviour == GameBehaviour.ID.Playing);
        if (DebugUI.Instance is { } overlay && UIStatisticInfo.Instance is { } readings)
        {
            // Each action is called twice with a pause between, which relies on it being a toggle:
            // the first call opens the panel and the second closes it.
            foreach (Action turn in (Action[])[
                overlay.OnDebugButton, readings.OnShowStatistic, overlay.behaviourController!.OnPanelButton])
            {
                turn();
                yield return stop;
                turn();
            }
        }

        Hud.SetLoadingUI(true);
        yield return stop;

        ShowCards(Hud.loading!);
        yield return stop;

        Hud.SetLoadingUI(false);
        Talk();
        yield return stop;

        Hud.chatListControl?.OffChatList(true);
        Hud.commons.bulletinBoard?.OpenScore();
        yield return stop;

        Hud.commons.bulletinBoard?.popUpScore?.Close();
        Hud.commons.bulletinBoard?.OpenSkills();
        // The slot is searched for after OpenSkills, under the board; if none is found, the tip is
        // left out.
        Hud.commons.bulletinBoard?.Object.GetInChildren<UIObserverPopupSkillSlot>()?.ShowToolTip();
        yield return stop;

        Hud.commons.bulletinBoard?.popUpSkill?.Close();
        Tell(PopUpController.PopUpType.type0, "NETWORK_DELAY_TITLE", "NETWORK_DELAY_DESC");
        yield return stop;

        Hud.popUp?.CloseAll();
        Tell(PopUpController.PopUpType.type1, "POPUP_TAKEN_OVER_TITLE", "POPUP_TAKEN_OVER");
        yield return stop;

        Hud.popUp?.CloseAll();
        POPWindowUI_InGame.instance.Show(
            POPWindowUI_InGame.PopupType.OkCancel,
            new() { titleKey = "MSG_ExitGame_Title", msgKey = "MSG_ExitGame_Confirmation" });
        yield return stop;

        POPWindowUI_InGame.instance.SetActive(false);
        UIDialog.ShowInput(Localization.Localize("MATCHRESULTTIP1"));
        SceneObject lesson = progress.Copy(Hud.Object);
        // The two kinds of bar count on different scales: fillAmount takes a share, here 0.6, and
        // the other gets 240.
        lesson.GetAllInChildren<UITutorialProgressBar>()
            .ForEach(bar => bar.Progress(bar.type == UITutorialProgressBar.Type.fillAmount ? 0.6f : 240));
        yield return stop;

        UIDialog.Hide();
        lesson.Destroy();
        // Comes last because nothing in the tour leaves observer mode again.
        Observe();
        Object.Destroy();
    }
}
