/*
 * Fills the shared catalogue from three sources: characters from a config group, skins from the
 * table Character.csv, and the best-player rules from a JSON text. LoadData runs the three
 * loaders, and each empties its own collection before filling it, so loading again replaces what
 * was there. The skin table goes as text to ReadSkins, which builds each skin with ReadSkin, shows
 * it to the script's function and then adds its effects. The collections are static, so a reload
 * changes them for everyone who holds them.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Sideline;

/// <content>Where the catalogue comes from.</content>
public sealed partial class CharacterDataManager
{
    /// <summary>A script's function that sees each skin with the cells of its row.</summary>
    public static LuaFunction? skinDataExtraValueParseFunction;

    /// <summary>
    /// Characters come before skins, so a script called for a skin can already look up its
    /// character.
    /// </summary>
    public void LoadData()
    {
        LoadCharacters();
        LoadSkinData();
        LoadMvpRule();
    }

    /// <summary>
    /// Empties the collections in place; code that kept a reference to one sees it empty too.
    /// </summary>
    public void ClearAll()
    {
        characterList.Clear();
        skinList.Clear();
        dicMvpRule.Clear();
    }

    /// <summary>Reads the rules for the best player. A rule keeps the values that came before a wrong one.</summary>
    public void GetMVPText(List<TextAsset> texts)
    {
        // Only the first text counts, and an empty list changes nothing. Parsing happens outside
        // the try, so an error there reaches the caller.
        foreach (JToken entry in texts.Take(1).SelectMany(text => JsonUtil.Parse(text.Text)))
        {
            MvpRuleData rule = new();
            // The try covers one entry, so a malformed one does not stop those after it; errors
            // that IsMalformed does not accept end the whole reading.
            try
            {
                rule.id = Weight("id");
                rule.pos = entry.StrictField("position").ToString();
                rule.rebound = Weight("rebound");
                rule.score = Weight("score");
                rule.three_score = Weight("three_score");
                rule.assists = Weight("assists");
                rule.block = Weight("block");
                rule.dribble = Weight("dribble");
                rule.steal = Weight("steal");
            }
            catch (Exception error) when (Reply.IsMalformed(error))
            {
                Log.Info("parse ch_MvpRule error:" + error.Message);
            }

            // Position is read second, so an entry that fails at its id has none to be stored
            // under. One that fails at assists is stored with rebound, score and three_score. A
            // later entry for the same position replaces the earlier.
            if (rule.pos.Length > 0)
            {
                dicMvpRule[rule.pos] = rule;
            }

            // The invariant culture makes "0.5" a half even on a system that writes decimals with
            // a comma.
            float Weight(string key) => float.Parse(entry.Text(key), CultureInfo.InvariantCulture);
        }
    }

    /// <summary>
    /// Null, or a token that is not an array, gives an empty list.
    /// </summary>
    public List<SkinPrice> ParseSkinPriceList(JToken? list) =>
    [
        .. (list as JArray ?? []).Select(price => new SkinPrice
        {
            type = price.Int("type", 0),
            time = price.Long("skin_seconds", 0),
            cash = price.Int("price_cash", 0),
        }),
    ];

    /// <summary>
    /// Makes the skins those of a table. A wrong number ends it with an error; the rows before it stay.
    /// </summary>
    internal static void ReadSkins(string table)
    {
        skinList.Clear();
        // Remarks are dropped before ReadSkin sees them, so text in their cells is never parsed as
        // a number.
        foreach (LobbyRow row in LobbyTable.Rows("Character.csv", table, 1).Where(row => !row.IsRemark))
        {
            SkinData skin = ReadSkin(row);
            // The script gets a copy of the cells, and a skin that has no effects from cell 26 yet
            // and is not yet in skinList, so a lookup by its number will not find it.
            skinDataExtraValueParseFunction?.Call(skin, row.Cells.ToList());
            // A group with one part is an effect without bones; a group with more than two is left
            // out.
            skin.effectPoseList.AddRange(row.Items(26, ';')
                .Where(parts => parts.Length <= 2)
                .Select(parts => new EffectPose(parts[0], parts.ElementAtOrDefault(1))));
            skinList.Add(skin);
        }
    }

    private static void LoadCharacters()
    {
        characterList.Clear();
        Config.Loader.LoadGroup(Config.Loader.Group.CharacterData);
        // Sets only what the config describes; fields that belong to an owned character, such as
        // level, skin and end_time, keep their defaults.
        characterList.AddRange(Config.CharacterData.configs.Select(record => new CharacterData
        {
            characterID = record.id,
            characterName = record.designName,
            englishName = record.name,
            chName = record.ch_name,
            characterNick = record.nickName,
            feature = record.feature,
            prefab = record.prefab,
            animatorPath = record.animator,
            position = record.position,
            height = (int)record.height,
            layup = record.layup,
            dunk = record.dunk,
            layInShot = record.layInShot,
            perimeterShot = record.perimeterShot,
            threepointShot = record.threePointShot,
            steal = record.steal,
            block = record.block,
            rebound = record.rebound,
            body = record.body,
            dribble = record.dribble,
            pass = record.pass,
            jump = record.jump,
            spirit = record.spirit,
            speed = record.speed,
            coin = record.coin,
            cash = record.cash,
            owned = record.owned,
            control = record.control,
            location = record.location,
            burstSkill = record.vimorSkillName,
            burstID = record.vimorSkillID,
            activityType = (int)record.activityType,
            sortIndex = record.sortOrder,
            sex = record.sex,
        }));
    }

    /// <summary>
    /// At once: whoever loads the catalogue goes on to use it, and the match has this table open anyway.
    /// </summary>
    private static void LoadSkinData()
        => ReadSkins(AssetBundleLoader.LoadTextAsset("assets/zanrashare/res/tables/", "Character.csv")?.Text ?? "");

    /// <summary>
    /// Cells are taken by place, counted from 0, so a column inserted in the table shifts all that
    /// follow. Cell 26 is left to ReadSkins. Groups that are too short are skipped: a price needs
    /// four parts, though only three are used, and a bonus two. For attr_currency, "5;100" gives
    /// kind 5 and price 100, while an empty cell or a single part gives null. The file endings are
    /// added even to an empty cell.
    /// </summary>
    private static SkinData ReadSkin(LobbyRow row) => new()
    {
        model = row.Int(0),
        playerID = row.Int(1),
        skinIndex = row.Int(2),
        name = row.Text(3),
        fbx = row.Text(4),
        id = row.Int(9),
        iconID = row.Int(10),
        ifHasBall = row.Int(11),
        hand = row.Int(12),
        prefab = row.Text(13) + ".fbx",
        animator = row.Text(14) + ".controller",
        standbackAnimator = row.Text(15) + ".controller",
        skinName = row.Text(16),
        titleType = row.Text(17),
        quality = row.Text(18),
        playerGetType = row.Int(19),
        skinPriceList =
        [
            .. row.Items(20, ';').Where(parts => parts.Length >= 4).Select(parts => new SkinPrice
            {
                type = row.Number<int>(parts[0]),
                time = row.Number<long>(parts[1]),
                cash = row.Number<int>(parts[2]),
            }),
        ],
        time_limited = row.Number<float>(row.Text(21)),
        isSkin = row.Int(22),
        skinAddAttributeList =
        [
            .. row.Items(23, ';').Where(parts => parts.Length >= 2).Select(parts => new SkinAddAttributeData
            {
                type = row.Number<int>(parts[0]),
                value = row.Number<int>(parts[1]),
            }),
        ],
        attr_defaut = row.Int(24),
        attr_currency = row.Text(25).Split(';') is [{ } kind, { } price, ..]
            ? new(row.Number<int>(kind), row.Number<int>(price))
            : null,
        showUp = row.Int(27) == 1,
        skinRank = row.Int(28),
        audio = row.Text(29),
        fragConverted = row.Int(31),
        showUpTime = row.Text(35),
        showEndTime = row.Text(36),
        yokeReward = row.Text(38).Split('|'),
        posterjump = row.Int(39),
        piece_num = row.Text(41).Split('|'),
    };

    private void LoadMvpRule()
    {
        // GetMVPText only adds or replaces, so rules of an earlier load would survive without
        // this; the dictionary stays empty until that callback runs.
        dicMvpRule.Clear();
        AssetBundleLoader.LoadTextAsset("text", "assets/zanralobby/text/text/ch_MvpRule.txt", GetMVPText);
    }
}
