using Sideline;

/// <summary>Chooses the skills that a character has in test matches.</summary>
public sealed class GameToolSkillList : Component
{
    /// <summary>The skills of the tab.</summary>
    public ScrollableAreaController skillScroll = null!;

    /// <summary>Those that are chosen.</summary>
    public ScrollableAreaController equipedSkillScorll = null!;

    /// <summary>All skills, ordinary ones, styles and passives, and what the character can learn.</summary>
    public List<Toggle> tab_skill = [];
    public InputField searchInput = null!;

    /// <summary>Who it is about.</summary>
    public Label Name = null!;

    private CharacterData data = null!;
    private int i_tab_index;
    private List<SkillData> allSkillList = [];

    private static SkillDataManager Known => SkillDataManager.instance;

    private static Dictionary<int, SkillData> Chosen => Zanra_GameTool.instance.EquipSkillList;

    public void Init(CharacterData hero)
    {
        data = hero;
        Object.Active = true;
        Name.Text = CharacterDataManager.instance.GetLocalName(hero.characterID);
        Chosen.Clear();
        foreach (SkillData skill in
            GameToolPlayerPrefs.SkillsOf(hero.characterID).Select(Known.GetSkillData).OfType<SkillData>())
        {
            Chosen.Add(skill.id, skill);
        }

        searchInput.Text = "";
        tab_skill[0].IsOn = true;
        SetSkillAll(0);
        SetSkillEquip();
    }

    /// <summary>Shows the skills of the tab that was pressed. The one that it replaces tells of the change too.</summary>
    public void OnClickTab()
    {
        if (tab_skill.FindIndex(tab => tab.IsOn) is >= 0 and int index && index != i_tab_index)
        {
            SetSkillAll(index);
        }
    }

    /// <summary>Shows which skills are chosen.</summary>
    public void SetSkillEquip()
    {
        skillScroll.Refill(allSkillList);
        equipedSkillScorll.Refill(Chosen.Values.ToList());
    }

    /// <summary>Finds the skill with the name that was typed; without any shows the tab again.</summary>
    public void OnClickSearchBtn()
    {
        if (searchInput.Text.Length == 0)
        {
            SetSkillAll(i_tab_index);
        }
        else if (GetAllSkillData().Find(skill => ToolSkills.NameOf(skill) == searchInput.Text) is { } found)
        {
            Show([found]);
        }
    }

    /// <summary>Saves the choice for the next matches, and closes.</summary>
    public void OnClickSaveBtn()
    {
        GameToolPlayerPrefs.SetTestPlayerSkillData(data.characterID, string.Join('&', Chosen.Keys));
        OnClickCloseBtn();
    }

    public void OnClickClearBtn()
    {
        Chosen.Clear();
        SetSkillEquip();
    }

    public void OnClickCloseBtn() => Object.Active = false;

    private static List<SkillData> GetAllSkillData() => [.. Known.skillList, .. Known.fancySkillList];

    private void SetSkillAll(int index)
    {
        i_tab_index = index;
        Show(index switch
        {
            0 => GetAllSkillData(),
            1 => Known.skillList,
            2 => Known.fancySkillList,
            _ => ToolSkills.For(data.characterID),
        });
    }

    private void Show(List<SkillData> skills)
    {
        allSkillList = skills;
        skillScroll.InitializeWithData(skills);
    }
}
