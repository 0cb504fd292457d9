/*
 * Checks which behaviour tree and level a computer player gets, and how such players act:
 * answering a call, passing, rebounding, faking and getting out of a crowd. The match tests set up
 * a situation in a HeadlessMatch by placing, benching and handing over the ball, then wait with
 * PlayUntil for the effect within a time limit. The table lookup and the test actor need only a
 * TestGame. Alone is the common start for tests that want just the user and his team-mate in play.
 */
using Sideline;
using Sideline.Trees;
using Tables;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class TreeAgentTests
{
    /// <summary>
    /// Stage 1 is one step easier than stage 0 for both sides, and the opponents are a step below
    /// the mates in both. At stage 15 the two sides play the hard tree.
    /// </summary>
    [Theory]
    [InlineData(0, BehavTreeConfig.HardTree, BehavTreeConfig.NormalTree)]
    [InlineData(1, BehavTreeConfig.NormalTree, BehavTreeConfig.EasyTree)]
    [InlineData(15, BehavTreeConfig.HardTree, BehavTreeConfig.HardTree)]
    public void Each_side_gets_the_tree_of_its_stage(int stage, string mates, string opponents)
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2, lobby: _ => CommonData.scenceID = stage);
        match.Play(0.1);

        Assert.Equal(mates, match.Mate.aiControl.btCharacter?.TreeName);
        Assert.Equal(opponents, match.Opponent.aiControl.btCharacter?.TreeName);
        Assert.Equal(-1, match.Opponent.stat.minScoreUserBeyondAI);
    }

    /// <summary>
    /// The rows below hold mode, stage, character, an empty field, side and level. Character 9 has
    /// no row at stage 2 and falls back to character 0 there, level 2; stage 5 has none and falls
    /// back to stage 0, level 1. Of the two rows for character 7 the first wins, level 3. The row
    /// of mode B has only six fields and is not found, which gives level 0.
    /// </summary>
    [Theory]
    [InlineData("A", 2, 7, 1, 3)]
    [InlineData("A", 2, 9, 1, 2)]
    [InlineData("A", 5, 7, 1, 1)]
    [InlineData("B", 2, 7, 1, 0)]
    public void A_row_is_found_by_character_then_by_stage_then_by_mode(
        string mode, int stage, int character, int side, int level)
    {
        using TestGame game = new();
        // Each full row writes six fields itself, and every further comma adds an empty one, so
        // these commas fill the row up to Columns fields.
        string rest = new(',', BehavTreeConfigItem.Columns - 6);
        BehavTreeConfig.instance.ParseAIBehavTree(
            new CsvReader(
                $"header\nA,0,0,,0,1{rest}\nA,2,0,,1,2{rest}\nA,2,7,,1,3{rest}\nA,2,7,,1,4{rest}\nB,2,7,,1,5"));

        Assert.Equal(level, BehavTreeConfig.instance.GetAIData(mode, stage, character, side).level);
    }

    [Fact]
    public void A_team_mate_answers_a_call_within_a_second()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2);
        Character mate = Alone(match);
        match.Place(mate, 3, 3.2f);
        match.GiveBall(mate);

        // The user has no ball, so the pass button is his call for it. The 0.1 s it is held and
        // the 0.9 s of waiting make up the second.
        match.Hold(HeadlessMatch.Pass, 0.1);

        match.PlayUntil(() => match.Ball.passReceiver == match.User, 0.9);
    }

    [Fact]
    public void Who_walks_too_long_with_the_ball_really_passes_it()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2);
        Character mate = Alone(match);
        BTCharacter agent = mate.aiControl.btCharacter!;
        // With the tree running, the mate could pass of his own accord during the 5.5 seconds, and
        // the call below would prove nothing.
        agent.IsActive = false;
        match.GiveBall(mate);
        match.Play(5.5);

        agent.CharacterMove(new System.Numerics.Vector3(6, 0, 3));

        // No time is played after CharacterMove, so the pass has to begin inside that call instead
        // of the walk.
        Assert.Equal(ID.Pass, mate.state.behaviour);
    }

    /// <summary>For a person the button means a block until then.</summary>
    [Fact]
    public void A_defender_jumps_for_a_rebound_only_when_the_ball_has_touched_the_rim()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2, lobby: _ => CommonData.scenceID = 15);
        match.Begin(match.User);
        match.Bench(match.Mate, 7, 13.5f);
        match.Bench(Character.GetAllByTeam(match.User.opponentTeam)[1], -7, 13.5f);
        int rebounds = 0;
        // Nine misses from different places along z = 8 give the opponent varied rebounds to
        // judge.
        for (int x = -4; x <= 4; x++)
        {
            match.GiveBall(match.User);
            // A rebound left over from the shot before would be counted for the next one, so it
            // has to end first.
            match.PlayUntil(() => match.Opponent.state.behaviour != ID.Rebound, 2);
            match.Place(match.User, x, 8);
            match.Place(match.Opponent, 0, 10.5f);
            match.Throw(match.User, goalIn: false);
            BallState shot = match.Ball.state;
            // The event's time counts from the start of the flight. Added to shot.time it gives
            // the match time of the rim hit, which the assertion below compares with the clock.
            float rim = BallAnimation.Find(shot.animation)!.FindEvent(BallAnimation.Event.RimCollision)!.time;
            match.PlayUntil(() => match.Opponent.state.behaviour == ID.Rebound || match.Ball.state != shot, 5);
            rebounds += match.Opponent.state.behaviour == ID.Rebound ? 1 : 0;
            Assert.False(match.Opponent.state.behaviour == ID.Rebound && GameTime.local <= shot.time + rim);
        }

        // Without a single rebound the check in the loop would have passed without testing
        // anything.
        Assert.True(rebounds > 0);
    }

    /// <summary>Whoever takes a player over from the computer goes on with the move that the trees have left active.</summary>
    [Fact]
    public void No_tree_plays_a_special_move_that_its_player_does_not_bring_into_a_match()
    {
        using HeadlessMatch match = new();
        // Groups the table by character and takes the first row of each group as his move. The
        // trees may name that move or none; another character's move fails.
        Assert.All(VimorTable.GetRowList().GroupBy(row => row.characterID), moves => Assert.Contains(
            BehavTreeConfig.instance.GetVimorByModelIndex(moves.Key), (ID[])[ID.None, (ID)moves.First().charBehavID]));
    }

    [Fact]
    public void The_toss_is_caught_in_the_air()
    {
        using HeadlessMatch match = new();
        match.SkipOpening();

        // Stops as soon as the ball has an owner, so the behaviour read next is the one he caught
        // it with.
        match.PlayUntil(() => match.Ball.owner is not null, 2);

        Assert.Equal((match.Opponent, ID.Rebound), (match.Ball.owner, match.Opponent.state.behaviour));
    }

    [Theory]
    [InlineData(11.5f)]
    [InlineData(7)]
    public void A_beginners_opponent_dribbles_or_fakes_before_he_shoots(float z)
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2, lobby: _ => CommonData.scenceID = 1);
        match.SkipOpening();
        foreach (Character other in Character.GetAll().Where(player => player != match.Opponent))
        {
            // The team number spreads the others in x, so team 1 stands at -4, and heightIndex
            // spreads them in z. This leaves the opponent unguarded, so nobody else forces his
            // dribble or fake.
            match.Bench(other, (3 * other.team) - 7, 2 + other.heightIndex);
        }

        match.Place(match.Opponent, 1, z);
        match.GiveBall(match.Opponent);

        bool mayBeRead = false;
        match.PlayUntil(
            () =>
            {
                bool isGone = match.Ball.owner != match.Opponent;
                // Keeps the value from the last check at which he still had the ball. Once it is
                // gone the value is frozen, so what he does after the shot does not count.
                mayBeRead = isGone ? mayBeRead : match.Opponent.Known.MayBeRead;
                return isGone;
            },
            8);
        Assert.True(mayBeRead);
    }

    [Fact]
    public void Who_has_run_into_a_crowd_with_the_ball_goes_on()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2);
        Character mate = Alone(match);
        mate.aiControl.btCharacter!.IsActive = false;
        match.GiveBall(mate);

        // The run into a crowd is started by hand. As the tree is off, leaving the state within
        // 0.7 s cannot be the tree's doing.
        mate.skill.GetZanraBehaviour<Stuck>()!.StartStuck(0);
        Assert.Equal(ID.Stuck, mate.state.behaviour);

        match.PlayUntil(() => mate.state.behaviour != ID.Stuck, 0.7);
    }

    [Fact]
    public void The_test_actor_runs_its_tree()
    {
        using TestGame game = new();
        BTTestActor actor = new SceneObject("Actor").Add<BTTestActor>();

        for (int frame = 0; frame < 60; frame++)
        {
            game.Engine.Step();
        }

        Assert.Equal(3, actor.Value1);
    }

    /// <summary>Begins the match with the opponents out of the way, and answers the user's team-mate.</summary>
    private static Character Alone(HeadlessMatch match)
    {
        match.Begin(match.User);
        foreach (Character opponent in Character.GetAllByTeam(match.User.opponentTeam))
        {
            // Subtracting heightIndex keeps the benched opponents from standing on one spot.
            match.Bench(opponent, 7 - opponent.heightIndex, 13.5f);
        }

        match.Place(match.User, -4, 6);
        return match.Mate;
    }
}
