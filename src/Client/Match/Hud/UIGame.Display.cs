/*
 * Switches groups of widgets on and off as the match moves between loading, play, replay, watching
 * and films. SetLoadingUI and SetCinematicUI set the main groups at once through Show, from their
 * argument and the replay and observer flags. The signs on the court take a slower path:
 * SetCinematicUI starts a routine that waits and then calls SetDelayedCinematicUI.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <content>What can be seen when: while loading, in play, in a replay, during a film.</content>
public partial class UIGame
{
    /// <summary>Shows or hides something, some seconds later.</summary>
    public delegate void BoolAction(bool active);

    /// <summary>Switches between the loading screen and the match.</summary>
    public void SetLoadingUI(bool isLoading)
    {
        Show(loading?.Object, isLoading);
        if (isLoading)
        {
            SetControlUI(false);
            Show(replayRoot, false);
            Show(observer?.Object, false);
            SetCommonUI(false);
            return;
        }

        if (IsObserving)
        {
            ShowForObserver();
        }
        else
        {
            bool isReplay = ZanraLobby2Game.Instance.replay;
            SetControlUI(!isReplay);
            Show(replayRoot, isReplay && ReplayManager.IsReplaying);
            SetCommonUI(!isReplay);
            Show(commons.notifies.OrNull()?.Object, !isReplay);
        }

        // Reached only once loading is over, and for spectators too, so it overrides what was set
        // above. A missing messenger counts as no network.
        if (MessengerManager.Instance?.IsNet != true)
        {
            Show(plays.controls?.chatList.OrNull()?.Object, false);
            Show(plays.antenna, EventCenterManager.current_group == UIPingDisplay.PretendingGroup);
        }
    }

    /// <summary>
    /// Sets the direct children as well as the screen, whereas SetLoadingUI switches only the
    /// screen itself.
    /// </summary>
    public void SetActiveLoading(bool value)
    {
        if (loading?.Object is { } screen)
        {
            screen.Active = value;
            foreach (SceneObject child in screen.Children)
            {
                child.Active = value;
            }
        }
    }

    /// <summary>
    /// Reads the setting once, so a later change shows only after another call.
    /// </summary>
    public void EnableDebugUI()
    {
        foreach (SceneObject each in debugs)
        {
            Show(each, GlobalConfigureManager.OPEN_DEBUG_LOG);
        }
    }

    public void PlayUIAnimation(string stateName) => animator.OrNull()?.Play(stateName);

    public void SetControlUI(bool value) => Show(plays.root, value);

    public void SetCommonUI(bool value) => Show(commons.root, value);

    /// <summary>
    /// Clears the screen for a film, or brings everything back. The signs on the court follow after some seconds.
    /// </summary>
    public void SetCinematicUI(bool active, float time)
    {
        // After a film in replay mode, active is false but isPlay is too: the controls stay hidden
        // while the common widgets return.
        bool isPlay = !active && !ReplayManager.isReplayingMode;
        Show(observer?.Object, isPlay);
        SetControlUI(isPlay);
        Show(replayRoot, !active && ReplayManager.IsReplaying);
        SetCommonUI(!active);
        Show(commons.notifies.OrNull()?.Object, !active);
        // Does not stop a routine from an earlier call; if two overlap, the one that ends last
        // decides about the signs.
        Run(DelayedUISetting(SetDelayedCinematicUI, active, time));
    }

    public IEnumerator DelayedUISetting(BoolAction func, bool active, float time)
    {
        yield return Wait.Seconds(time);
        func(active);
    }

    public void SetDelayedCinematicUI(bool active)
    {
        UIInMatchIndicator.Instance?.SetShowIndicator(!active);
        SetupTeamUI(active);
    }

    /// <summary>Hides the marks under the players' feet, or sets those of both teams again.</summary>
    public void SetupTeamUI(bool active)
    {
        // The flag means that a film runs, so false is the case that brings the marks back.
        if (!active)
        {
            CharacterManager.Instance?.UpdateTeamUI();
            return;
        }

        foreach (Character character in Character.GetAll())
        {
            character.mark.OrNull()?.Object.Active = false;
        }
    }

    /// <summary>
    /// Skips a missing widget, so callers can pass optional ones unchecked.
    /// </summary>
    private static void Show(SceneObject? thing, bool value)
    {
        if (thing != null)
        {
            thing.Active = value;
        }
    }

    /// <summary>
    /// Turns the control root on but hides the player's own widgets singly. SetControlUI touches
    /// only the root, so it does not bring them back.
    /// </summary>
    private void ShowForObserver()
    {
        SetCommonUI(true);
        Show(replayRoot, false);
        SetControlUI(true);
        Show(plays.antenna, false);
        Show(plays.buttonRoot, false);
        Show(UIJoystick.Instance?.Object, false);
        Show(plays.chatView.OrNull()?.Object, true);
        Show(plays.controls?.Object, false);
        Show(plays.emoticon?.Object, false);
        Show(plays.playHelper?.Object, false);
        Show(plays.storyQuest?.Object, false);
        Show(observer?.Object, true);
        Show(commons.presentCondition?.Object, false);
        Show(commons.combinedButton, false);
    }
}
