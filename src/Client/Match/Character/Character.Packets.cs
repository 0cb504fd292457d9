using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>The short messages that tell of a movement in place of the whole state.</content>
public sealed partial class Character
{
    /// <summary>Scripts may have a repeated plain move reported as no action at all.</summary>
    public static bool m_bUsePrevMethod = true;

    public Collision collision = new();

    private SceneObject? _serverCharPos;

    /// <summary>Shows where the authority sees the player; a developer's help.</summary>
    public SceneObject serverCharPos => _serverCharPos == null ? _serverCharPos = CreateServerCharPos() : _serverCharPos;

    public void SendPacket() => throw new NotImplementedException();

    public void SendMovePacket() => throw new NotImplementedException();

    public void SendDribblePacket(bool bForce) => throw new NotImplementedException();

    public void RapidSendMovePacket(string sendType) => throw new NotImplementedException();

    public void RapidSendDribblePacket() => throw new NotImplementedException();

    public void SendCollisionMovePacket(Vector3 target) => throw new NotImplementedException();

    public void SendKeepMovePacket() => throw new NotImplementedException();

    public void SendDefencePacket() => throw new NotImplementedException();

    public void SendStopPacket() => throw new NotImplementedException();

    public void SendFallDownPacket(Send_FallDown falldownpkt) => throw new NotImplementedException();

    public void SendMoveStepBackPacket(MoveStepBack movestepback) => throw new NotImplementedException();

    public void SendCollisionPacket(Collision collision) => throw new NotImplementedException();

    public void RequestCollisionEvent(uint colliderCharID, CharacterBehaviour.ID nextCharBehavID)
        => throw new NotImplementedException();

    public void SetLastSendBehaviourID(CharacterBehaviour.ID id) => throw new NotImplementedException();

    public CharacterBehaviour.ID GetMovePacketBehaviour(CharacterBehaviour.ID id) => throw new NotImplementedException();

    public SceneObject CreateServerCharPos() => throw new NotImplementedException();
}
