using Sideline;

/// <summary>
/// What one of the player's characters has learned, what he still can, and the slots out of which he takes it into a
/// match.
/// </summary>
public sealed class Ko_GamePlayerSkill : KoUIBehaviour
{
    public ScrollableAreaController Heroes = null!;
    public ScrollableAreaController Skills = null!;
    public TabDatas Kinds = new();

    /// <summary>In the order of the catalogue.</summary>
    public List<KoEquipedSkillSlot> Slots = [];
    public KoLearnSkillUI Learn = null!;

    /// <summary>What can be pressed while a skill, or a higher level of it, is still to be learned.</summary>
    public SceneObject Prices = null!;

    /// <summary>Sells the skill, or its next level, for coins.</summary>
    public Button Coins = null!;
    public Button Gems = null!;

    /// <summary>What can be pressed once it is learned at all.</summary>
    public Button Wear = null!;
    public Label WearWords = null!;

    /// <summary>The character who is looked at.</summary>
    public static CharacterData? Hero => Account.GetPlayerById(Ko_GameMyCharacters.charID);

    /// <summary>The plain number of the skill that the player reads about.</summary>
    public int Chosen => Wish?.Skill ?? 0;

    private Ko_GamePlayerSkillContext? Wish => context as Ko_GamePlayerSkillContext;

    private static UsersDataManager Account => UsersDataManager.instance;

    private static SkillDataManager Catalogue => SkillDataManager.instance;

    private int Kind => Kinds.tabindex + 1;

    private List<StudySkillData> Offers => Hero is not { } hero ? [] :
        [.. Catalogue.OffersTo(hero.characterID).Where(offer => Catalogue.GetSkillData(offer.id)?.type == Kind)];

    /// <summary>How far he has learned a skill, by its plain number.</summary>
    public static int LevelOf(int skill) => Hero is { } hero ? Account.LevelOf(hero.characterID, skill) : 0;

    public static bool IsWorn(int skill) => Hero is { } hero
        && hero.equipSkills.Concat(hero.equipFancySkills).Any(id => SkillStep.Of((int)id).Skill == skill);

    /// <summary>Somebody whom the player has not can learn nothing.</summary>
    public override void Refresh()
    {
        List<CharacterData> heroes = Account.HeldCharacters;
        CharacterData? chosen = heroes.Find(each => each.characterID == Ko_GameMyCharacters.charID);
        if ((chosen ?? heroes.FirstOrDefault()) is { } hero)
        {
            Ko_GameMyCharacters.charID = hero.characterID;
            Kinds.SetContents(Wish?.Kind ?? 0);
            Heroes.Refill(heroes.OrderByDescending(each => each.characterID == Wish?.First).ToList(), this);
            ShowSkills();
            Ask(Http.GetPlayerSkillInfo(Sid, hero.characterID, Account.ReadSkills), _ => ShowSkills());
        }
    }

    /// <summary>Looks at somebody else.</summary>
    public void LookAt(CharacterData hero)
    {
        TurnPage();
        Ko_GameMyCharacters.charID = hero.characterID;
        Wish?.Skill = 0;
        Skills.Clear();
        Refresh();
    }

    public void ChooseKind(int kind)
    {
        Kinds.SetContents(kind);
        Wish?.Kind = kind;
        Wish?.Skill = 0;
        Skills.Clear();
        ShowSkills();
    }

    public void ReadAbout(StudySkillData skill)
    {
        SkillStep step = SkillStep.Of(skill.id);
        int level = LevelOf(step.Skill);
        Wish?.Skill = step.Skill;
        Learn.SetData(skill, _ => ShowSkills());
        (Prices.Active, Wear.Object.Active) = (step.Level > level, level > 0);

        // What he knows is of no use before it is put in, so that comes before a higher level. A price that he is too
        // young to pay does not shine.
        bool isWorn = IsWorn(step.Skill);
        bool isOldEnough = Hero?.level >= skill.needPlayerLevel;
        WearWords.Text = Localization.Localize(isWorn ? "SKILLS_TAKE_OUT" : "SKILLS_PUT_IN");
        (Wear.Style, Coins.Style) = level > 0 && !isWorn ? ("go", "button") : ("button", isOldEnough ? "go" : "button");
        Gems.Style = isOldEnough ? "yes" : "button";
        Skills.NotifyCell(Offers.IndexOf(skill));
    }

    /// <summary>Puts the chosen skill into a slot, or takes it out.</summary>
    public void PutInOrOut() => Ask(
        Http.EquipOrOffSkill(
            Sid, Ko_GameMyCharacters.charID, Kind, new SkillStep(Chosen, LevelOf(Chosen)).Id),
        _ => ShowSkills(),
        Wear);

    /// <summary>Leaves for the preview of the chosen skill.</summary>
    public void WatchSkill()
    {
        if (Offers.Find(IsChosen) is { } skill)
        {
            KoSkillReviewManager.ExibitCharacterSkill(myCharacter: true, 0, skill, Hero);
        }
    }

    /// <summary>A slot was clicked: it says what is in it, or how to open it.</summary>
    public void OpenSlot(int place)
    {
        KoEquipedSkillSlot slot = Slots[place];
        if (slot.skillData is { } skill)
        {
            KoPOPWINMgr.ShowPOPWin(new KoSkillDetailInfoContext(skill));
        }
        else if (slot is { flag_lock: true, data: { rendList: [SkillSlotRentData rent, ..] } rule })
        {
            KoPOPWindowUI.instance.ShowOkCancel(
                string.Format(Localization.Localize("SKILLS_RENT"), rule.openLevel, rent.day, rent.cash),
                null, "", "", () => RentSlot(rule, rent));
        }
        else
        {
            KoGameMainUIStart.Toast("SKILLS_FREE");
        }
    }

    internal bool IsChosen(StudySkillData offer) => SkillStep.Of(offer.id).Skill == Chosen;

    private void RentSlot(SlotLevelData rule, SkillSlotRentData rent) => Ask(
        Http.BuySkillSlot(Sid, Ko_GameMyCharacters.charID, rule.type, rent.day, rule.pos),
        _ => ShowSkills());

    private void ShowSkills()
    {
        Skills.Refill(Offers, this);
        if ((Offers.Find(IsChosen) ?? Offers.FirstOrDefault()) is { } chosen)
        {
            ReadAbout(chosen);
        }

        List<SkillSlotData> held = [.. Hero?.skillSlotsList ?? [], .. Hero?.skillFancySlotsList ?? []];
        foreach ((KoEquipedSkillSlot slot, SlotLevelData rule) in Slots.Zip(Catalogue.slotLevelList))
        {
            SkillDataManager.skillSlotBuyCash = rule.rendList.FirstOrDefault()?.cash ?? 0;
            slot.Show(rule, held.Find(each => each.pos == rule.pos), Hero?.level ?? 1);
        }
    }
}
