/*
 * Turns replies of the back end into the account's lists of characters, skins, marks, match
 * records and learned skills, which the rest of the class then answers from. Characters and skins
 * come in by two paths: the overload of GetCharacterInfo for a string reads strictly and catches
 * malformed replies, while the one for a token takes whichever parts are there and fills gaps with
 * defaults. On both, characters are read before skins. How long a character is held is kept as the
 * end of his first skin in skinDateDictionary, and some values are also written into the
 * catalogue's own records.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <content>What the back end says of the owned characters, their skins and their skills.</content>
public sealed partial class UsersDataManager
{
    private static CharacterDataManager Catalogue => CharacterDataManager.instance;

    /// <summary>
    /// Reads the full account of characters and skins. At a fault it stops, and keeps what it has read.
    /// </summary>
    public void GetCharacterInfo(string reply)
    {
        // The time is read before playerList is cleared, so a reply that fails at that point
        // leaves the earlier characters in place.
        try
        {
            JToken detail = Reply.Detail(reply);
            SkinNowDt = detail.StrictLong("nowdt");
            playerList.Clear();
            foreach (JToken entry in detail.StrictField("player_list"))
            {
                playerList.Add(ReadWholeCharacter(entry));
            }

            // Has to follow the loop above, because it goes through playerList to give each
            // character his first skin.
            ReadWholeSkins(detail);
            DressInLobby();
            ParseMarkPlayersData(detail, "mark_list");
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            Log.Info("player data error content " + error.Message);
        }
    }

    /// <summary>
    /// Reply.Detail gives a token, so this calls the lenient overload below and not the strict one
    /// that takes a string.
    /// </summary>
    public void GetCharacterInfoByString(string reply) => GetCharacterInfo(Reply.Detail(reply));

    /// <summary>Reads whatever a reply's detail says of characters, skins and marks.</summary>
    public void GetCharacterInfo(JToken? detail)
    {
        SkinNowDt = detail.Long("nowdt", SkinNowDt);
        // The check matters because ParsePlayersData empties playerList first: without it, a reply
        // that says nothing of characters would wipe them out. The same holds for the skins below.
        if (detail.Has("player_list"))
        {
            ParsePlayersData(detail.Field("player_list"));
        }

        if (detail.Has("skin_list"))
        {
            ParseSkinData(detail.Field("skin_list"));
        }

        ParseMarkPlayersData(detail, "mark_list");
    }

    public void ParsePlayersDataByString(string list) => ParsePlayersData(JsonUtil.Parse(list));

    /// <summary>Makes the owned characters those of a list, as far as the catalogue knows them.</summary>
    public void ParsePlayersData(JToken? list) => ReadCharacters(list, hasPages: true);

    /// <summary>The same after a match, whose reply says nothing of mentors and runes.</summary>
    public void GetResultPlayData(JToken? list) => ReadCharacters(list, hasPages: false);

    /// <summary>Makes the owned skins those of a list. What an entry leaves out is as in the one before.</summary>
    public void ParseSkinData(JToken? list)
    {
        skinList.Clear();
        skinDateDictionary.Clear();
        // Both values live outside the loop so that they carry over. For example, an entry with id
        // 5 and end_dt 100, followed by one with only id 6, gives both skins the end 100.
        int id = -1;
        long until = 0;
        foreach (JToken entry in list as JArray ?? [])
        {
            if (entry.Has("id"))
            {
                id = entry.Int("id");
                // TryAdd leaves a skin's present flag alone, so reading the list again does not
                // reset it.
                IsShownSkinOutDateTipDic.TryAdd(id, true);
            }

            until = entry.Long("end_dt", until);
            skinList.Add(id);
            skinDateDictionary[id] = until;
        }
    }

    /// <summary>
    /// Adds to the projects without clearing them. An entry with a projectid that is already there
    /// replaces the earlier one, and anything but an array adds nothing.
    /// </summary>
    public void GetPlayerTrain(JToken? list, Dictionary<int, PlayerTrainData> projects)
    {
        foreach (JToken entry in list as JArray ?? [])
        {
            PlayerTrainData project = new()
            {
                projectID = entry.Int("projectid", 0),
                level = entry.Int("level", 0),
                progress = entry.Int("progress", 0),
            };
            projects[project.projectID] = project;
        }
    }

    /// <summary>
    /// Replaces the content of the caller's list. Anything but an array counts as an empty one, so
    /// the list is then left empty.
    /// </summary>
    public void ParseSkillSlots(JToken? list, List<SkillSlotData> slots)
    {
        slots.Clear();
        foreach (JToken entry in list as JArray ?? [])
        {
            slots.Add(new() { id = entry.Int("id"), endTime = entry.Long("end_dt"), pos = entry.Int("pos") });
        }
    }

    /// <summary>
    /// Scripts name the end of a slot endDt where the replies have end_dt. Items that are not
    /// tables are passed over.
    /// </summary>
    public void ParseSkillSlots(LuaTable list, List<SkillSlotData> slots)
    {
        slots.Clear();
        slots.AddRange(list.Items.OfType<LuaTable>().Select(slot => new SkillSlotData
        {
            id = ScriptValue.To<int>(slot["id"]),
            endTime = ScriptValue.To<long>(slot["endDt"]),
            pos = ScriptValue.To<int>(slot["pos"]),
        }));
    }

    /// <summary>Reads slots up to the end of the list in which the reader stands.</summary>
    public void ParseSkillSlots(JsonReader reader, List<SkillSlotData> slots)
    {
        // The reader must already be past the start of the array, as the first Read goes straight
        // to what follows. Slots have to be flat: an object within a slot would start a new one.
        slots.Clear();
        SkillSlotData slot = new();
        while (reader.Read() && !JsonUtil.IsArrayEndToken(reader))
        {
            switch (reader.TokenType, reader.Value)
            {
                case (JsonToken.StartObject, _):
                    // A fresh slot for each object, so that a field it leaves out does not keep
                    // the value of the slot before.
                    slot = new();
                    break;
                case (JsonToken.EndObject, _):
                    slots.Add(slot);
                    break;
                case (JsonToken.PropertyName, "id"):
                    slot.id = JsonUtil.GetValueInt(reader);
                    break;
                case (JsonToken.PropertyName, "end_dt"):
                    slot.endTime = JsonUtil.GetValueLong(reader);
                    break;
                case (JsonToken.PropertyName, "pos"):
                    slot.pos = JsonUtil.GetValueInt(reader);
                    break;
            }
        }
    }

    /// <summary>
    /// Makes the characters marked as often used those of a list, if the detail has one under the key.
    /// </summary>
    public void ParseMarkPlayersData(JToken? detail, string key)
    {
        if (detail.Field(key) is not null)
        {
            oftenUseList.Clear();
            // The order is kept, since MarkedPlayerIndex gives a mark's place in this list as its
            // rank. The ids 7, 0, 7, 3 become 7, 3.
            oftenUseList.AddRange(
                detail.Items(key).Select(mark => mark.Int("playerid", 0)).Where(id => id > 0).Distinct());
        }
    }

    public void ParseMarkPlayerInfo(string reply, bool isSet)
        => SetMarkPlayerInfo(Reply.Detail(reply).Int("playerid"), isSet);

    /// <summary>Marks a character as often used, or takes the mark off.</summary>
    public void SetMarkPlayerInfo(int playerId, bool isSet)
    {
        // Negative ids are ignored. A new mark goes to the end and so ranks last, and one that is
        // already set keeps its place.
        if (playerId < 0)
        {
            return;
        }

        if (!isSet)
        {
            oftenUseList.Remove(playerId);
        }
        else if (!oftenUseList.Contains(playerId))
        {
            oftenUseList.Add(playerId);
        }
    }

    /// <summary>Reads how often each character has played and won.</summary>
    public void ParsePlayerBattleInfo(string reply)
    {
        playerBattleInfoList.Clear();
        foreach (JToken entry in Reply.Detail(reply).Items("game_total_win"))
        {
            // With 8 matches and 6 wins this gives 2 losses and a rate of 0.75. The cast to float
            // comes before the division, which would otherwise drop the fraction, and a total
            // below 1 gives 0 rather than dividing by zero.
            int total = entry.Int("total");
            int wins = entry.Int("win");
            playerBattleInfoList.Add(new()
            {
                PlayerId = entry.Int("playerid"),
                TotalNum = total,
                WinNum = wins,
                LoseNum = total < 1 ? 0 : total - wins,
                Rate = total < 1 ? 0 : (float)wins / total,
            });
        }
    }

    /// <summary>Reads what each character has learned. At a fault it stops, and keeps what it has read.</summary>
    public void ParseAllLearnedSkillInfo(string reply)
    {
        try
        {
            // Looked up before the dictionary is cleared, so a reply without a usable list leaves
            // what was known.
            JToken all = Reply.Detail(reply).StrictField("all_list");
            LearnedSkillDic.Clear();
            foreach (JToken entry in all)
            {
                LearnedSkillData learned = new()
                {
                    playerID = entry.StrictInt("playerid"),
                    skillLearnedList = ReadLearned(entry.Items("skill_list")),
                    fancySkillLearnedList = ReadLearned(entry.Items("fancy_list")),
                };
                // If a character is listed twice, his first entry stands.
                LearnedSkillDic.TryAdd(learned.playerID, learned);
            }
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            // The lobby does without: a skill that is not listed can be learned again.
        }
    }

    /// <summary>An entry whose number cannot be read repeats the one before.</summary>
    private static List<int> ReadLearned(IEnumerable<JToken> skills)
    {
        List<int> learned = [];
        int id = -1;
        foreach (JToken skill in skills)
        {
            // The ids "12", "x", "15" give 12, 12, 15. Until a number has been read the id is -1,
            // which the check below keeps out.
            id = int.TryParse((skill as JObject).Text("id"), CultureInfo.InvariantCulture, out int read) ? read : id;
            if (id > 0)
            {
                learned.Add(id);
            }
        }

        return learned;
    }

    /// <summary>
    /// Empty slots have id 0 and are left out, so an index in the result is not a slot's position;
    /// that is in the pos of the slot lists.
    /// </summary>
    private static List<uint> ReadEquipped(JToken slots)
        => [.. slots.Select(slot => (uint)slot.Int("id")).Where(id => id != 0)];

    private static List<int> ReadOrnaments(JToken entry)
        => [.. entry.Items("ornament_list").Select(ornament => ornament.Int("id"))];

    /// <summary>The catalogue's record gets mentor and runes too: the screens of characters read them there.</summary>
    private static void ReadPages(JToken entry, CharacterData character)
    {
        // Null when the catalogue does not know the character; then only the account's own record
        // is filled. Each key is taken by itself, and one that is absent changes neither record.
        CharacterData? listed = Catalogue.GetCharacterDataByID(character.characterID);
        if (entry.Has("montoid"))
        {
            character.montoid = entry.StrictInt("montoid");
            listed?.montoid = character.montoid;
        }

        if (entry.Has("rune_page"))
        {
            character.rune_page = entry.StrictInt("rune_page");
            listed?.rune_page = character.rune_page;
        }
    }

    private CharacterData ReadWholeCharacter(JToken entry)
    {
        // An end_time that cannot be read becomes 0, which means held for good, whereas a fault in
        // a strictly read field ends the whole reading. Here the list that names a skill decides
        // where it goes, not its kind as in Equip.
        CharacterData character = new()
        {
            characterID = entry.StrictInt("id"),
            level = entry.StrictInt("level"),
            exp = entry.StrictInt("exp"),
            end_time = long.TryParse(entry.Text("end_time"), CultureInfo.InvariantCulture, out long until) ? until : 0,
            skin = entry.StrictInt("skin"),
            equipSkills = ReadEquipped(entry.StrictField("skill_slots")),
            equipFancySkills = ReadEquipped(entry.StrictField("fancy_slots")),
            ornamentList = ReadOrnaments(entry),
        };
        ParseSkillSlots(entry.Field("skill_slots"), character.skillSlotsList);
        ParseSkillSlots(entry.Field("fancy_slots"), character.skillFancySlotsList);
        // This path fills the character's own slot lists directly, so the shared ones that Equip
        // works with are emptied rather than left with slots from an earlier reading.
        myPlayerSkillSlotsList.Clear();
        myPlayerFancySkillSlotsList.Clear();
        ReadPages(entry, character);
        return character;
    }

    private void ReadWholeSkins(JToken detail)
    {
        skinList.Clear();
        int attribute = 0;
        foreach (JToken entry in detail.StrictField("skin_list"))
        {
            int id = entry.StrictInt("id");
            long until = entry.StrictLong("end_dt");
            // An entry without an attribute takes that of the one before: 3 followed by none gives
            // 3 for both. The value goes into the catalogue's record of the skin.
            attribute = entry.Has("attribute") ? entry.StrictInt("attribute") : attribute;
            if (id > 0)
            {
                skinList.Add(id);
            }

            IsShownSkinOutDateTipDic.TryAdd(id, true);
            skinDateDictionary[id] = until;
            Catalogue.GetSkinDataByID(id)?.attr = attribute;
        }

        foreach (CharacterData character in playerList)
        {
            if (Catalogue.GetFirstSkinData(character.characterID) is { } skin)
            {
                // Runs after the listed skins, so the character's end_time replaces any end that
                // skin_list gave his first skin. IfHasThisHero and its like judge a character by
                // that end.
                OwnSkin(skin.id, character.end_time);
                IsShownSkinOutDateTipDic.TryAdd(skin.id, true);
            }
        }
    }

    /// <summary>
    /// Numbers that are missing fall back to defaults, such as level 1, where ReadWholeCharacter
    /// would stop. Anything but an array leaves no characters.
    /// </summary>
    private void ReadCharacters(JToken? list, bool hasPages)
    {
        playerList.Clear();
        foreach (JToken entry in list as JArray ?? [])
        {
            CharacterData character = new()
            {
                characterID = entry.Int("id", 0),
                level = entry.Int("level", 1),
                exp = entry.Int("exp", 0),
                skin = entry.Int("skin", 0),
                stayTrain = entry.Int("stay_train", 0),
                stayTrainNum = entry.Int("stay_train_num", 0),
                end_time = entry.Long("end_time", 0),
                ornamentList = ReadOrnaments(entry),
            };
            GetPlayerTrain(entry.Field("train_list"), character.trainList);
            // The shared lists serve as work space: each call that finds its key refills them, so
            // afterwards they hold the slots of the last entry that had it. Only skill_slots fills
            // the character's slot lists; fancy_slots adds to his equipped skills alone.
            Equip(character, entry, "skill_slots", myPlayerSkillSlotsList, keepsSlots: true);
            Equip(character, entry, "fancy_slots", myPlayerFancySkillSlotsList, keepsSlots: false);
            if (hasPages)
            {
                ReadPages(entry, character);
            }

            // Characters that the catalogue lacks are dropped here, together with all that was
            // read for them above.
            if (Catalogue.GetCharacterDataByID(character.characterID) is not null)
            {
                playerList.Add(character);
                if (Catalogue.GetFirstSkinData(character.characterID) is { } skin)
                {
                    skinDateDictionary[skin.id] = character.end_time;
                }
            }
        }
    }

    /// <summary>The kind of a skill decides where it goes, whichever list named it.</summary>
    private void Equip(CharacterData character, JToken entry, string key, List<SkillSlotData> slots, bool keepsSlots)
    {
        if (!entry.Has(key))
        {
            return;
        }

        ParseSkillSlots(entry.Field(key), slots);
        foreach (SkillSlotData slot in slots)
        {
            // Empty slots and skills without data are not equipped, but they stay in the shared
            // list.
            if (slot.id == 0 || SkillDataManager.instance.GetSkillDataByID(slot.id) is not { } skill)
            {
                continue;
            }

            // An ordinary skill named in fancy_slots therefore still ends up in equipSkills.
            bool isOrdinary = skill.type == SkillData.Ordinary;
            (isOrdinary ? character.equipSkills : character.equipFancySkills).Add((uint)slot.id);
            if (keepsSlots)
            {
                (isOrdinary ? character.skillSlotsList : character.skillFancySlotsList).Add(slot);
            }
        }
    }
}
