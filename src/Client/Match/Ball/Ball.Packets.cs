namespace Zanra;

/// <content>Records as they come in from the authority.</content>
public sealed partial class Ball
{
    /// <summary>Whether a shot gets its shooter's rage, and from which action and buff.</summary>
    public RageShotState rageShot;

    /// <summary>No defender is close to the shooter.</summary>
    public bool nomark_shoot;

    public bool wideopen_shoot;
    public float shoot_percent;
    public bool shootcancel;
    public uint passiveSkillId;

    /// <summary>The defender who is close to the shooter.</summary>
    public Character? marker;

    /// <summary>A shooter's rage.</summary>
    public struct RageShotState
    {
        public bool IsActivated;
        public CharacterBehaviour.ID BehaviourID;
        public CharacterBuff.ID BuffID;

        public void Reset() => this = default;
    }

    /// <summary>Takes a record from the authority and files it under its time.</summary>
    public void ProcessPacket(BallState pkt) => throw new NotImplementedException();

    /// <summary>Tells the authority where the ball is on this client.</summary>
    public void ProcessBallPosPacket(BallPos ballPos) => throw new NotImplementedException();

    /// <summary>Puts the marker of the authority's ball where it says.</summary>
    public void HandleS2CSyncCharPos(S2CSyncCharPos message) => throw new NotImplementedException();

    /// <summary>Shows or hides the marker of the authority's ball.</summary>
    public void SetActives2cSyncBallPos(bool value) => throw new NotImplementedException();

    /// <summary>Has a whole team wait for its next interception.</summary>
    public void InterceptCooldownTime() => throw new NotImplementedException();
}
