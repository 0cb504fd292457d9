/*
 * Checks lookups that go beyond the plain column searches of the tables: mark rates by skill
 * level, card effects by three fields, passes by a range, a position read from its text, clips
 * grouped by skill, and a statistic found by its name. The tables are static, so a text loaded by
 * one test stays in its table after that test. The TestGame field is built before each test body
 * and disposed after it.
 */
using Zanra;

public sealed class SpecialLookupTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Only_levels_one_to_five_soften_marking()
    {
        SkillCommonTable.StaticLoad();
        SkillCommonTable.Row shot = SkillCommonTable.GetSkillInfo(CharacterBehaviour.ID.HookShot)!;

        Assert.Equal(shot.mark_applyrate_bylevel3, SkillCommonTable.GetMarkRate(CharacterBehaviour.ID.HookShot, 3));
        // Levels 0 and 6 lie just outside the range that has a rate. They give the neutral factor
        // 1, as an unknown skill does, whereas GetDisplayType throws for the same unknown skill.
        Assert.Equal(1, SkillCommonTable.GetMarkRate(CharacterBehaviour.ID.HookShot, 0));
        Assert.Equal(1, SkillCommonTable.GetMarkRate(CharacterBehaviour.ID.HookShot, 6));
        Assert.Equal(1, SkillCommonTable.GetMarkRate((CharacterBehaviour.ID)99999, 3));
        Assert.Throws<KeyNotFoundException>(() => SkillCommonTable.GetDisplayType((CharacterBehaviour.ID)99999));
    }

    [Fact]
    public void A_card_finds_its_row_by_number_level_and_kind()
    {
        CardEffect card = new() { id = 5, level = 2, is_main = false };

        // A missing row becomes the default (0, 0, False), so the comparison fails with readable
        // values instead of a null reference.
        Assert.Equal(
            (5, 2, false), CardEffectsTable.FindRow(card) is { } row ? (row.id, row.level, row.isMain) : default);
        Assert.Null(CardEffectsTable.FindRow(new CardEffect { id = 5, level = 2, is_main = true }));

        CardEffectsTable.Row before = CardEffectsTable.FindRow(card)!;
        CardEffectsTable.Reload();

        // Reload builds new rows and the lookup must hand those out. A row kept from before is a
        // different object.
        Assert.NotSame(before, CardEffectsTable.FindRow(card));
    }

    [Fact]
    public void Ranges_of_passes_share_their_ends_only_with_the_first_match()
    {
        PassSelectTable.Load(
            "rangeMin,rangeMax,name,type\n2,3,a,PASS_CHEST\n3,4,b,PASS_CHEST\n3,4,c,PASS_BOUND\n9,10,d,wrong\n");
        Assert.Equal("a", PassSelectTable.Find_range(2, BallBehaviour.Type.PASS_CHEST)!.name);
        // The first-match search includes the lower end, but the search for all rows does not:
        // there 2 is outside 2 to 3, and 3 belongs to a but not to b.
        Assert.Empty(PassSelectTable.FindAll_range(2, BallBehaviour.Type.PASS_CHEST));
        Assert.Equal(["a"], PassSelectTable.FindAll_range(3, BallBehaviour.Type.PASS_CHEST).Select(row => row.name));
        Assert.Empty(PassSelectTable.FindAll_range(float.NaN, BallBehaviour.Type.PASS_CHEST));
        // The unknown type of row d only throws when the value falls inside 9 to 10. The searches
        // above pass over that row.
        Assert.Throws<ArgumentException>(() => PassSelectTable.FindAll_range(9.5f, BallBehaviour.Type.PASS_CHEST));
    }

    [Fact]
    public void A_position_is_read_again_when_its_text_changes()
    {
        CharacterTable.Row row = CharacterTable.GetAt(0)!;
        row.positionStr = "SG";
        Assert.Equal(Character.GamePosition.SG, row.position);
        row.positionStr = "";
        Assert.Throws<ArgumentException>(() => row.position);
        // A row whose text was not set still has a position, C.
        Assert.Equal(Character.GamePosition.C, new CharacterTable.Row().position);
    }

    [Fact]
    public void Clips_are_grouped_by_their_skills()
    {
        Assert.All(CharacterAnimationLoadTable.animRows,
            group => Assert.Equal(CharacterAnimationLoadTable.FindAll_skill_id(group.Key), group.Value));
        Assert.True(CharacterAnimationLoadTable.isDefaultAnim("jumpshot"));
        Assert.False(CharacterAnimationLoadTable.isDefaultAnim("floater"));
    }

    [Fact]
    public void A_leader_is_measured_by_the_name_of_the_statistic()
    {
        LeadingPlayerTable.Row row = LeadingPlayerTable.GetAt(0)!;

        Assert.Equal(row.reboundCount, row["rebound" + "Count"]);
    }
}
