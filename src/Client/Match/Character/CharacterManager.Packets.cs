namespace Zanra;

/// <content>What the match server and other clients say about players.</content>
public sealed partial class CharacterManager
{
    public void HandleCharacterstateBak(uint charID, bool isServer, CharacterState characterState)
        => throw new NotImplementedException();

    public void HandleActionFail(uint charID, bool isServer, CharacterState characterState)
        => throw new NotImplementedException();

    public void HandleSettingPackIndex(uint charID, bool isServer, SettingPacketIndex settingPacketIndex)
        => throw new NotImplementedException();

    public void HandlePendingBehaviourPacket(uint charID, bool isServer, PendingActionPacket packet)
        => throw new NotImplementedException();

    public void HandleChangeStat(uint charID, bool isServer, Mento_ChangeStat packet)
        => throw new NotImplementedException();

    public void HandleChangeHelper(uint charID, bool isServer, Debug_MentoPacket packet)
        => throw new NotImplementedException();

    public void HandleMovePacket(uint charID, bool isServer, MovePacket _movePacket)
        => throw new NotImplementedException();

    public void HandleDefencePacket(uint charID, bool isServer, DefencePacket DefencePkt)
        => throw new NotImplementedException();

    public void HandleMoveStepBACK(uint charID, bool isServer, MoveStepBack movestepback)
        => throw new NotImplementedException();

    public void HandleFallDown(uint charID, bool isServer, Send_FallDown falldownpkt)
        => throw new NotImplementedException();

    public void HandleMarkCheck(uint charID, bool isServer, Mark_Check markpkt) => throw new NotImplementedException();

    public void HandleCollision(uint charID, Collision collsion) => throw new NotImplementedException();

    public void HandleStop(uint charId, Stop stop) => throw new NotImplementedException();

    public void HandleOwnballNotice(OwnballNotice ownballpkt) => throw new NotImplementedException();

    public void HandleS2CSyncCharPos(S2CSyncCharPos syncInfo) => throw new NotImplementedException();

    public void HandleS2CSetCharacterPos(S2CSetCharacterPos positions) => throw new NotImplementedException();

    public void HandleDebug_Position(Debug_PositionPacket debug_positionpacket) => throw new NotImplementedException();

    public void HandleCalCulLog(uint charId, DebugCalculog ServerLog) => throw new NotImplementedException();

    public void HandleFreezeUser(bool isFreezing) => throw new NotImplementedException();

    public void DriveinCoolTime(DriveinCoolTimePacket drivein_cooltimepacket) => throw new NotImplementedException();

    public void SetVimorAlarmActive(bool value, uint charId) => throw new NotImplementedException();
}
