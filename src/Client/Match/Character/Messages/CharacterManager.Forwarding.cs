using Sideline;

namespace Zanra;

/// <content>Messages that only need their player: his running action, or the one they name, knows what to do.</content>
public sealed partial class CharacterManager
{
    /// <summary>The authority puts a player back into an earlier state.</summary>
    public void HandleCharacterstateBak(uint charID, bool isServer, CharacterState characterState)
    {
        if (FindAddressee(charID) is { } character)
        {
            character.packetindex = characterState.packetindex;
            character.currentBehaviour?.OnCharacterstateBak(characterState);
        }
    }

    /// <summary>The authority refuses an action.</summary>
    public void HandleActionFail(uint charID, bool isServer, CharacterState characterState) =>
        FindAddressee(charID)?.currentBehaviour?.OnActionFail(characterState);

    public void HandleSettingPackIndex(uint charID, bool isServer, SettingPacketIndex settingPacketIndex)
    {
        if (FindAddressee(charID) is { } character)
        {
            character.packetindex = settingPacketIndex.packetindex;
        }
    }

    /// <summary>The authority has decided on an action that waited for it.</summary>
    public void HandlePendingBehaviourPacket(uint charID, bool isServer, PendingActionPacket packet)
    {
        if (FindAddressee(charID) is { } character)
        {
            character.buffSystem.OrNull()?.OnPendingBehaviourPacketReceived(packet);
            character.GetZanraBehaviour(packet.behaviour)?.OnReceivedPendingBehaviourPacket(packet);
        }
    }

    public void HandleChangeStat(uint charID, bool isServer, Mento_ChangeStat packet) =>
        FindAddressee(charID)?.ChangeStat(packet);

    public void HandleChangeHelper(uint charID, bool isServer, Debug_MentoPacket packet) =>
        FindAddressee(charID)?.ChangeHelper(packet);

    private static Character? FindAddressee(uint charID)
    {
        Character? character = Character.GetByID(charID).OrNull();
        if (character is null)
        {
            TypeDebug.err(TypeDebug.LogType.PacketReceive, "Unknown Character : ", charID);
        }

        return character;
    }
}
