/*
 * Writes the skill motions to preview and the rune tables. SkillReviews pairs each character with
 * the skills whose column for that character's position is not empty, then appends the special
 * move, whose table therefore needs the same columns for motion, clip, keys and so on. An empty
 * distance becomes 0, and the keys are quoted because their bars turn into commas, which would
 * otherwise split the field. Runes lists slots and runes by kind and adds up the price's parts;
 * IconOfRune shifts the kind by 2, so kind 1 has f_03.png.
 */
namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    /// <summary>
    /// The motion of each skill, once for everybody who can learn it, and everybody's own special move.
    /// </summary>
    public BundleItem SkillReviews() => Lines("skillreview.csv",
    [
        "char_id,body_type,model_index,anim_type,offset_x,offset_y,offset_z,time,clip_name,skill_id,length,keys",
        .. from character in Own("characters")
           let model = Find(Models, "characterid", character.Int("id"), character)
           let special = Find(SpecialMoves, "characterID", character.Int("id"), character).Int("charBehavID")
           from skill in Own("skills").Where(skill => skill.Text(model.Text("positionStr")).Length > 0)
               .Append(Find("Economy/special_moves.csv", "id", special, character))
           select string.Join(
               ',', character.Text("id"), model.Text("bodyShape"), "@001", skill.Text("motion"), 0, 0,
               skill.Text("distance").Length == 0 ? "0" : skill.Text("distance"), 0, skill.Text("clip"),
               skill.Text("id"), skill.Text("seconds"), $"\"{skill.Text("keys").Replace('|', ',')}\""),
    ]);

    /// <summary>The picture of a rune's kind.</summary>
    public static string IconOfRune(Sheet rune)
        => $"Assets/ZanraLobby/Res2/Images/RuneIcon/f_0{rune.Int("kind") + 2}.png";

    /// <summary>The slots and the runes, by their kinds: attack, defence, body.</summary>
    public BundleItem Runes() => Json("ch_rune.txt", new
    {
        atk_open_list = RuneSlots(1),
        def_open_list = RuneSlots(2),
        hp_open_list = RuneSlots(3),
        runelist = Own("runes").Select(rune => new
        {
            id = rune.Int("id"),
            name = $"RUNENAME{rune.Int("id")}",
            desc = "RUNEDESC",
            type = rune.Int("kind"),
            rating = rune.Int("rating"),
            value = rune.Int("value"),
            level = rune.Int("level"),
            price = rune.Rewards("price").Sum(price => price.Value),
        }),
    });

    /// <summary>
    /// Slots stay in the order of their table, and a kind without any gives an empty list.
    /// AccountLevels counts the same rows by level, so both agree on when a slot opens.
    /// </summary>
    private IEnumerable<object> RuneSlots(int kind) => Own("rune_slots").Where(slot => slot.Int("kind") == kind)
        .Select(slot => new { pos = slot.Int("pos"), level = slot.Int("level") });
}
