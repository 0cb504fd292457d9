using Sideline;

namespace Zanra;

/// <summary>A row with the icons of the user's skills that rest.</summary>
public partial class UICooldownTime : Component
{
    /// <summary>What the icons are copied from.</summary>
    public UICooldownTimeElement? element;

    /// <summary>Holds the icons.</summary>
    public SceneObject content = null!;

    /// <summary>The icons by the ids of their players.</summary>
    public readonly Dictionary<uint, CooldownTimeElements> characterElementaryDictionary = [];

    /// <summary>Makes the icons of a player's skills, in place of those that he had.</summary>
    public void AddCooldownTimeElements(Character? character)
    {
        if (character == null || element == null)
        {
            return;
        }

        characterElementaryDictionary.TryAdd(character.charID, new CooldownTimeElements(character.charID));
        CooldownTimeElements icons = characterElementaryDictionary[character.charID];
        icons.Init();
        Object.Active = true;
        foreach (CharacterBehaviour.ID skill in character.fsmSkillList)
        {
            if (CooldownTimeBinderTable.Find_characterBehaviourID((int)skill) is { } binder
                && CooldownTimeTable.Find_index(binder.index) is { } row
                && Actions(row.characterBehaviourID).Contains(skill)
                && !icons.m_elementDictionary.ContainsKey(row.index))
            {
                icons.m_elementDictionary[row.index] = [.. Actions(row.iconCharacterBehaviourID).Select(MakeIcon)];
            }
        }

        element.Object.Active = false;
        if (character.skill.cooldownTime is { } cooldowns)
        {
            cooldowns.onScheduleAdded -= icons.EnableElement;
            cooldowns.onScheduleRemoved -= icons.DisableElement;
            cooldowns.onWaitingCooldown -= icons.Alert;
            cooldowns.onScheduleAdded += icons.EnableElement;
            cooldowns.onScheduleRemoved += icons.DisableElement;
            cooldowns.onWaitingCooldown += icons.Alert;
        }

        icons.UpdateCanvasRendererList();
        if (character != Character.user)
        {
            SetElementsAlpha(character.charID, 0);
        }
    }

    public void SetElementsAlpha(uint _charID, float _fAlpha)
        => characterElementaryDictionary.GetValueOrDefault(_charID)?.SwitchUser(_fAlpha);

    private static CharacterBehaviour.ID[] Actions(string cell)
        => cell.Split<CharacterBehaviour.ID>(StringUtil.CsvSeparator);

    private UICooldownTimeElement MakeIcon(CharacterBehaviour.ID skill)
    {
        UICooldownTimeElement icon = element!.CopyUnder(content);
        icon.Initialize((uint)skill);
        return icon;
    }
}
