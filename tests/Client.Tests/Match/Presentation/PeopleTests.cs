/*
 * Follows the referee, the cheerleaders, the benches and two watching objects through headless
 * matches. Most tests bring about a moment, let the match run and compare animation states, which
 * StateOf reads from a person's Animator. The properties look up the people of the current
 * GameManager, so a match must exist before they are used. WithTrophies decides in the lobby which
 * players bring a cheerleader. One test plays a match with people and sound and another without,
 * and expects the same result.
 */
using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using State = Zanra.GameBehaviour.ID;

/// <summary>The referee and the cheerleaders in a running match.</summary>
public sealed class PeopleTests
{
    private static NPCController People => GameManager.Current.npcController;

    private static CharacterSystem Referee => People.characterSystem;

    private static CheerLeaderManager Squad => GameManager.Current.cheerLeaderManager!;

    [Fact]
    public void The_referee_tosses_from_his_hand_and_walks_to_his_place()
    {
        using HeadlessMatch match = new();
        match.PlayUntil(State.Jumpball, 6);
        match.Play(0.5);
        Assert.Equal(("jumpball", People.startPosition), (StateOf(Referee), Referee.Transform.Position));
        Assert.Same(Referee.handPoisition.Object, match.Ball.Object.Parent);

        Vector3 inHand = default;
        // While the ball isn't yet thrown, the second half of the condition runs and notes its
        // place. At the toss the first half is true and Keep is skipped, so inHand holds the last
        // place before it.
        match.PlayUntil(() => match.Ball.state.behaviour == BallBehaviour.ID.SHOOT || Keep(match.Ball.position), 4);
        Assert.True(Vector3.Distance(inHand, match.Ball.position) < 0.2f, $"{inHand} to {match.Ball.position}");

        match.PlayUntil(() => StateOf(Referee) == "support", 6);
        Assert.InRange(Vector3.Distance(People.endPosition, Referee.Transform.Position), 0, 0.1f);
        Assert.Equal(3, Referee.animator.GetInteger("index"));
        Assert.True(Referee.Transform.Forward.Z < -0.9f);

        // Stores the place and then compares it with itself, which gives false, so the wait goes
        // on.
        bool Keep(Vector3 place) => (inHand = place) != place;
    }

    [Fact]
    public void The_referee_keeps_out_of_the_way_or_steps_along_winces_at_a_miss_and_cheers_a_basket()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Bench(match.Opponent, 6, 2);
        match.Place(match.User, -4.5f, 7);
        match.PlayUntil(() => match.ShotClock < 14, 7);
        Assert.StartsWith("call_support", People.mcu.audioSource!.Clip!.Name);
        Assert.InRange(Vector3.Distance(People.endPosition, Referee.Transform.Position), 0, 0.1f);

        // With this on, he steps along when 4 to 5 seconds are left on the shot clock, and ends
        // within 0.7 m of the user's x of -4.5.
        People.useMCUMoving = true;
        match.PlayUntil(() => StateOf(Referee) == "sidestep", 10);
        Assert.InRange(match.ShotClock, 4, 5);
        Assert.StartsWith("call_walk", People.mcu.audioSource!.Clip!.Name);
        match.PlayUntil(() => StateOf(Referee) == "support", 3);
        Assert.InRange(Referee.Transform.Position.X, -5.2f, -3.8f);

        match.Throw(match.User, goalIn: false);
        match.PlayUntil(() => StateOf(Referee) == "wince", 3);
        match.PlayUntil(() => StateOf(Referee) == "support", 3);
        // Possession gained after the miss mustn't stir him; he is still in "support" 0.3 s later.
        match.GiveBall(match.User);
        match.Play(0.3);
        Assert.Equal("support", StateOf(Referee));

        match.Throw(match.User, goalIn: true);
        match.PlayUntil(() => StateOf(Referee) is "cheer_1" or "cheer_2", 4);
        match.PlayUntil(() => StateOf(Referee) == "support", 3);
        // A GoalIn state with turn 1 is handed over directly and must start no change of
        // animation.
        People.OnGameStateChanged(new GameState { behaviour = State.GoalIn, turn = 1 });
        Assert.False(Referee.animator.IsInTransition());
    }

    [Fact]
    public void Cheerleaders_come_with_a_trophy_and_stand_on_their_sides_spots_under_their_players_names()
    {
        using HeadlessMatch match = WithTrophies(101, 0, 405, 102, 999, 103);
        match.SkipOpening();
        Squad.SetCheerLeader(match.User);
        // Six trophies bring only four cheerleaders. They fill the spots of their side from the
        // first one on, without a gap for a player who brings nobody.
        Assert.Equal(
            [Squad.home_positions[0], Squad.home_positions[1], Squad.away_positions[0], Squad.away_positions[1]],
            Squad.cheerLeaders.Values.Select(leader => leader.Transform.Position));
        CheerLeader own = Squad.GetCheerLeader(match.User.charID)!;
        Assert.Equal((match.User.nickName, true), (own.nametagUI!.nameText.Text, own.nametagobj!.ActiveInScene));
        Assert.Equal(own.Transform.Position.X, own.nametagUI.Transform.Position.X, 0.01f);

        // Taken out of the squad, she stays out when the highlight scene is set in the ordinary
        // mode; only in Highlight mode does the same call bring her back.
        own.Object.MoveUnder(null);
        Squad.SetHighlightScene();
        Assert.Null(own.Object.Parent);
        // Leaves too few spots on purpose: the call must cope with an empty list, and exactly two
        // cheerleaders end up on the first home spot.
        Squad.home_positions.RemoveRange(1, 2);
        Squad.away_positions.Clear();
        ReplayManager.mode = ReplayManager.Mode.Highlight;
        Squad.SetHighlightScene();
        Assert.Same(Squad.Object, own.Object.Parent);
        Assert.Equal(
            2, Squad.cheerLeaders.Values.Count(leader => leader.Transform.Position == Squad.home_positions[0]));
    }

    [Fact]
    public void Cheerleaders_take_sides_and_go_back_to_their_own_dance()
    {
        using HeadlessMatch match = WithTrophies(102, 0, 0, 103);
        match.Begin(match.User);
        Character.GetAll().ForEach(HeadlessMatch.StopBrain);
        // The user's cheerleader comes first and the opponent's second; the comparisons below rely
        // on this order.
        CheerLeader[] leaders = [.. Squad.cheerLeaders.Values];
        (BallBehaviour.ID Ball, ID Action, string Own, string Other)[] moments =
        [
            (BallBehaviour.ID.PHYSICS, ID.ShotBlock, "block_good", "block_bad"),
            (BallBehaviour.ID.PHYSICS, ID.Rebound, "block_good", "block_bad"),
            (BallBehaviour.ID.OWNED, ID.Rebound, "rebound_good", "rebound_bad"),
            (BallBehaviour.ID.OWNED, ID.BlockAndCatch, "rebound_good", "rebound_bad"),
            (BallBehaviour.ID.PASS, ID.Steal, "rebound_good", "rebound_bad"),
            (BallBehaviour.ID.PHYSICS, ID.Steal, "steal_good", "steal_bad"),
        ];
        // Action and state of the ball decide together. A steal counts as "steal" while the ball
        // is loose, but as "rebound" once it is passed on.
        foreach ((BallBehaviour.ID ball, ID action, string own, string other) in moments)
        {
            Squad.OnBallStateChanged(
                new BallState { behaviour = ball, charBehaviour = action, charID = match.User.charID });
            match.Play(0.2);
            Assert.Equal([own, other], leaders.Select(StateOf));
        }

        match.Throw(match.User, goalIn: true);
        match.PlayUntil(State.GoalIn, 4);
        match.Play(0.2);
        Assert.Equal(["goal_good", "goal_bad"], leaders.Select(StateOf));
        // Each returns to the dance of her own trophy: 102 to dance_2 and 103 to dance_3.
        match.PlayUntil(() => leaders.Select(StateOf).SequenceEqual(["dance_2", "dance_3"]), 6);
    }

    [Fact]
    public void Every_trophy_brings_somebody_else_and_all_of_them_dance()
    {
        using HeadlessMatch match = new();
        match.SkipOpening();
        CheerLeader[] leaders =
        [
            .. NPCListTable.GetRowList()
                .Select(row => AssetBundleLoader.LoadPrefab($"{row.Model}.prefab")!.Copy<CheerLeader>(Squad.Object)),
        ];
        // A model that occurs twice would mean that two rows of the table bring the same person.
        Assert.Distinct(leaders.Select(leader => leader.Object.GetInChildren<Figure>()!.Model));
        match.PlayUntil(() => leaders.All(leader => StateOf(leader).StartsWith("dance_")), 8);
    }

    [Fact]
    public void The_benches_sit_during_play_and_cheer_for_a_moment_after_a_basket()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Bench(match.Opponent, 6, 2);
        List<Scenery> benches = Scene.Find<Benches>()!.Object.GetAllInChildren<Scenery>()
            .FindAll(scenery => scenery.Style == SceneryStyle.Card);
        match.Play(1);
        Assert.NotEmpty(benches);
        Assert.All(benches, bench => Assert.Equal(0, bench.Excitement));

        match.Throw(match.User, goalIn: true);
        match.PlayUntil(State.GoalIn, 4);
        // A second lets the excitement settle, since the check wants exactly 1, and later exactly
        // 0 again.
        match.Play(1);
        Assert.All(benches, bench => Assert.Equal(1, bench.Excitement));
        match.PlayUntil(State.AttackReady, 5);
        match.Play(1);
        Assert.All(benches, bench => Assert.Equal(0, bench.Excitement));
    }

    [Fact]
    public void A_watcher_follows_the_ball_or_stays_on_its_player()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Place(match.User, 0, 5);
        LookAtBall[] eyes = [new SceneObject("Ball").Add<LookAtBall>(), new SceneObject("Player").Add<LookAtBall>()];
        // Only the second watcher is tied to the player, and must stay on him although the ball
        // has left his hands.
        eyes[1].targetBallOwner = true;
        match.Throw(match.User, goalIn: true);
        match.Play(0.5);
        // The watchers were never moved from the origin, so the normalized position of a target is
        // also the direction to it. A product above 0.999 allows less than 3 degrees.
        Assert.True(Vector3.Dot(eyes[0].Transform.Forward, Vector3.Normalize(match.Ball.position)) > 0.999f);
        Assert.True(
            Vector3.Dot(eyes[1].Transform.Forward, Vector3.Normalize(match.User.position + Vector3.UnitY)) > 0.999f);
    }

    [Fact]
    public void Neither_people_nor_voices_change_the_match()
        => Assert.Equal(Played(isShow: false), Played(isShow: true));

    /// <summary>
    /// Returns the fingerprint after 20 s, either with six trophies and sound or with no trophies
    /// and muted.
    /// </summary>
    private static ulong Played(bool isShow)
    {
        using HeadlessMatch match = isShow ? WithTrophies(101, 102, 103, 104, 105, 201) : WithTrophies();
        match.SkipOpening();
        SoundManager.Current.isSFXMuted = !isShow;
        match.Play(20);
        return match.Fingerprint();
    }

    private static string StateOf(Component person) => person.Get<Animator>()!.CurrentState().Name;

    /// <summary>
    /// Trophies go to the players in lobby order. Zip stops at the shorter list, so four trophies
    /// leave the last two of six players unchanged, and an empty call changes nobody.
    /// </summary>
    private static HeadlessMatch WithTrophies(params uint[] trophies) => new(
        mode: QuickStart.GameMode._3v3,
        lobby: record
            => record.characters.Zip(trophies).ToList().ForEach(pair => pair.First.team_trophy = pair.Second));
}
