using Sideline;

namespace Zanra;

/// <content>Buffs that the match server switches.</content>
public partial class Buff
{
    private const int MovingScreenBuff = 8;

    public void Activate(Character character, int index) =>
        Log.WarnOnce("The match server starts buffs, and there are none yet.");

    public void Stop(int index)
    {
    }

    /// <summary>An action that grants buffs has been allowed.</summary>
    public void OnPendingBehaviourPacketReceived(PendingActionPacket packet)
    {
    }

    /// <summary>The moving screen changes how a character moves: whoever copies it must hear that at once.</summary>
    public void SendPacket(int index)
    {
        Character character = Get<Character>()!;
        if (index == MovingScreenBuff && character.state.behaviour is CharacterBehaviour.ID.CharacterMove
            or CharacterBehaviour.ID.Dribble or CharacterBehaviour.ID.Boxout or CharacterBehaviour.ID.Postup
            or CharacterBehaviour.ID.Defstance or CharacterBehaviour.ID.AutoDefstance
            or CharacterBehaviour.ID.VimorMovingScreen or CharacterBehaviour.ID.CoupleRun)
        {
            character.SendPacket();
        }
    }
}
