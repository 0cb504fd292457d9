using System.Collections;
using Sideline;

namespace Zanra;

/// <content>What happens between this client, its authority and its user around the play.</content>
public sealed partial class GameManager
{
    private const uint LeftByUser = 2;

    /// <summary>When the "back in a moment" dialogue opened, on the match clock; 0 while it is closed.</summary>
    private float m_fStartReturntoGameTime;

    private bool m_bReadyObserverGame;
    private bool m_bStartObserverGame;
    private Routine? m_showDisconnectedRoutine;

    /// <summary>The server tells what this client has missed of a match that is under way.</summary>
    internal bool isCatchingUp { get; private set; }

    /// <summary>
    /// It says nothing, or has not let the user back into the match yet. Before the match begins it lets nobody in.
    /// </summary>
    private bool MissesServer => (Messenger.IsServerSilent
            || (IsGameReconnected && !IsReady2Play && state.behaviour != GameBehaviour.ID.MatchWaiting))
        && !onQuitGame && state.behaviour != GameBehaviour.ID.MatchResult;

    /// <summary>Leaves the match.</summary>
    public static void ForceMainMenu()
    {
        Current.onQuitGame = true;
        Messenger.Send(
            Message.Channel.PHYSICAL_SERVER,
            new LogOut { clientId = Message.Channel.peerID, reason = LeftByUser });
    }

    /// <summary>Ends the connection: the match is over.</summary>
    public void OnGameEnd() => MessengerManager.Instance?.current?.EndConnection();

    public void OnUserReady2Play()
    {
        IsReady2Play = true;
        isCatchingUp = IsGameReconnectedFromBegin || state.behaviour != GameBehaviour.ID.MatchWaiting;

        // After a lost line, whoever holds the ball may have given it away and got it back: what he may do is told anew.
        Character.GetAll().ForEach(static character => character.Known.Forget());
    }

    /// <summary>This client joined a match that was already being played.</summary>
    public void OnClientIsLoadingOnPlaying()
    {
        m_bIsReconnection = true;
        IsGameReconnectedFromBegin = true;
    }

    public void OnUserRejoinDone()
    {
        isCatchingUp = false;
        (int our, int other) = analyzer.ScoresOf(state);
        analyzer.SetTeamScore(our, other, GameAnalyzer.Turn.Current);
        Character.GetAll().ForEach(character => character.ForgetQuestions());
        ReplayManager.Instance?.NoteReturn();
        if (Character.user is { charType: CharacterType.USER_ORIGINAL } user)
        {
            // What he has said while the line was lost is lost, too: that he has changed players, or is there again.
            CharacterManager.Current.SendChangeUserControlPlayer(user.charID);
        }

        if (m_bMyObserverMode)
        {
            m_bReadyObserverGame = true;
        }
        else
        {
            StartInGame();
        }

        ArcadeTargetInfo.cameraMovement?.Reset();
    }

    public void ObserverLoad()
    {
        if (m_bMyObserverMode && m_bReadyObserverGame && !m_bStartObserverGame)
        {
            m_bStartObserverGame = true;
            StartInGame();
        }
    }

    /// <summary>Goes from the loading screen to the match.</summary>
    public void StartInGame()
    {
        IsGameReconnected = true;
        ui.SetLoadingUI(false);
        npcController.SetUp();
        foreach (Character character in Character.GetAll())
        {
            character.ui?.nametag?.ResetNameTag();
        }

        ui.SetupTeamUI(false);

        // The zone follows the ball, the gauge and the user's changes, which may all have been before he came.
        Viewer.Played?.skill.vimor?.SetActiveVimorZone(true);
        Sound.PlayBGM();
    }

    public void HandleFreezeUser(bool isFreezing)
    {
        freezing = isFreezing;
        ui.commons.notifies.OrNull()?.Hide("NetworkWarning");
    }

    /// <summary>Somebody is moving.</summary>
    public static bool CheckRefreshState()
    {
        foreach (Character character in Character.GetAll())
        {
            if (character.m_bIsMoving)
            {
                return true;
            }
        }

        return false;
    }

    public void ShowReturnToGameDialogue(bool visible)
    {
        PopUpDetails? details = visible
            ? new(Localization.Localize("_TITLE"), Localization.Localize("RETURN_TO_GAME_DELAY"))
            : null;
        ui.popUp?.PopUp(PopUpController.PopUpType.type0, visible, details, visible);
        if (!visible)
        {
            ui.popUp?.CloseAll();
        }
    }

    /// <summary>Tells the player for as long as he misses the match server. While he loads, a switch decides on it.</summary>
    public void CheckForDisconnection()
    {
        if (MissesServer && m_showDisconnectedRoutine is null)
        {
            m_showDisconnectedRoutine = Run(ShowDisconnectedPopup());
        }
    }

    public void Debug_SendGameOptionReq(int type, float value1, int value2)
    {
        uint channel = GameModeHelper.singlePlay
            ? Message.Channel.GAME_SERVER
            : Message.Channel.CHARACTER_CLIENT(Character.userCharID);
        Messenger.Send(channel, new Debug_GameOptionPacket
        {
            type = (Debug_GameOptionPacket.optionType)type,
            value1 = Math.Max(0f, value1),
            value2 = value2,
        });
    }

    /// <summary>
    /// Who watches and comes back is asked to wait until the picture is fresh again. Before the match begins there is none.
    /// </summary>
    protected override void OnPause(bool paused)
    {
        if (m_bMyObserverMode && !paused && m_fStartReturntoGameTime <= 0f
            && state.behaviour != GameBehaviour.ID.MatchWaiting)
        {
            m_fStartReturntoGameTime = GameTime.local;
            ShowReturnToGameDialogue(true);
        }
    }

    private void CheckReturnToGame()
    {
        if (m_bMyObserverMode
            && m_fStartReturntoGameTime > 0f
            && CheckRefreshState()
            && GameTime.local - m_fLastPacketReceiveTime < 1f
            && GameTime.local - m_fStartReturntoGameTime > Define.RETURN_TO_GAME_TIME_SCOPE)
        {
            m_fStartReturntoGameTime = 0f;
            ShowReturnToGameDialogue(false);
        }
    }

    private IEnumerator ShowDisconnectedPopup()
    {
        gameTimeSynchronizer.SetVisibleBadNetDisplayUI(true);
        while (MissesServer)
        {
            yield return null;
        }

        gameTimeSynchronizer.SetVisibleBadNetDisplayUI(false);
        m_showDisconnectedRoutine = null;
    }
}
