using Newtonsoft.Json.Linq;

/// <summary>
/// The skills that exist, who can learn them and at what price, and those that the computer's players have.
/// </summary>
public sealed class SkillDataManager
{
    private const string Folder = "assets/zanrashare/res/tables/";

    /// <summary>What a further slot costs; the scripts say.</summary>
    public static int skillSlotBuyCash;

    private static SkillDataManager? s_instance;

    /// <summary>The skills of the computer's players, by position.</summary>
    public readonly Dictionary<string, List<int>> tempEquippedSkillDatas = ReadByPosition("Temp_SkillSetting.csv");

    /// <summary>The styles of the computer's players, by position.</summary>
    public readonly Dictionary<string, List<int>> tempEquippedVimorStyleDatas = ReadByPosition(
        "Temp_VimorStyleSetting.csv");

    public List<SlotLevelData> slotLevelList = [];
    public List<SkillData> skillList = [];
    public List<SkillData> fancySkillList = [];
    public List<VimorSkillData> vimorSkillList = [];
    public List<PlayerSkillData> playerSkillList = [];

    public static SkillDataManager instance => s_instance ??= new();

    /// <summary>Takes over what the back end says of slots and skills.</summary>
    public void LoadSkillData(string reply)
    {
        JToken detail = Reply.Detail(reply);
        slotLevelList = [.. detail.Items("skill_slots").Select(ReadSlot)];
        skillList = [.. detail.Items("skills").Select(skill => ReadSkill(skill, SkillData.Ordinary))];
        fancySkillList = [.. detail.Items("fancy_skills").Select(skill => ReadSkill(skill, SkillData.Style))];
        vimorSkillList = [.. detail.Items("vimor_skills").Select(ReadSpecialMove)];
        playerSkillList =
        [
            .. detail.Items("player_skill").Select(player => new PlayerSkillData
            {
                playerID = player.Int("player_id"),
                studySkillList = [.. player.Items("skills").Select(ReadPrice)],
                fancyStudySkillList = [.. player.Items("fancy_skills").Select(ReadPrice)],
            }),
        ];
    }

    /// <summary>The ordinary skill of a number, else the style, else none.</summary>
    public SkillData? GetSkillData(int id)
        => skillList.Find(skill => skill.id == id) ?? fancySkillList.Find(skill => skill.id == id);

    /// <inheritdoc cref="GetSkillData"/>
    public SkillData? GetSkillDataByID(int id) => GetSkillData(id);

    /// <inheritdoc cref="GetSkillData"/>
    public SkillData? GetSkillDataByID(int type, int id) => GetSkillData(id);

    public VimorSkillData? GetVimorSkillByCharacter(CharacterData? character)
        => vimorSkillList.Find(move => move.id == character?.burstID);

    /// <summary>The highest level of a skill, by its plain number.</summary>
    public int HighestLevelOf(int skill)
        => SkillStep.LevelAmong(skillList.Concat(fancySkillList).Select(each => each.id), skill);

    /// <summary>
    /// Each skill that suits a character, once: at the level that he can learn next, or at his own when there is no higher
    /// one.
    /// </summary>
    public IEnumerable<StudySkillData> OffersTo(int character)
        => playerSkillList.Find(player => player.playerID == character) is not { } offers ? [] : offers.studySkillList
            .Concat(offers.fancyStudySkillList)
            .GroupBy(offer => SkillStep.Of(offer.id).Skill)
            .Select(levels => levels.FirstOrDefault(
                offer => SkillStep.Of(offer.id).Level > UsersDataManager.instance.LevelOf(character, levels.Key)) ?? levels.Last());

    /// <summary>
    /// Says what a character can learn since he has risen between two levels, and where he has room for it now; or "".
    /// </summary>
    public string NewsOf(int character, int before, int level)
    {
        bool IsNew(int from) => from > before && from <= level;
        string[] names =
        [
            .. OffersTo(character).Where(skill => IsNew(skill.needPlayerLevel))
                .Select(skill => SkillText.NameOf(skill.id)),
        ];
        IEnumerable<string> slots = slotLevelList.Where(slot => IsNew(slot.openLevel))
            .Select(slot => Localization.Localize(slot.type == SkillData.Style ? "RESULT_STYLE_SLOT" : "RESULT_SKILL_SLOT"));
        return string.Join(
            "\n",
            names.Length == 0 ? slots : slots.Prepend(
                string.Format(Localization.Localize("RESULT_CAN_LEARN"), Utile.Listed(names))));
    }

    /// <summary>The titles are positions, and below each stand its numbers.</summary>
    private static Dictionary<string, List<int>> ReadByPosition(string file)
    {
        LobbyRow[] rows = [.. LobbyTable.Rows(file, AssetBundleLoader.LoadTextAsset(Folder, file)?.Text ?? "", 0)];
        return rows.Take(1).SelectMany(titles => titles.Cells.Index()).ToDictionary(
            column => column.Item.Trim(),
            column => rows.Skip(1).SelectMany(row => row.Ints(column.Index)).Where(id => id != 0).ToList());
    }

    private static SkillData ReadSkill(JToken skill, int type) => new(skill.Int("id"))
    {
        type = type,
        icon = skill.Int("icon", 0),
        name_en = skill.Text("name"),
        name_ch = skill.Text("name"),
        desc = skill.Text("desc"),
        skillType = skill.Int("skilltype", 0),
    };

    private static VimorSkillData ReadSpecialMove(JToken move) => new()
    {
        id = move.Int("id"),
        name = move.Text("name"),
        des = move.Text("desc"),
        icon = move.Text("icon"),
        skillType = move.Int("skilltype", 0),
        isOpen = move.Int("ifopen", 0),
        postype = move.Int("postype", 0),
    };

    private static StudySkillData ReadPrice(JToken skill) => new()
    {
        id = skill.Int("id"),
        needPlayerLevel = skill.Int("need_player_level", 0),
        needCoin = skill.Int("needcoin", 0),
        needCash = skill.Int("needcash", 0),
        needGameCoin = skill.Int("needdiamond", 0),
        needSkillPoint = skill.Int("need_skill_point", 0),
    };

    private static SlotLevelData ReadSlot(JToken slot) => new()
    {
        type = slot.Int("type", SkillData.Ordinary),
        pos = slot.Int("pos"),
        openLevel = slot.Int("open_level", 0),
        rendList =
        [
            .. slot.Items("skill_slot_rent_list").Select(rent => new SkillSlotRentData
            {
                day = rent.Int("day", 0),
                cash = rent.Int("cash", 0),
                coin = rent.Int("coin", 0),
                gamecoin = rent.Int("diamond", 0),
            }),
        ],
    };
}
