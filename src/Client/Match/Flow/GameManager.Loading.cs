using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Brings the match up, telling the authority how far this client is.</content>
public sealed partial class GameManager
{
    private const string SceneFolder = "assets/zanragame/scenes/";

    private bool m_bRecieveCharacterInfo;

    private static string StageScene => $"Stage{ZanraLobby2Game.Instance.stage:d3}";

    /// <summary>The progress that the authority was last told, in percent.</summary>
    public uint m_LastResourceLoadingRate { get; private set; }

    /// <summary>The roster was handed over and the match is ready to start.</summary>
    public bool m_bLoadedAll { get; private set; }

    /// <summary>
    /// Has other threads read the largest files of the match that the record describes, while its scene is still being
    /// made.
    /// </summary>
    public static void ReadAhead()
    {
        AnimationContainer.ReadAhead(ZanraLobby2Game.Instance);
        AssetBundleLoader.ReadAhead(SceneFolder + StageScene);
        if (!GameModeHelper.isMatchServer)
        {
            AssetBundleLoader.ReadAhead(SoundManager.ExtraFolder);
            AssetBundleLoader.ReadAhead(SoundManager.EffectFolder);
            AssetBundleLoader.ReadAhead(SoundManager.MusicFolder);
        }
    }

    /// <summary>Whether every manager that a game state concerns exists.</summary>
    public static bool SingltonObjectInitialized()
        => MessengerManager.Instance != null
            && CameraManager.Instance != null
            && CharacterManager.Instance != null
            && ReplayManager.Instance != null
            && AIManager.Instance != null;

    public void SendLoadingCompletePacket(uint value)
    {
        m_LastResourceLoadingRate = value;
        LoadingComplete report = new() { peerID = Message.Channel.peerID, progress = value };
        Messenger.Send(Message.Channel.PHYSICAL_SERVER, report);
        ui.loading?.FeedLocalProgressBar(report);
    }

    public void SendReady2Play(uint data)
        => Messenger.Send(Message.Channel.PHYSICAL_SERVER, new C2SReady2Play { data = data });

    public void HandleGameLoadState(LoadingStates loadingStates)
    {
        ui.loading?.FeedLoadingStates(loadingStates);
        if (IsLoadStart(loadingStates))
        {
            loadState = GameLoadingState.Loading;
        }

        if (IsLoadComplete(loadingStates))
        {
            loadState = GameLoadingState.Complete;
        }
    }

    public bool IsLoadStart(LoadingStates loadingStates)
        => loadState != GameLoadingState.Loading || loadingStates.loadingState.All(player => player.progress == 0);

    public bool IsLoadComplete(LoadingStates loadingStates)
        => loadingStates.loadingState.All(player => player.progress == 100);

    public void HandleCharacterInfos(CharacterInfos infos) => Run(_HandleCharacterInfos(infos));

    private IEnumerator StartMatch()
    {
        IsReady2Play = GameModeHelper.singlePlay;
        onQuitGame = false;
        m_bLoadedAll = false;
        m_bRecieveCharacterInfo = false;
        IsPlayhighlightRunning = false;
        m_nConnectState = ConnectionState.Loading;
        ZanraProfiler.BeginDiagnosticsCodeTime();
        if (ZanraProfiler.IsWanted)
        {
            Object.GetOrAdd<ZanraProfiler>();
        }

        if (SoundManager.Instance is { } sounds)
        {
            sounds.UnloadETCSounds();
            yield return sounds.InitializeETC();
            sounds.Loading_Sound("Loading");
        }

        yield return SetNetwork();
        loadState = GameLoadingState.NetworkEstablished;
        SendLoadingCompletePacket(0);
        while (!GameModeHelper.singlePlay && loadState != GameLoadingState.Loading)
        {
            yield return null;
        }

        SendLoadingCompletePacket(15);
        chatHandler.Initialize(ZanraLobby2Game.Instance.gameMode, this);
        GameTime.ResetAcumulateTimes();
        if (!SetReplay())
        {
            ui.OnReplayQuitGame("REPLAYS_DAMAGED");
            yield break;
        }

        yield return SetStage();
        SendLoadingCompletePacket(30);
        Ball.Current.Object.Active = true;
        yield return animationContainer.Initialization(ZanraLobby2Game.Instance);
        yield return cinematic.Initialize();
        CameraManager.Current.Initialize();
        MatchSettings.Instance.Init();
        SendLoadingCompletePacket(55);
        foreach (GameBehaviour behaviour in gameBehaviours)
        {
            yield return behaviour.Initialize();
        }

        effect = new GameEffect();
        effect.Initialize();
        SendLoadingCompletePacket(80);
        if (HostController.Instance?.host is { } host)
        {
            host.OnResoureLoaded();
            loadState = GameLoadingState.Complete;
        }
    }

    private IEnumerator SetNetwork()
    {
        MessengerManager manager = MessengerManager.Instance!;
        manager.mode = MessengerManager.Mode.NONE;

        // Over the network the login says it anew. Whoever has watched before would stay a stranger to himself.
        Character.userCharID = GameModeHelper.isMatchServer ? 0u : 1u;
        if (GameModeHelper.singlePlay)
        {
            Message.Channel.peerID = 1;
            Message.Channel.hostID = 1;
            manager.mode = MessengerManager.Mode.LOCAL;
        }
        else if (GameModeHelper.isMatchServer)
        {
            manager.mode = MessengerManager.Mode.SERVER;
        }
        else
        {
            manager.mode = PublicGameData.InGameProtocol == "ENET"
                ? MessengerManager.Mode.ENET
                : MessengerManager.Mode.TCP;
        }

        manager.current?.SetOnJoinFail(OnJoinFailed);
        while (!Messenger.IsConnected())
        {
            yield return null;
        }

        Messenger.Subscribe(Message.Channel.THIS_GAME_CLIENT);
        Messenger.Subscribe(Message.Channel.ALL_GAME_CLIENTS);
        manager.current?.SetOnConnected(OnReconnected);
    }

    private void OnJoinFailed()
    {
        OnGameEnd();
        if (state.behaviour == GameBehaviour.ID.MatchWaiting)
        {
            // A match that was never played has no result to show.
            UISceneMgr.instance.LoadSceneAsync("gameMain", SceneLoading.LoadingType.FadeInOut);
            return;
        }

        (GetBehaviour(GameBehaviour.ID.MatchResult) as MatchEndResult)?.ExitToLobby();
    }

    private void OnReconnected()
    {
        if (m_nConnectState == ConnectionState.Playing)
        {
            IsGameReconnected = true;
            IsReady2Play = false;
            SendReady2Play(1);
        }

        if (loadState != GameLoadingState.Complete)
        {
            SendLoadingCompletePacket(m_LastResourceLoadingRate);
        }
    }

    private static IEnumerator SetStage()
    {
        if (Stage.Instance != null)
        {
            yield break;
        }

        string scene = StageScene;
        yield return UISceneMgr.instance.LoadSceneAsyncWithBundlePath(SceneFolder + scene, scene, isAdded: true);
        while (Stage.Instance == null)
        {
            yield return null;
        }
    }

    private static bool SetReplay()
    {
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        ReplayManager replays = ReplayManager.Current;
        if (!match.replay)
        {
            GameTime.now = 0f;

            // The result screen must not offer the file of an earlier match.
            match.replayFileName = null;
            replays.SetReplayConfigurationBy(ReplayManager.Mode.Recording);
            return true;
        }

        if (!replays.LoadReplay(match.replayFileName))
        {
            return false;
        }

        replays.file?.Stage(match);
        replays.SetReplayConfigurationBy(ReplayManager.Mode.HighlightReplaying);
        return true;
    }

    private IEnumerator SetTutorial()
    {
        if (GameModeHelper.isTutorial && !ReplayManager.isReplayingMode)
        {
            yield return AddScene("Tutorial", "Tutorial");
            tutorialManager = Scene.Find<TutorialManager>();
            yield return tutorialManager?.Initialize();
        }
    }

    private IEnumerator SetTraining()
    {
        if (GameModeHelper.isTraining && !ReplayManager.isReplayingMode)
        {
            yield return AddScene("Training", "Training");
            trainingManager = Scene.Find<TrainingManager>();
            trainingManager?.Initialize();
            yield return null;
        }
    }

    private IEnumerator SetBasicTraining()
    {
        if (GameModeHelper.isBasicTraining && !ReplayManager.isReplayingMode)
        {
            yield return AddScene("BasicTraining/BasicTraining", "BasicTraining");
            basicTrainingManager = Scene.Find<BasicTrainingManager>();
            yield return basicTrainingManager?.Initialize();
        }
    }

    private static Loading AddScene(string path, string name)
        => UISceneMgr.instance.LoadSceneAsyncWithBundlePath(SceneFolder + path, name, isAdded: true);

    private IEnumerator _HandleCharacterInfos(CharacterInfos infos)
    {
        if (m_bRecieveCharacterInfo)
        {
            yield break;
        }

        m_bRecieveCharacterInfo = true;
        characterInfos = infos.charInfos;
        CharacterManager.Current.Initialize(infos);
        if (SoundManager.Instance is { } sounds)
        {
            yield return sounds.Initialize();
            yield return sounds.CharacterInitialize();
            yield return sounds.mcu?.Initialize();
        }

        Ball.Current.ballEffectController?.Initialize();
        if (m_bMyObserverMode)
        {
            ui.InitializeObserver();
        }

        analyzer.Initialize(Character.GetAll());
        yield return SetBasicTraining();
        yield return SetTutorial();
        yield return SetTraining();
        UpdateCurrentBehaviour(GameBehaviour.ID.MatchWaiting);
        m_bLoadedAll = true;
        if (GameModeHelper.singlePlay && HostController.Instance?.host is { } host)
        {
            host.OnGameStartCmd(infos);
        }
        else
        {
            SendLoadingCompletePacket(100);
            m_nConnectState = ConnectionState.Playing;
            SendReady2Play(1);
        }

        ui.DelayedInitialize();
    }
}
