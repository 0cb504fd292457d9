using Sideline;
using Zanra.Network;

namespace Zanra;

/// <summary>
/// Where everything that the match hears arrives: once a frame, packet by packet in the order of arrival, each at the
/// handler for its ID. A packet whose message is missing, or for which there is no handler, is dropped.
/// </summary>
[StepOrder(MatchStep.Packets)]
public sealed partial class PacketHandler : Component
{
    private readonly List<Packet> packetPool = [];

    public bool Initialize()
    {
        m_characterInfos = null;
        return true;
    }

    /// <summary>
    /// Handles every packet that has arrived. What a handler's failure leaves behind is handled first in the next
    /// frame.
    /// </summary>
    public void ProcessGamePacket()
    {
        while (packetPool.Count > 0)
        {
            Packet packet = packetPool[0];
            packetPool.RemoveAt(0);
            ProcessGamePacketInternal(packet);
        }
    }

    public void ProcessGamePacketInternal(Packet packet)
    {
        if (!GameManager.Current.IsReady2Play && !LeadsToPlay(packet.messageID))
        {
            return;
        }

        switch (packet.messageID)
        {
            case PacketID.SUBSCRIBECHANNEL:
                ProcessSubscribeChannel(packet);
                break;
            case PacketID.LOGOUT:
                ProcessLogOut(packet);
                break;
            case PacketID.CHAT:
                ProcessChat(packet);
                break;
            case PacketID.OPTIMALHOST:
                ProcessOptimalHost(packet);
                break;
            case PacketID.CHARACTERSTATEREQ:
                ProcessCharacterStateReq(packet);
                break;
            case PacketID.FREEZEUSER:
                ProcessFreezeUser(packet);
                break;
            case PacketID.RECOVERYCHARACTERSTATE:
                ProcessRecoveryCharacterState(packet);
                break;
            case PacketID.EMOTICON:
                ProcessEmoticon(packet);
                break;
            case PacketID.VIMORREADY:
                ProcessVimorReady(packet);
                break;
            case PacketID.PING:
                GameManager.Current.gameTimeSynchronizer.ProcessPing(packet);
                break;
            case PacketID.CHARACTERSTATE:
                ProcessCharacterState(packet);
                break;
            case PacketID.BALLSTATE:
                ProcessBallState(packet);
                break;
            case PacketID.SHOOTCANCELREQ:
                ProcessShootCancel(packet);
                break;
            case PacketID.GAMESTATE:
                ProcessGameState(packet);
                break;
            case PacketID.LOADINGSTATES:
                ProcessLoadingState(packet);
                break;
            case PacketID.CHARACTERINFOS:
                ProcessCharacterInfos(packet);
                break;
            case PacketID.GAMERESETCMD:
                ProcessGameResetCmd(packet);
                break;
            case PacketID.CHANGECHARACTERTYPE:
                ProcessChangeCharacterType(packet);
                break;
            case PacketID.HEARTBEAT:
                ProcessHeartBeat(packet);
                break;
            case PacketID.MATCHRESULTS:
                ProcessMatchResults(packet);
                break;
            case PacketID.CHARACTERSTATEBAK:
                ProcessCharacterstateBak(packet);
                break;
            case PacketID.ACTIONFAIL:
                ProcessActionFail(packet);
                break;
            case PacketID.SETTINGPACKETINDEX:
                ProcessSettingPackIndex(packet);
                break;
            case PacketID.COLLISION:
                ProcessCollision(packet);
                break;
            case PacketID.STOP:
                ProcessStop(packet);
                break;
            case PacketID.DEBUG_CALCU_LOG:
                ProcessCalCulLog(packet);
                break;
            case PacketID.SKYCALLBACK:
                ProcessSkyServerCallBack(packet);
                break;
            case PacketID.MOVEPACKET:
                ProcessMove(packet);
                break;
            case PacketID.BALLPOS:
                ProcessBallPos(packet);
                break;
            case PacketID.DEFENCEPACKET:
                ProcessDefence(packet);
                break;
            case PacketID.MOVESTEPBACK:
                ProcessMoveStepBack(packet);
                break;
            case PacketID.PENDINGACTIONPACKET:
                ProcessPendingCharBehavPacket(packet);
                break;
            case PacketID.VIMORGAGEPACKET:
                ProcessVimorGagePacket(packet);
                break;
            case PacketID.DEBUG_POSITIONPACKET:
                ProcessDebugPostion(packet);
                break;
            case PacketID.DRIVEINCOOLTIMEPACKET:
                ProcessDriveInCoolTime(packet);
                break;
            case PacketID.S2CSYNCCHARPOS:
                ProcessSyncCharPos(packet);
                break;
            case PacketID.SEND_FALLDOWN:
                ProcessSendFallDown(packet);
                break;
            case PacketID.MARK_CHECK:
                ProcessMarkCheck(packet);
                break;
            case PacketID.MENTO_CHANGESTAT:
                ProcessChangeStat(packet);
                break;
            case PacketID.DEBUG_MENTOPACKET:
                ProcessChangeHelper(packet);
                break;
            case PacketID.C2SREADY2PLAY:
                ProcessReadiness(packet);
                break;
            case PacketID.S2CSETCHARACTERPOS:
                ProcessS2CSetCharacterPos(packet);
                break;
            case PacketID.SCOREBOARDPACKET:
                ProcessScoreboardPacket(packet);
                break;
            case PacketID.MVPPACKET:
                ProcessMVPPacket(packet);
                break;
            case PacketID.MENTOR_ENABLEPACKET:
                ProcessMentorEnablePacket(packet);
                break;
            case PacketID.DEBUG_VIMORGAGEPACKET:
                ProcessDebugVimorGagePacket(packet);
                break;
            case PacketID.ACTIONFAIL_PENDINGACTIONPACKET:
                ProcessPendingCharBehavPacket(packet);
                break;
            case PacketID.OBCTRL:
                ProcessObserverLoad(packet);
                break;
            case PacketID.OBEXPOSENOTICE:
                ProcessObserverRecommend(packet);
                break;
            case PacketID.OWNBALLNOTICE:
                ProcessOwnBallNotice(packet);
                break;
            case PacketID.COOLDOWNNOTICE:
                ProcessCooldownNoticePacket(packet);
                break;
            case PacketID.BUFFNOTICE:
                ProcessBuffNotice(packet);
                break;
            case PacketID.MENTORBEHAVNOTICE:
                ProcessMentorBehvaiour(packet);
                break;
            case PacketID.COOLDOWNSTARTNOTICE:
                ProcessCooldownStartNotice(packet);
                break;
            case PacketID.CARDEFFECT_ENABLE:
                ProcessCardEffectEnable(packet);
                break;
        }
    }

    protected override void OnFrame()
    {
        if (Messenger.IsConnected())
        {
            Messenger.ReadAll(packetPool);
            ProcessGamePacket();
        }
    }

    /// <summary>What a client may hear before the authority lets it play.</summary>
    private static bool LeadsToPlay(PacketID id) => id is PacketID.SUBSCRIBECHANNEL or PacketID.PING
        or PacketID.LOADINGSTATES or PacketID.CHARACTERINFOS or PacketID.CHARACTERINFO or PacketID.HEARTBEAT
        or PacketID.C2SREADY2PLAY;

    /// <summary>
    /// The character whose channel a packet came on, and whether the authority speaks about it; otherwise a copy of
    /// it is being told what the character does elsewhere.
    /// </summary>
    private static uint CharacterOf(Packet packet, out bool isServer)
    {
        uint channel = (uint)packet.channel;
        isServer = Message.Channel.IS_SERVER(channel);
        return isServer
            ? Message.Channel.CHARACTER_SERVER_TO_CHARID(channel)
            : Message.Channel.CHARACTER_CLIENT_TO_CHARID(channel);
    }
}
