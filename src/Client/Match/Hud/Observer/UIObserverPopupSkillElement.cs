using Sideline;

namespace Zanra;

/// <summary>A player's row among the skills: his actions, then his styles, then his passive skills.</summary>
public sealed partial class UIObserverPopupSkillElement : UIObserverEntry
{
    public const string SKILL_PATH = UICooldownTimeElement.SKILL_PATH;
    public const int MAX_SLOT = 8;

    /// <summary>Stands for no passive skill; the levels of that skill count on from it.</summary>
    private const uint NoPassive = 20000;

    public Label? nickNameText;

    /// <summary>What the slots are made from; gone once they are.</summary>
    public UIObserverPopupSkillSlot? original;

    public SceneObject? parent;

    private readonly Dictionary<uint, UIObserverPopupSkillSlot> popupSkillElementDictionary = [];

    public override void Initialize(Character character)
    {
        Introduce(character, nickNameText);
        foreach (CharacterSkill.Skill skill in character.skillList.Where(skill => !skill.isRelated))
        {
            InstantiateSkillSlot(skill.id, skill.level);
        }

        foreach (VimorStyle style in character.vimorStyleList)
        {
            InstantiateSkillSlot(style.index, 0);
        }

        foreach (uint id in character.skill.equippedPassiveSkills.Where(id => id != NoPassive))
        {
            InstantiateSkillSlot(id, id > NoPassive ? id - NoPassive : 1);
        }

        original?.Object.DestroyNow();
        original = null;
    }

    /// <summary>Adds a slot while there is room. A level of 0 stands for a style.</summary>
    public void InstantiateSkillSlot(uint skillID, uint skillLevel)
    {
        if (original is null || popupSkillElementDictionary.Count >= MAX_SLOT
            || popupSkillElementDictionary.ContainsKey(skillID))
        {
            return;
        }

        UIObserverPopupSkillSlot slot = popupSkillElementDictionary[skillID] = original.CopyUnder(parent);
        if (AssetBundleLoader.LoadAsset<Drawing>(string.Format(SKILL_PATH, skillID)) is { } sprite)
        {
            slot.Initialize(sprite, skillID, skillLevel);
        }
    }
}
