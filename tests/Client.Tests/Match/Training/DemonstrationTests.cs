/*
 * Plays the skill training in a headless match and checks that a demonstration is seen three times
 * and that its keys, pressed again, make the skill count. Two theories choose a player and a
 * filter and leave the rest to Learn. There a Fidget stirs up the court, then the Apprentice
 * watches and repeats, in that order, because Repeat needs the moment at which Watch saw the
 * shooter begin. Faults are gathered and asserted once at the end, so a single run names every
 * skill that fails. The third theory checks only the showing.
 */
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Every skill that the training lists is seen in each of its three passes, and then works for the player.</summary>
public sealed class DemonstrationTests
{
    private const int Guard = 2;
    private const int Centre = 14;
    private const int FewFrames = 20;
    private const double Patience = 10;

    public static TheoryData<int> Owners => [.. Everybody.All];

    /// <summary>
    /// Skills with a row in VimorTable are left out here, since the next theory tries those with
    /// their owners.
    /// </summary>
    [Theory]
    [InlineData(Guard, 1)]
    [InlineData(Guard, 5)]
    [InlineData(Centre, 1)]
    [InlineData(Centre, 5)]
    public void What_everybody_can_learn_is_shown_and_learned(int player, int level)
        => Learn(player, id => VimorTable.FindAll_charBehavID(id).Count == 0 && Fits(player, id), level);

    [Theory]
    [MemberData(nameof(Owners))]
    public void The_special_moves_are_shown_and_learned_by_their_owners(int player)
        => Learn(player, id => VimorTable.FindAll_characterID(player).Exists(row => row.charBehavID == id));

    [Theory]
    [InlineData(ID.Divingcatch, ID.Divingcatch)]
    [InlineData(ID.SelectHookShot, ID.Pickup)]
    public void A_skill_is_shown_also_to_who_dives_or_bends_for_the_ball(ID skill, ID begun)
    {
        using HeadlessMatch match = HeadlessMatch.Alone(ZanraLobby2Game.GameMode.TRAINING);
        Apprentice apprentice = new(match);
        apprentice.Begin(skill);
        match.Play(0.1);
        // The move must be under way before the showing starts: half a unit from the ball leads to
        // a pickup, the pass key to a dive.
        if (begun == ID.Pickup)
        {
            match.Place(match.User, match.Ball.position.X, match.Ball.position.Z + 0.5f);
        }
        else
        {
            match.Engine.Input.Press(HeadlessMatch.Pass);
        }

        match.PlayUntil(() => match.User.state.behaviour == begun, 2);
        match.Engine.Input.ReleaseAll();
        match.Play(0.3);

        Assert.Equal(3, apprentice.Watch(skill));
    }

    /// <summary>A centre's layups are others, and have no styles.</summary>
    private static bool Fits(int player, int id)
        => player != Centre || SkillVimorStyleTable.Find_id(id)?.connect_skill != (int)ID.Layup;

    private static void Learn(int player, Func<int, bool> isWanted, int level = 1)
    {
        using HeadlessMatch match = HeadlessMatch.Alone(ZanraLobby2Game.GameMode.TRAINING, player: player);
        UsersDataManager.instance.LearnedSkillDic[player] = new()
        {
            skillLearnedList = SkillTrainingTable.GetRowList().ConvertAll(row => new SkillStep(row.charBehavID, level).Id),
        };
        Apprentice apprentice = new(match);
        Fidget fidget = new(match, player);
        List<string> faults = [];
        foreach (ID skill in SkillTrainingTable.GetRowList().Select(row => (ID)row.charBehavID).ToArray())
        {
            if (!isWanted((int)skill))
            {
                continue;
            }

            // He tries it first, and has it shown in the middle of whatever his helpers are at.
            apprentice.Begin(skill);
            // The result is the longest gap between turns, not the time played: turns at 3 s and
            // 15 s give 12, which is over Patience.
            double longest = fidget.Play(Fidget.Seconds(20), () => apprentice.CanTry(skill));
            if (longest > Patience)
            {
                faults.Add($"{skill}: he waits for {longest:0} s");
            }

            int seen = apprentice.Watch(skill);
            // Repeat runs only after three sightings, so "seen 3 times" in a fault means that the
            // keys were pressed in vain.
            if (seen != 3 || !apprentice.Repeat(skill))
            {
                faults.Add($"{skill}: seen {seen} times{(seen == 3 ? ", but it does not count" : "")}");
            }

            if (apprentice.FramesMisled > FewFrames)
            {
                faults.Add($"{skill}: for {apprentice.FramesMisled} frames whoever had the ball did not attack");
            }
        }

        Assert.Empty(faults);
    }
}
