/*
 * Measures what each effect group from the shop tables changes in a running match, by taking a
 * figure before the group is given to a character and again with it. A test calls Begin first,
 * because User and Rival are read from _match. It then passes ids and groups to AssertHelps or
 * AssertNoWorse, which hand their figures to Expect. Expect adds a line to _broken instead of
 * throwing, so those tests end by asserting that the list is empty and name all failures in one
 * run. The tests of styles and of the defender's breadth assert directly.
 */
using BackEnd;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;
using Moment = System.Func<PurchaseTests, Zanra.Character, float>;

/// <summary>
/// Whatever is sold for a match makes a difference there, for the better of who has it. What that is stands in the shops'
/// own tables: something new in them is asked here as well, and fails until it does something.
/// </summary>
public sealed partial class PurchaseTests : IDisposable
{
    /// <summary>Skills that are about other shots than their own and those that they bring along.</summary>
    private static readonly Dictionary<ID, ID[]> s_shotsOf = new()
    {
        [ID.DirectDunk] = [ID.Dunk, ID.DunkFakeLayup],

        // Out of a layup it always goes in, unless it is blocked.
        [ID.DoubleClutch] = [ID.DoubleClutchJumpshot],
    };

    /// <summary>
    /// Rows have a type, levels, and a column for each position that is empty where the skill isn't
    /// sold to that position.
    /// </summary>
    private static readonly Table s_shop = Table.Of("skills");

    private readonly List<string> _readings = [];
    /// <summary>
    /// xUnit makes a new instance for each test, so no failure carries over from another one.
    /// </summary>
    private readonly List<string> _broken = [];
    private HeadlessMatch _match = null!;

    private Character User => _match.User;

    private Character Rival => _match.Opponent;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void Every_mentor_helps_who_has_him()
    {
        Begin(Sold(1));
        foreach (Table.Row mentor in Table.Of("mentors").Rows)
        {
            // The shop's row supplies only the id here; name and effect group come from
            // MentorTable, and a mentor without a row there ends the test with an exception.
            MentorTable.Row row = MentorTable.Find_rune_id(mentor.Number("id"))!;
            AssertHelps(Localization.Localize(row.name_string), row.effect_group_id);
        }

        Assert.True(_broken.Count == 0, string.Join('\n', _broken));
    }

    [Fact]
    public void Every_strength_of_a_story_team_is_one()
    {
        Begin(Sold(1));
        // Both columns of all stages are merged, zeros dropped and repeats tried once: 5, 0 and 5,
        // 7 become 5, 7. The number is at once the label and the effect group.
        foreach (int strength in Table.Of("story_stages").Rows
            .SelectMany(static stage => stage.Numbers("synergies").Concat(stage.Numbers("potentials")))
            .Where(static strength => strength != 0).Distinct())
        {
            AssertHelps($"{strength}", strength);
        }

        Assert.True(_broken.Count == 0, string.Join('\n', _broken));
    }

    [Fact]
    public void Every_skill_helps_and_is_never_worse_at_a_higher_level()
    {
        Begin(Sold(1));
        foreach (int id in Sold(1))
        {
            // Passive skills are judged by marking alone. The id just below serves as the
            // yardstick, and an equal figure counts as a failure.
            if (SkillPassiveTable.Find_id(id) is not null)
            {
                Expect($"marking {id}", MarkedBy(id - 1), MarkedBy(id), (before, after) => after < before);
                continue;
            }

            ID skill = (ID)id;
            Assert.NotNull(User.GetZanraBehaviour(skill));
            int[] levels = s_shop.Find("id", id)!.Numbers("levels");
            // GroupsAt puts the skill's own group first, so groups[0] is that one and the rest
            // belong to buffs.
            int[] groups = [.. GroupsAt(skill, levels[0])];
            // The condition doesn't look at the shot: if the skill's own group has a modifier for
            // shots, all its shots are rolled, otherwise none.
            foreach (ID shot in ShotsOf(skill).Where(_ => Slots(groups[0]).Any(IsOfShots)))
            {
                AssertHelps($"{skill}, {shot}", User, (test, me) => test.Roll(me, shot), groups[0]);
            }

            Array.ForEach(groups, group => AssertHelps($"{skill}", group));
            // Neighbouring levels are paired: 1, 2, 3 gives (1, 2) and (2, 3), and a single level
            // gives nothing to compare.
            foreach ((int below, int level) in levels.Zip(levels.Skip(1)))
            {
                AssertNoWorse(skill, below, level);
            }
        }

        Assert.True(_broken.Count == 0, string.Join('\n', _broken));
    }

    [Fact]
    public void An_expert_defender_is_as_much_broader_in_a_dash_as_in_his_stance()
    {
        Begin([(int)ID.HighclassDefstance]);
        SetUp();
        float stance = Breadth(Rival, ID.Defstance);
        // Without this, two plain radii would also be equal below and prove nothing.
        Assert.True(stance > Rival.defaultRadius);
        Assert.Equal(stance, Breadth(Rival, ID.DefenseDash));
    }

    /// <param name="position">As the shop names it.</param>
    /// <param name="player">Somebody who plays there.</param>
    [Theory]
    [InlineData("C", 30)]
    [InlineData("PF", 34)]
    [InlineData("SF", 23)]
    [InlineData("PG", 2)]
    [InlineData("SG", 21)]
    public void Every_style_is_worn_by_who_can_buy_it_and_worth_what_it_says(string position, int player)
    {
        int[] sold = Sold(2, position);
        Begin([(int)ID.DirectDunk, (int)ID.TabDunk], sold, player);
        Dictionary<int, float> gains = [];
        // An id can have several rows, so they are flattened first and then grouped by the
        // category in which they take turns.
        foreach (IGrouping<string, SkillVimorStyleTable.Row> looks in sold
            .SelectMany(SkillVimorStyleTable.FindAll_id).GroupBy(static row => row.category))
        {
            // They take turns with the player's own move.
            Dictionary<int, float> chances = [];
            // One turn more than there are looks, since the player's own move takes one as style
            // 0: two looks need three shows. The gains below are differences from that entry.
            for (int i = 0; i <= looks.Count(); i++)
            {
                (int style, float chance) = Show((ID)looks.First().connect_skill, looks.Key);
                chances[style] = chance;
            }

            // A look that didn't turn up gets no gain here, and is reported as never seen further
            // down.
            foreach (int style in looks.Select(static look => look.id).Where(chances.ContainsKey))
            {
                gains[style] = chances[style] - chances[0];
            }
        }

        foreach (int style in sold)
        {
            string words = Localization.Localize($"SKILLDESC{style}");
            // The wording has to match the end of the description to the letter. Dribbling keeps
            // one decimal, so 0.5 reads +0.5, while a chance to score is rounded to whole points,
            // so 0.96 reads +1%.
            string gain = !gains.TryGetValue(style, out float points) ? "never seen"
                : words.Contains("Dribbling") ? $"Dribbling: +{points:0.#}."
                : $"Chance to score: +{points:0}%.";
            Assert.EndsWith(gain, words);
        }
    }

    private static int[] Sold(int type, string? position = null)
        => [.. s_shop.Rows.Where(row => row.Number("type") == type && (position is null || row.Text(position).Length > 0))
            .Select(static row => row.Number("id"))];

    private static IEnumerable<EffectSlots.Slot> Slots(int group)
        => EffectSlots.Of(group).ToArray().Where(static slot => slot.ID > Modifier.None);

    /// <summary>Whether a modifier of a skill is meant for its shots.</summary>
    private static bool IsOfShots(EffectSlots.Slot slot)
        => slot.ID is (>= Modifier.TabdunkPrb and <= Modifier.FocusThreeshotAbs) or Modifier.DoubleclutchJumpShotAbs
            or Modifier.DriveinThreePointJumpShotAbs or Modifier.DunknLayupAbs;

    /// <summary>What comes with a skill, and itself.</summary>
    private static IEnumerable<ID> Brought(ID skill)
        => SkillCommonTable.Find_skill_id((int)skill)!.relatedCharBehavID.Split<ID>(StringUtil.CsvSeparator).Prepend(skill);

    /// <summary>
    /// An entry in s_shotsOf replaces the usual list, so a direct dunk is judged by the two shots
    /// named there and not by itself.
    /// </summary>
    private static IEnumerable<ID> ShotsOf(ID skill)
        => s_shotsOf.GetValueOrDefault(skill) ?? Brought(skill).Where(CharacterBehaviourEx.IsShootAction);

    /// <summary>The groups of what a skill changes at a level, and the buffs that come with it.</summary>
    private static IEnumerable<int> GroupsAt(ID skill, int level)
        => Brought(skill).Select(id => BuffTable.Find_index(((int)id * 1000) + level)?.additiveEffectID ?? 0)
            .Where(static group => group > 0).Prepend(CharacterHelper.GroupOfSkill((int)skill, level));

    private void Expect(string what, float before, float after, Func<float, float, bool> holds)
    {
        if (!holds(before, after))
        {
            _broken.Add($"{what}: {after} instead of {before}");
        }
    }

    /// <summary>Holds that each modifier of a group is felt in its moment.</summary>
    private void AssertHelps(string what, int group)
    {
        // The whole group is applied for each of its modifiers; only the moment differs. Attack is
        // looked up before defence, and decides whether User or Rival gets the group. A modifier
        // with no moment is a failure unless it is one for shots.
        foreach (EffectSlots.Slot slot in Slots(group))
        {
            if (s_attack.GetValueOrDefault(slot.ID) is { } attack)
            {
                AssertHelps($"{what}, {slot.ID}", User, attack, group);
            }
            else if (s_defence.GetValueOrDefault(slot.ID) is { } defence)
            {
                AssertHelps($"{what}, {slot.ID}", Rival, defence, group);
            }
            else if (!IsOfShots(slot))
            {
                _broken.Add($"{what}: nobody has said in which moment {slot.ID} helps.");
            }
        }
    }

    /// <summary>
    /// SetUp runs before both readings so that they are taken alike, and the effect is cleared
    /// afterwards so that the next group is measured without it. The first modifier decides whether
    /// the group is made as a synergy or a potential; callers come here only with groups that have
    /// one.
    /// </summary>
    private void AssertHelps(string what, Character me, Moment moment, int group)
    {
        float before = Measure();
        bool isSynergy = Slots(group).First().ID is >= Modifier.Synergy_NoPenalty and <= Modifier.Synergy_Gift;
        Assert.True(isSynergy ? me.helper.CreateSynergy([(uint)group]) : me.helper.CreatePotential([(uint)group]));
        Expect(what, before, Measure(), static (before, after) => after > before);
        (isSynergy ? me.helper.synergy : me.helper.potential)!.Clear();

        float Measure()
        {
            SetUp();
            return moment(this, me);
        }
    }

    private void AssertNoWorse(ID skill, int below, int level)
    {
        EffectSlots.Slot[] better = [.. GroupsAt(skill, level).SelectMany(Slots)];
        foreach (EffectSlots.Slot slot in GroupsAt(skill, below).SelectMany(Slots))
        {
            // A modifier that is gone at the higher level yields 0 and so fails the ratio.
            float value = Array.Find(better, other => other.ID == slot.ID).Value;
            // The ratio asks for at least the same strength in the same direction: -2 to -3 gives
            // 1.5 and passes, -3 to -2 gives 0.67 and fails.
            Expect($"{skill}, level {level}, {slot.ID}", slot.Value, value, static (before, after) => after / before >= 1);
        }

        // Marking is better when lower, so here the figure may stay or fall.
        Expect(
            $"{skill}, level {level}, marked",
            SkillCommonTable.GetMarkRate(skill, below),
            SkillCommonTable.GetMarkRate(skill, level),
            static (before, after) => after <= before);
    }
}
