/*
 * Gives scripts characters, looks, skills and skill fragments, found by id or built from a
 * script's table. LuaTable2CharacterData reads a table's fields, then SlotsOf and Equip work out
 * the equipped skills. The slot lists in between belong to the account, so converting one
 * character can change what the next one gets. Lookups are handed on to the account, the catalogue
 * or the position data. Questions about skills go the other way, into Lua functions, through
 * AskOfSkill or AskOfFragment.
 */
using System.Globalization;

/// <content>Characters, their looks and their skills.</content>
public static partial class LuaUtil
{
    /// <summary>
    /// Ends in a dot because the function's name is joined straight on, as in
    /// "SkillHandleCtrl.GetSkillFragSkillId".
    /// </summary>
    private const string Skills = "SkillHandleCtrl.";

    /// <summary>
    /// Read anew at each use, so nothing here holds on to an earlier instance.
    /// </summary>
    private static UsersDataManager Account => UsersDataManager.instance;

    private static CharacterDataManager Catalogue => CharacterDataManager.instance;

    /// <summary>
    /// An owned character, who is not added to the account. Slots that the table lacks are the account's last.
    /// </summary>
    public static CharacterData? LuaTable2CharacterData(LuaTable? t)
    {
        if (t is null)
        {
            return null;
        }

        // A missing train_list gives an empty dictionary. Two rows with the same projectid make
        // ToDictionary throw an ArgumentException, so a project may appear once per character.
        CharacterData character = new()
        {
            characterID = t.Int("id"),
            level = t.Int("level"),
            exp = t.Int("exp"),
            skin = t.Int("skin"),
            stayTrain = t.Int("stay_train"),
            stayTrainNum = t.Int("stay_train_num"),
            trainList = (t["train_list"] is null ? [] : t.Table("train_list").Rows())
                .Select(TrainingOf)
                .ToDictionary(project => project.projectID),
            end_time = t.Long("end_time"),
        };
        // Only the slots of this first list are kept on the character; those of the second just
        // add their skills. Which of the two skill lists an id ends up in depends on the skill's
        // type, not on the list it came from.
        Equip(character, SlotsOf(t, "skill_slots", Account.myPlayerSkillSlotsList), keepsSlots: true);
        Equip(character, SlotsOf(t, "fancy_slots", Account.myPlayerFancySkillSlotsList), keepsSlots: false);
        return character;
    }

    /// <summary>Replaces all that an owned character has equipped.</summary>
    public static void ParseSkillInfo(LuaTable? luaTable, int playerId)
    {
        // Without a table, or for a character the account does not have, nothing is cleared and
        // nothing changes.
        if (luaTable is not null && Account.GetPlayerById(playerId) is { } character)
        {
            // The ids go into equipSkills as they come, without a look at the skill data, and
            // equipFancySkills stays empty. The character's slot lists are left as they were.
            character.equipSkills.Clear();
            character.equipFancySkills.Clear();
            character.equipSkills.AddRange(luaTable.Rows().Select(skill => Whole<uint>(skill["id"])));
        }
    }

    /// <summary>Sets the crests for the next match against the computer.</summary>
    public static void RestCrestDataForPVE(LuaTable list)
    {
        // A new list rather than a cleared one, so whoever holds the previous list keeps its
        // crests.
        CommonData.c_crestlist = [];
        // The value is parsed with the invariant culture, so "1.5" means one and a half on a
        // device whose language writes a decimal comma, too.
        CommonData.c_crestlist.AddRange(list.Items.Cast<LuaTable>().Select(crest => new ZanraLobby2Game.RuneDetailInfo
        {
            id = Whole<uint>(crest["ctype"]),
            value = float.Parse(ScriptValue.To<string>(crest["value"]), CultureInfo.InvariantCulture),
        }));
    }

    /// <summary>-1 when there is no such look.</summary>
    public static int GetCharacterIDBySkinID(int skinID) => GetSkinDataBySkinID(skinID)?.playerID ?? -1;

    /// <summary>
    /// Asks the catalogue; GetCharacterDataFromPlayerListByID asks the account for the character it
    /// holds.
    /// </summary>
    public static CharacterData? GetCharacterDataByID(int id) => Catalogue.GetCharacterDataByID(id);

    public static CharacterData? GetCharacterDataFromPlayerListByID(int playerId) => Account.GetPlayerById(playerId);

    public static VimorSkillData? GetVimorSkillDataByCharacterData(CharacterData? data)
        => SkillDataManager.instance.GetVimorSkillByCharacter(data);

    public static SkinData? GetSkinDataBySkinID(int skinID) => Catalogue.GetSkinDataByID(skinID);

    public static SkinData? GetSkinDataByModel(int model) => Catalogue.GetSkinByMode(model);

    /// <summary>A character's first look.</summary>
    public static SkinData? GetSkinDataByCharacterID(int characterID) => Catalogue.GetFirstSkinData(characterID);

    /// <summary>
    /// Overwrites an earlier end time for the same look. An end time of 0 makes SkinIsForever
    /// answer true.
    /// </summary>
    public static void SkinDateAdd(int id, long endTime) => Account.skinDateDictionary[id] = endTime;

    /// <summary>
    /// A look without an entry is not forever: the lookup must succeed and the stored end must be
    /// exactly 0.
    /// </summary>
    public static bool SkinIsForever(int skin_id)
        => Account.skinDateDictionary.TryGetValue(skin_id, out long end) && end == 0;

    public static void SortCharacterList(List<CharacterData> list)
        => list.Sort(GlobalConfigureManager.PLAYER_SORT_FUNC);

    /// <summary>
    /// Sorts the given list itself, lowest skinIndex first. List.Sort is not stable, so looks with
    /// equal indices may change places.
    /// </summary>
    public static void SortSkinList(List<SkinData> list)
        => list.Sort((one, other) => one.skinIndex.CompareTo(other.skinIndex));

    /// <summary>A record that is there already stays, for those who hold it, and takes the new figures.</summary>
    public static void AddOrReplaceLobbyPlayerData(
        Dictionary<int, LobbyPlayerData> dict, int key, LobbyPlayerData value)
    {
        if (!dict.TryAdd(key, value))
        {
            // Only these five figures are copied; whatever else the held record contains keeps its
            // old value. A new figure that should be refreshed has to be added here.
            LobbyPlayerData held = dict[key];
            (held.PlayerName, held.TotalNum, held.WinNum) = (value.PlayerName, value.TotalNum, value.WinNum);
            (held.LoseNum, held.Rate) = (value.LoseNum, value.Rate);
        }
    }

    /// <summary>
    /// A name that PositionOf does not know gives null, and the manager is not asked.
    /// </summary>
    public static HeroDataLevelTable? GetHeroDataLevelTable(string? pos)
        => PositionOf(pos) is { } position ? HeroDataManager.instance.getHeroDataLevelTable(position) : null;

    /// <summary>The ratings of a position at a level.</summary>
    public static HeroData? GetLevelHeroAttributeDictionary(string? pos, int heroLv)
        => PositionOf(pos) is { } position
            ? HeroDataManager.instance.GetLevelHeroAttributeDictionary(position)[heroLv]
            : null;

    /// <summary>The action, style or passive that a skill gives; 0 without scripts.</summary>
    public static uint SkillGroupById(uint id) => AskOfSkill("GetPlayerSkillGroupById", id) ?? 0;

    /// <summary>How well a skill is mastered; 1 without scripts.</summary>
    public static uint SkillLevelById(uint id) => AskOfSkill("GetPlayerSkillQualityById", id) ?? 1;

    /// <summary>1 for an ordinary skill, 2 for a style, 3 for a passive; 1 without scripts.</summary>
    public static uint SkillTypeById(uint id) => AskOfSkill("GetPlayerSkillTypeById", id) ?? 1;

    /// <summary>
    /// All that the scripts say of a fragment of a skill, its icon first; none when they cannot be asked.
    /// </summary>
    public static object?[]? SkillFragInfo(int id) => FunctionOfSkills("GetSkillFragDataInfo")?.Call(id);

    /// <summary>
    /// Takes the first of the values that SkillFragInfo returns as a whole.
    /// </summary>
    public static string SkillFragRelativeSkillIcon(int id)
        => ScriptValue.To<string>(AskOfFragment("GetSkillFragDataInfo", id));

    /// <summary>The skill that a fragment is a part of, or 0.</summary>
    public static int SkillFragRelativeSkill(int id)
        => AskOfFragment("GetSkillFragSkillId", id) is { } skill ? Whole<int>(skill) : 0;

    /// <summary>
    /// Null when the scripts are not open or answer nil, so each caller supplies its own default
    /// with ??. An answer that is there must parse as a whole, non-negative number, or the parse
    /// throws.
    /// </summary>
    private static uint? AskOfSkill(string function, uint id)
        => LuaScriptMgr.Instance is { IsOpen: true } scripts
            && FirstOf(scripts.CallLuaFunction(Skills + function, id)) is { } answer
            ? Whole<uint>(answer)
            : null;

    private static object? AskOfFragment(string function, int id)
        => FunctionOfSkills(function) is { } ask ? FirstOf(ask.Call(id)) : null;

    /// <summary>
    /// Null when there is no script manager, no Lua state, or no function under that name.
    /// AskOfFragment then answers null instead of calling.
    /// </summary>
    private static LuaFunction? FunctionOfSkills(string name)
        => LuaScriptMgr.Instance?.lua?.Find(Skills + name) as LuaFunction;

    /// <summary>
    /// Tells two cases apart: nil as the first result is an ordinary null, while no result array at
    /// all is an error and throws.
    /// </summary>
    private static object? FirstOf(object?[]? results)
        => results is null
            ? throw new LuaScriptException("The script's function returned nothing, not even nil.")
            : results[0];

    /// <summary>An id is never rounded.</summary>
    private static T Whole<T>(object? value)
        where T : IParsable<T>
        => T.Parse(ScriptValue.To<string>(value), CultureInfo.InvariantCulture);

    /// <summary>
    /// The names must match exactly, so "pf" gives null. The check also keeps Enum.Parse from
    /// throwing on unknown names and from accepting digits such as "3", which it would take as a
    /// value.
    /// </summary>
    private static HeroDataManager.HeroType? PositionOf(string? name)
        => name is "C" or "PF" or "SF" or "PG" or "SG" ? Enum.Parse<HeroDataManager.HeroType>(name) : null;

    private static PlayerTrainData TrainingOf(LuaTable t)
        => new() { projectID = t.Int("projectid"), level = t.Int("level"), progress = t.Int("progress") };

    /// <summary>
    /// The key here is "endTime", whereas a character's own table spells it "end_time".
    /// </summary>
    private static SkillSlotData SlotOf(LuaTable t)
        => new() { id = t.Int("id"), endTime = t.Long("endTime"), pos = t.Int("pos") };

    /// <summary>
    /// Refills the account's list in place when the table has the key, and otherwise returns the
    /// list as it stands. An empty table under the key therefore empties the list, while a missing
    /// key leaves the slots of the last conversion in use.
    /// </summary>
    private static List<SkillSlotData> SlotsOf(LuaTable t, string key, List<SkillSlotData> shared)
    {
        if (t[key] is not null)
        {
            IEnumerable<LuaTable> rows = t.Table(key).Rows();
            shared.Clear();
            shared.AddRange(rows.Select(SlotOf));
        }

        return shared;
    }

    private static void Equip(CharacterData character, List<SkillSlotData> slots, bool keepsSlots)
    {
        foreach (SkillSlotData slot in slots)
        {
            // Empty slots (id 0) and ids without skill data are passed over, for the skills and
            // for the kept slots alike. With ids 0, 12 and 99, where only 12 is known and
            // ordinary, equipSkills gains just 12.
            if (slot.id != 0 && SkillDataManager.instance.GetSkillDataByID(slot.id) is { } skill)
            {
                bool isOrdinary = skill.type == SkillData.Ordinary;
                (isOrdinary ? character.equipSkills : character.equipFancySkills).Add((uint)slot.id);
                if (keepsSlots)
                {
                    (isOrdinary ? character.skillSlotsList : character.skillFancySlotsList).Add(slot);
                }
            }
        }
    }
}
