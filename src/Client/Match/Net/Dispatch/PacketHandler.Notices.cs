using System.Globalization;
using Sideline;
using Zanra.Network;

namespace Zanra;

/// <content>What the match server counts for the characters: gauges, cooldowns, buffs and modifiers.</content>
public sealed partial class PacketHandler
{
    /// <summary>Told of card effects that have just taken effect.</summary>
    public static Action<CardEffect_Enable>? cardEffect_EnableAction;

    public void ProcessVimorGagePacket(Packet packet)
    {
        if (packet.message is VimorGagePacket gauge && Character.GetByID(gauge.CharID) is { } character)
        {
            character.skill.vimor?.SetGauge(gauge.time, gauge.Gage, gauge.ActionGage);
        }
    }

    public void ProcessDebugVimorGagePacket(Packet packet)
    {
        if (DebugUI.isOn
            && packet.message is VimorGagePacket gauge
            && Character.GetByID(gauge.CharID) is { } character
            && character == Character.user)
        {
            DebugUI.debugVimorGageText?.Text = ((int)gauge.Gage).ToString(CultureInfo.InvariantCulture);
        }
    }

    /// <summary>Ends cooldowns early, for the characters that this client controls.</summary>
    public void ProcessCooldownNoticePacket(Packet packet)
    {
        if (packet.message is CooldownNotice notice
            && Character.GetByID(notice.charID) is { } character
            && Character.user is { } user
            && (character == user
                || (GameModeHelper.isTeamControl && character.team == user.team)
                || character.IsSelfDeepLearningAI))
        {
            character.skill.cooldownTime?.HandlePacket(notice);
        }
    }

    /// <summary>The server starts these two cooldowns alone; all others are the client's own.</summary>
    public static bool IsStartedByServer(int cooldownIndex) => cooldownIndex is 16 or 19;

    public void ProcessCooldownStartNotice(Packet packet)
    {
        if (packet.message is CooldownStartNotice notice && IsStartedByServer(notice.cooldownIndex)
            && Character.GetByID(notice.charID) is { } character)
        {
            character.skill.OrNull()?.cooldownTime?.ActivateByServer(
                notice.cooldownIndex, notice.cooldownTime);
        }
    }

    public void ProcessBuffNotice(Packet packet)
    {
        if (packet.message is not BuffNotice notice || Character.GetByID(notice.charID) is not { } character)
        {
            return;
        }

        Buff buffs = character.buffSystem;
        if (notice.onOff)
        {
            buffs.Activate(character, notice.buffIndex);
        }
        else
        {
            buffs.Stop(notice.buffIndex);
        }

        buffs.SendPacket(notice.buffIndex);
    }

    public void ProcessCardEffectEnable(Packet packet)
    {
        if (packet.message is CardEffect_Enable enabled)
        {
            cardEffect_EnableAction?.Invoke(enabled);
        }
    }

    public void ProcessMentorEnablePacket(Packet packet)
    {
        if (packet.message is Mentor_EnablePacket change && Character.GetByID(change.charID) is { } character)
        {
            character.helper.SetMentorEnabled(change.mentorID, change.enabled);
        }
    }

    public void ProcessMentorBehvaiour(Packet packet)
    {
        if (packet.message is MentorBehaviourNotice notice && Character.GetByID(notice.charID) is { } character)
        {
            character.helper.OrNull()?.SetManagedMentorBehaviourValue(
                (MentorBehaviour.ID)notice.mentorBehaviourID, notice.value);
        }
    }

    public void ProcessChangeStat(Packet packet)
    {
        if (packet.message is Mento_ChangeStat change)
        {
            CharacterManager.Current.HandleChangeStat(CharacterOf(packet, out bool isServer), isServer, change);
        }
    }

    public void ProcessChangeHelper(Packet packet)
    {
        if (packet.message is Debug_MentoPacket change)
        {
            CharacterManager.Current.HandleChangeHelper(CharacterOf(packet, out bool isServer), isServer, change);
        }
    }

    public void ProcessDriveInCoolTime(Packet packet)
    {
        if (packet.message is DriveinCoolTimePacket coolTime)
        {
            CharacterManager.Current.DriveinCoolTime(coolTime);
        }
    }
}
