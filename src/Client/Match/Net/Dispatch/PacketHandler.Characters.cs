using Sideline;
using Zanra.Network;

namespace Zanra;

/// <content>What characters and the ball do.</content>
public sealed partial class PacketHandler
{
    public void ProcessCharacterState(Packet packet)
    {
        if (packet.message is CharacterState state)
        {
            CharacterManager.Current.HandleCharacterState(CharacterOf(packet, out bool isServer), isServer, state);
        }
    }

    public void ProcessBallState(Packet packet)
    {
        if (packet.message is BallState state)
        {
            Ball.Current.ProcessPacket(state);
        }
    }

    /// <summary>Somebody whom this process only shows has called his shot off.</summary>
    public void ProcessShootCancel(Packet packet)
    {
        if (packet.message is ShootCancelReq cancel)
        {
            Character.GetByID(cancel.charID)?.Known.NoteCallOff();
        }
    }

    /// <summary>The authority asks what a character is doing.</summary>
    public void ProcessCharacterStateReq(Packet packet)
    {
        if (packet.message is CharacterStateReq request && Character.GetByID(request.charId) is { } character)
        {
            Messenger.Send(
                Message.Channel.PHYSICAL_SERVER,
                new CharacterStateRes { charId = request.charId, state = character.state });
        }
    }

    /// <summary>
    /// The authority gives a character its state back. A drive-in goes on and only takes over the index; a state
    /// newer than the character's own is confirmed by sending it again.
    /// </summary>
    public void ProcessRecoveryCharacterState(Packet packet)
    {
        if (packet.message is not RecoveryCharacterState { state: { } restored } recovery
            || Character.GetByID(recovery.charId) is not { } character)
        {
            return;
        }

        if (!character.server)
        {
            character.Hear(restored);
            return;
        }

        uint current = character.state.packetindex;
        if (character.state.behaviour == CharacterBehaviour.ID.Drivein)
        {
            character.state.packetindex = restored.packetindex;
        }
        else
        {
            character.state = restored;
        }

        character.NotifyStateChanged(dontNotify: current >= restored.packetindex);
    }

    public void ProcessCharacterstateBak(Packet packet)
    {
        if (packet.message is CharacterState state)
        {
            CharacterManager.Current.HandleCharacterstateBak(CharacterOf(packet, out bool isServer), isServer, state);
        }
    }

    public void ProcessActionFail(Packet packet)
    {
        if (packet.message is CharacterState state)
        {
            uint charID = CharacterOf(packet, out bool isServer);
            CharacterManager.Current.HandleActionFail(charID, isServer, state);
            GameManager.Current.ui.plays.skillName?.Stop(charID, state.behaviour);
        }
    }

    public void ProcessSettingPackIndex(Packet packet)
    {
        if (packet.message is SettingPacketIndex setting)
        {
            CharacterManager.Current.HandleSettingPackIndex(CharacterOf(packet, out bool isServer), isServer, setting);
        }
    }

    public void ProcessCollision(Packet packet)
    {
        if (packet.message is Collision collision)
        {
            CharacterManager.Current.HandleCollision(CharacterOf(packet, out _), collision);
        }
    }

    public void ProcessStop(Packet packet)
    {
        if (packet.message is Stop stop)
        {
            CharacterManager.Current.HandleStop(CharacterOf(packet, out _), stop);
        }
    }

    /// <summary>The transports have taken the one that counts while they connected.</summary>
    public void ProcessSkyServerCallBack(Packet packet)
    {
    }

    public void ProcessMove(Packet packet)
    {
        if (packet.message is MovePacket move)
        {
            CharacterManager.Current.HandleMovePacket(CharacterOf(packet, out bool isServer), isServer, move);
        }
    }

    /// <summary>The question where the ball is comes without a message.</summary>
    public void ProcessBallPos(Packet packet) => Ball.Current.ProcessBallPosPacket(packet.message as BallPos);

    public void ProcessDefence(Packet packet)
    {
        if (packet.message is DefencePacket defence)
        {
            CharacterManager.Current.HandleDefencePacket(CharacterOf(packet, out bool isServer), isServer, defence);
        }
    }

    public void ProcessMoveStepBack(Packet packet)
    {
        if (packet.message is MoveStepBack stepBack)
        {
            CharacterManager.Current.HandleMoveStepBACK(CharacterOf(packet, out bool isServer), isServer, stepBack);
        }
    }

    public void ProcessSendFallDown(Packet packet)
    {
        if (packet.message is Send_FallDown fallDown)
        {
            CharacterManager.Current.HandleFallDown(CharacterOf(packet, out bool isServer), isServer, fallDown);
        }
    }

    /// <summary>The authority consents to an action that waits, or refuses it.</summary>
    public void ProcessPendingCharBehavPacket(Packet packet)
    {
        if (packet.message is PendingActionPacket pending)
        {
            CharacterManager.Current.HandlePendingBehaviourPacket(
                CharacterOf(packet, out bool isServer), isServer, pending);
        }
    }

    public void ProcessMarkCheck(Packet packet)
    {
        if (packet.message is Mark_Check check)
        {
            CharacterManager.Current.HandleMarkCheck(CharacterOf(packet, out bool isServer), isServer, check);
        }
    }

    public void ProcessOwnBallNotice(Packet packet)
    {
        if (packet.message is OwnballNotice notice)
        {
            CharacterManager.Current.HandleOwnballNotice(notice);
        }
    }

    public void ProcessSyncCharPos(Packet packet)
    {
        if (packet.message is S2CSyncCharPos positions)
        {
            CharacterManager.Current.HandleS2CSyncCharPos(positions);
            Ball.Instance?.HandleS2CSyncCharPos(positions);
        }
    }

    public void ProcessS2CSetCharacterPos(Packet packet)
    {
        if (packet.message is S2CSetCharacterPos positions)
        {
            CharacterManager.Current.HandleS2CSetCharacterPos(positions);
        }
    }

    public void ProcessDebugPostion(Packet packet)
    {
        if (packet.message is Debug_PositionPacket position)
        {
            CharacterManager.Current.HandleDebug_Position(position);
        }
    }

    public void ProcessCalCulLog(Packet packet)
    {
        if (packet.message is DebugCalculog line)
        {
            CharacterManager.Current.HandleCalCulLog(CharacterOf(packet, out _), line);
        }
    }
}
