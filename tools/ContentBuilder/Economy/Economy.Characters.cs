/*
 * Joins several tables into one record for each character, and writes the levels and habits of
 * characters. The "characters" table decides who is included and in which order; the roster adds
 * names and abilities, the models add shape and height, and the special moves add the skill, all
 * looked up by the character's id.
 */
using Config;

namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    /// <summary>
    /// The sort order counts down: of 30 characters the first row gets 30 and the last 1, so moving
    /// a row changes it.
    /// </summary>
    public BundleItem Characters() => Records(Own("characters").Select((price, order) =>
    {
        int id = price.Int("id");
        Sheet player = Find(Roster, "id", id, price);
        Sheet model = Find(Models, "characterid", id, price);
        string shape = model.Text("bodyShape");
        // One number gives both the skill's id and its name, as in skill_12 for 12.
        int move = Find(SpecialMoves, "characterID", id, price).Int("charBehavID");
        // Layup and dunk share one column of the roster. Only the character named by the
        // start_character rule is owned from the start, and any sex other than "woman" becomes 1.
        return new Config.CharacterData(
            id,
            name: player.Text("name"),
            designName: player.Text("name"),
            ch_name: player.Text("chinese"),
            sortOrder: Own("characters").Count - order,
            nickName: $"nickname_{id}",
            feature: player.Text("best at"),
            prefab: $"assets/zanrashare/res/charactermodels/{shape.ToLowerInvariant()}/{model.Text("fbx")}.fbx",
            animator: LobbyBodyProducer.PathOf(shape),
            position: player.Text("position"),
            height: model.Float("height"),
            layup: player.Float("dunknLayup"),
            dunk: player.Float("dunknLayup"),
            layInShot: player.Float("near"),
            perimeterShot: player.Float("middle"),
            threePointShot: player.Float("threepoint"),
            steal: player.Float("steal"),
            block: player.Float("block"),
            rebound: player.Float("rebound"),
            body: player.Float("power"),
            dribble: player.Float("dribble"),
            pass: player.Float("pass"),
            jump: player.Float("jump"),
            speed: player.Float("run"),
            spirit: player.Float("vimorGauge"),
            owned: id == Rule("start_character") ? 1 : 0,
            coin: price.Price(RewardKind.Coin),
            cash: price.Price(RewardKind.Cash),
            vimorSkillName: $"skill_{move}",
            vimorSkillID: move,
            control: price.Int("control"),
            location: price.Int("role"),
            CharacterActivityType.normal,
            initSkillID: [],
            sex: player.Text("sex") == "woman" ? 2 : 1,
            remarksname: "");
    }));

    public BundleItem CharacterLevels() => Records(Levels("character_levels").Select(
        row => new CharacterExp(row.Int("level"), $"l{row.Int("level")}", "", row.Int("exp"))));

    /// <summary>The back end sends the habits as they are, but the quick start has no back end.</summary>
    public BundleItem Habits() => Same("ai_weights.csv");
}
