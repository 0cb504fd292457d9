using Sideline;
using Zanra.Network;

namespace Zanra;

/// <content>What concerns the match as a whole.</content>
public sealed partial class PacketHandler
{
    public void ProcessGameState(Packet packet)
    {
        if (packet.message is GameState state)
        {
            GameManager.Current.HandleGameState(state);
        }
    }

    public void ProcessGameResetCmd(Packet packet)
    {
        if (packet.message is not GameResetCmd command)
        {
            return;
        }

        List<CharacterResetCmd> resets = command.charResetList.FindAll(
            static reset => reset.pos != null && Character.GetByID(reset.charID) != null);

        // At once, for whoever is stopped says so: from his old place the server would believe that he is still there.
        resets.ForEach(static reset => Character.GetByID(reset.charID)!.Transform.Position = reset.pos!);

        // Who has been given the ball in the same breath is to stand there with it.
        Ball.Instance?.ApplyDueStates();
        resets.ForEach(static reset => Character.GetByID(reset.charID)!.Reset(reset.pos!, reset.yaw));

        GameManager.Current.m_bReset = true;
        if (GameModeHelper.isTeamControl && GameManager.Current.state.behaviour == GameBehaviour.ID.AttackReady
            && Ball.Instance?.owner is { } starter)
        {
            CharacterManager.Current.ChangeUserControlPlayerManual(starter.charID);
        }

        Viewer.Watched.OrNull()?.positioner.OrNull()?.SetTarget();
    }

    public void ProcessChangeCharacterType(Packet packet)
    {
        if (packet.message is ChangeCharacterType change)
        {
            CharacterManager.Current.UpdateCharacterType(change);
        }
    }

    public void ProcessFreezeUser(Packet packet)
    {
        if (packet.message is FreezeUser freeze)
        {
            GameManager.Current.HandleFreezeUser(freeze.freezing);
            CharacterManager.Current.HandleFreezeUser(freeze.freezing);
        }
    }

    /// <summary>Leaves the players' results where the result screens look for them.</summary>
    public void ProcessMatchResults(Packet packet)
    {
        if (packet.message is not MatchResults results)
        {
            return;
        }

        List<ZanraLobby2Game.PlayerResult> players = ZanraLobby2Game.Instance.playerResults;
        players.Clear();
        foreach (MatchResult result in results.matchresult)
        {
            players.Add(new ZanraLobby2Game.PlayerResult
            {
                uid = result.uid,
                team = (uint)(Character.GetByID(result.charID)?.team ?? 0),
                model = result.model,
                points = result.doublepoint,
                threepoints = result.threepoints,
                assist = result.assist,
                block = result.block,
                rebound = result.rebound,
                steal = result.steal,
                score = (3 * result.threepoints) + (2 * result.doublepoint),
            });
        }
    }

    /// <summary>Whoever has left: the match server has ended this client's match too.</summary>
    public void ProcessLogOut(Packet packet)
    {
        if (packet.message is LogOut logOut)
        {
            HostController.Instance?.host?.OnLogout(logOut.clientId, logOut.reason);
            UISceneMgr.instance.LoadSceneAsync("gameMain", SceneLoading.LoadingType.FadeInOut);
        }
    }

    /// <summary>Sends the heartbeat back with this client's clock.</summary>
    public void ProcessHeartBeat(Packet packet)
    {
        if (packet.message is HeartBeat heartBeat)
        {
            heartBeat.Time = GameTime.local;
            Messenger.Send(Message.Channel.PHYSICAL_SERVER, heartBeat);
        }
    }

    /// <summary>The server confirms a subscription; nothing waits for that.</summary>
    public void ProcessSubscribeChannel(Packet packet)
    {
    }

    public void ProcessOptimalHost(Packet packet)
    {
        if (packet.message is OptimalHost host)
        {
            Message.Channel.hostID = host.peerId;
        }
    }

    public void ProcessScoreboardPacket(Packet packet)
    {
        if (packet.message is ScoreboardPacket scoreboard)
        {
            GameManager.Current.analyzer.UpdatePlayerResult(scoreboard);
        }
    }

    public void ProcessMVPPacket(Packet packet)
    {
        if (packet.message is MvpPacket mvp)
        {
            GameManager.Current.analyzer.mvpCharID = mvp.charID;
        }
    }

    /// <summary>The game manager sends such requests; here they have no effect.</summary>
    public void Debug_SendGameOptionReq(Debug_GameOptionPacket.optionType type, float value1, int value2)
    {
    }
}
