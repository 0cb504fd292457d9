/*
 * Plays headless matches and checks that computer players carry out particular moves at the right
 * time. A test picks players by id and a mode, and many place them by hand, then run the match
 * until a state or ball flight appears. Moves that depend on how play develops go through the
 * private PlayUntil, which tries several seeds and asks a watcher after each step. BenchOpponents
 * clears the court for tests that concern one side only. Much of what is read, such as Character
 * and Ball.Current, is static and belongs to the running match, so each match is disposed before
 * the next starts.
 */
using System.Numerics;
using Xunit.Abstractions;
using Zanra;
using Zanra.RLActionHandler;
using ID = Zanra.CharacterBehaviour.ID;
using Position = Zanra.Character.GamePosition;

/// <summary>The computer's players do with their buttons what a person can do.</summary>
public sealed class RepertoireTests(ITestOutputHelper output)
{
    /// <summary>
    /// These constants are player ids as found in Character.characterid, so Centre is one
    /// particular player and not the position C.
    /// </summary>
    private const int Centre = 14;
    private const int Guard = 2;
    private const int Boulder = 55;
    private const int Salvo = 25;

    [Theory]
    [InlineData(QuickStart.GameMode._2v2)]
    [InlineData(QuickStart.GameMode._3v3)]
    public void A_big_mate_throws_the_users_lob_down(QuickStart.GameMode mode)
    {
        int dunks = 0;
        for (ulong seed = 1; seed <= 5; seed++)
        {
            using HeadlessMatch match = new(seed, mode, players: [Guard, Centre, 4, 23, 30, 35]);
            BenchOpponents(match);
            Character big = Character.GetAllByTeam(match.User.team).Single(mate => mate.gamePosition == Position.C);
            // Seeds 1 to 5 put the user at x from -1.5 to 2.5, so the lob is tried from both sides
            // of the ring.
            match.Place(match.User, seed - 2.5f, 6);
            match.Place(big, 0, Basket.Rim.Z - 1.6f);
            // The stick has to point at the ring before Drive is pressed; the height is dropped so
            // that only the direction on the floor counts.
            match.Tilt(VectorEx.Normalize((Basket.Rim - match.User.position).YZero()));
            match.Play(0.1);
            match.Hold(HeadlessMatch.Drive, 0.1);
            match.Tilt(0, 0);
            match.PlayUntil(() => IsLob(match.Ball.state), 1.5);
            // Ends on the dunk or as soon as the ball is no longer a lob, so a lob that is caught
            // or dropped counts as a failure for this seed without waiting out the time.
            match.PlayUntil(() => big.state.behaviour == ID.AlleyoopDunk || !IsLob(match.Ball.state), 4);
            dunks += big.state.behaviour == ID.AlleyoopDunk ? 1 : 0;
        }

        Assert.True(dunks >= 4, $"He dunked {dunks} of 5 lobs.");
    }

    /// <summary>
    /// The number is the z from which the shot starts: the layup needs a spot nearer to the ring
    /// than the jump shot.
    /// </summary>
    [Theory]
    [InlineData(Guard, ID.Layup, 9.4f, ID.LayupFakePass)]
    [InlineData(4, ID.Shoot, 6, ID.JumpShotFakePass)]
    public void A_shot_turns_into_a_pass(int player, ID shot, float z, ID pass)
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2, players: [Centre, player, 21, 23, 30, 35]);
        BenchOpponents(match);
        BTCharacter agent = match.Mate.aiControl.btCharacter!;
        // Stops the tree from choosing moves of its own, so that only the direct calls below steer
        // the mate.
        agent.IsActive = false;
        match.Place(match.Mate, 0, z);
        match.Place(match.User, 2, z);
        match.GiveBall(match.Mate);
        // The result is discarded because the wait that follows shows whether the shot began. The
        // pass may be asked for only after that, since it has to come out of a running shot.
        _ = shot == ID.Layup ? agent.LayupImmediate() : agent.ShootImmediate();
        match.PlayUntil(() => match.Mate.state.behaviour == shot, 0.5);

        agent.PassOutOfShot();

        match.PlayUntil(() => match.Mate.state.behaviour == pass, 1);
        match.PlayUntil(() => match.Ball.IsOwner(match.User.charID), 2);
    }

    [Fact]
    public void A_lob_that_nobody_dunks_can_be_caught_like_a_miss()
    {
        using HeadlessMatch match = new();
        // The rebound must lie between the last touch of the rim and the ground, both ends
        // included: with the rim at 1.2 and the ground at 2.0, a rebound at 1.5 passes. A lob
        // without a rebound event counts as 0 and fails if the rim is touched later than that.
        Assert.All(
            match.Manager.animationContainer.ballAnims.Values.Where(flight => flight.type == BallBehaviour.Type.PASS_ALLEYOOP),
            lob => Assert.InRange(
                lob.ReboundEvent?.time ?? 0,
                lob.FindEventLast(BallAnimation.Event.RimCollision)!.time,
                lob.FindEvent(BallAnimation.Event.GroundCollision)!.time));
    }

    /// <summary>Who crouches as soon as a shot flies stands there while somebody else gets it.</summary>
    [Fact]
    public void Moss_crouches_for_misses_that_he_gets()
    {
        int crouches = 0, catches = 0;
        for (ulong seed = 1; seed <= 12; seed++)
        {
            using HeadlessMatch match = new(seed, QuickStart.GameMode._3v3, players: [Guard, 4, 21, Centre, 30, 35]);
            match.Begin(match.User);
            Character moss = Character.GetAll().Single(player => player.characterid == Centre);
            match.Place(match.User, 0, 6);
            match.Place(moss, 0, Basket.Rim.Z - 1.5f);
            moss.skill.vimor!.Maximize();
            match.Throw(match.User, goalIn: false);
            bool crouched = false;
            // The crouch is remembered at each check because it may be over when the ball is
            // caught. The wait ends when anyone but the thrower holds the ball; a ball without an
            // owner keeps it going.
            match.PlayUntil(
                () =>
                {
                    crouched |= moss.state.behaviour == ID.VimorChargeRebound;
                    return match.Ball.owner is { } holder && holder != match.User;
                },
                12);
            crouches += crouched ? 1 : 0;
            catches += crouched && match.Ball.owner == moss ? 1 : 0;
        }

        // Needs at least two crouches, so that the share means something, and more than half of
        // them caught. The division is whole: 5 crouches give 2, so 3 catches are needed.
        Assert.True(crouches > 1 && catches > crouches / 2, $"He crouched {crouches} times and got {catches}.");
    }

    [Fact]
    public void A_big_user_who_runs_to_the_ring_is_thrown_a_lob()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2, players: [Centre, Guard, 21, 23, 30, 35]);
        BenchOpponents(match);
        match.PlayUntil(
            () =>
            {
                // The condition also steers the match: at each check it keeps the user running
                // towards the ring and restores the scene if play has drifted.
                match.Tilt(Vector3.UnitZ);
                // Whenever the user has the ball or it has to be cleared, the mate gets it back,
                // since only he can throw the lob that is awaited.
                if (match.Ball.owner is { isAI: false } || match.State is GameBehaviour.ID.BallClear)
                {
                    match.GiveBall(match.Mate);
                    match.Place(match.Mate, 0, 5);
                }

                // Moved close to the ring only while he is running, so the mate sees a runner
                // there and not a player who stands.
                if (match.User.state.behaviour == ID.CharacterMove)
                {
                    match.Place(match.User, 0, Basket.Rim.Z - 1.4f);
                }

                return IsLob(match.Ball.state) && match.Ball.state.charID == match.Mate.charID;
            },
            60);
    }

    /// <summary>Trees play two a side, the policy three.</summary>
    [Theory]
    [InlineData(8, ID.VimorMovingScreen)]
    [InlineData(13, ID.VimorDefenseBuff)]
    [InlineData(18, ID.VimorRoseShot)]
    [InlineData(23, ID.VimorExBlockAndCatch)]
    [InlineData(11, ID.VimorDashSteal)]
    [InlineData(44, ID.VimorPhantomShot)]
    [InlineData(39, ID.PowerRebound)]
    [InlineData(42, ID.PowerBoxout)]
    [InlineData(43, ID.StealAndCatch)]
    [InlineData(60, ID.DivingSmash)]
    [InlineData(59, ID.DefenseSteal)]
    [InlineData(13, ID.VimorDefenseBuff, QuickStart.GameMode._3v3)]
    public void The_computer_begins_each_kind_of_special_move_when_its_time_comes(
        int player, ID move, QuickStart.GameMode mode = QuickStart.GameMode._2v2) => PlayUntil(
        player,
        mode,
        opponent =>
        {
            // Shared by the handler, which sets it, and the returned function, which reads it. It
            // stays true, so a move that begins and ends between two checks is still seen.
            bool begins = false;
            // For a move that uses one's own ball, the call counts only while the opponent owns
            // the ball; for the others it counts at once.
            bool needsBall = opponent.skill.vimor!.current.useOwnBall;
            opponent.skill.processBehaviourDelegate
                += action => begins |= action == move && (!needsBall || Ball.Current.IsOwner(opponent.charID));
            return () => begins;
        });

    /// <summary>He is there so seldom that whole matches pass without it.</summary>
    [Fact]
    public void The_computer_begins_the_dunk_that_starts_below_the_ring_when_it_is_there()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3, players: [Guard, Centre, 4, 17, 30, 35]);
        Character waltz = Character.GetAllByTeam(1).Single(player => player.characterid == 17);
        match.Begin(waltz);
        // Sets up the spot and the full gauge directly, so one short wait is enough and no run
        // over several seeds is needed.
        match.Place(waltz, 0, Basket.Rim.Z - 1.5f);
        waltz.skill.vimor!.Maximize();
        match.PlayUntil(() => waltz.state.behaviour == ID.VimorForceAlleyoopDunk, 1);
    }

    /// <summary>The button begins only his own, so whoever took the trained one for it pressed in vain.</summary>
    [Fact]
    public void Nobody_thinks_that_he_could_begin_a_move_that_he_has_only_trained()
    {
        const int Ridge = 5;
        using HeadlessMatch match = new(players: [Ridge, Centre, Guard, 23, 30, 35]);
        match.Begin(match.User);
        match.Place(match.User, 0, 6);
        // Points from the ring to the user, that is, away from the ring.
        match.Tilt(match.User.position - Basket.Rim);
        match.PlayUntil(() => match.User.state.behaviour == ID.Dribble, 1);
        match.User.skill.vimor!.Maximize();

        // The move itself must be possible here, or the refusal below could come from the
        // situation and would not show that the skill rejects a move that is not his own.
        Assert.True(match.User.GetZanraBehaviour(ID.VimorSkyDunk)!.CanBehaviour());
        Assert.False(match.User.skill.CanZanraBehaviour(ID.VimorSkyDunk));
    }

    [Fact]
    public void Nobody_walks_a_screen_for_a_shot_that_has_left()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3, players: [Guard, Centre, 4, 8, 30, 35]);
        Character ferry = Character.GetAllByTeam(1).Single(player => player.characterid == 8);
        Character shooter = Character.GetAllByTeam(1).First(player => player != ferry);
        match.Begin(shooter);
        match.Place(shooter, 0, 6);
        match.Place(ferry, 3, 8);
        ferry.skill.vimor!.Maximize();
        // Must hold before the throw, as otherwise the later refusal could have reasons other than
        // the shot that has left.
        Assert.True(Screens());

        match.Throw(shooter, goalIn: false);
        Assert.False(Screens());

        bool Screens()
        {
            // A new handler for each call, so no decision from before the throw is carried over.
            // The immediate action has to be tried first, because the key set read afterwards
            // shows its outcome.
            RLAssistHandler mind = new(ferry, 3);
            mind.TryImmeAction();
            return mind.GetNextKeySet(0.1f).CommandIndex == RLKeySet.Vimor;
        }
    }

    /// <summary>
    /// The dunk is a state that can be read from outside, so the watcher subscribes to nothing and
    /// only looks at the opponent after each step.
    /// </summary>
    [Theory]
    [InlineData(QuickStart.GameMode._2v2)]
    [InlineData(QuickStart.GameMode._3v3)]
    public void A_charge_through_the_crowd_ends_in_its_dunk(QuickStart.GameMode mode)
        => PlayUntil(Boulder, mode, opponent => () => opponent.state.behaviour == ID.VimorBulldozerDunk);

    [Fact]
    public void A_charged_shot_is_let_go_at_its_best()
        => PlayUntil(Salvo, QuickStart.GameMode._2v2, opponent => () => opponent.currentBehaviour
            is VimorChargeShot { step: VimorChargeShot.Step.Perfect });

    [LongTheory]
    [InlineData(20)]
    public void Positions_differ_in_the_moves_that_they_play(int matches)
    {
        // Each row gives two players a side, and the zeros in the third and sixth places are
        // filled with id 35 below. With 20 matches each of the five rows is played four times,
        // with a different seed each time.
        int[][] fields =
        [
            [2, 14, 0, 4, 13, 0], [21, 5, 0, 38, 8, 0], [16, 30, 0, 25, 34, 0], [12, 42, 0, 43, 45, 0],
            [28, 39, 0, 57, 47, 0],
        ];
        Dictionary<Position, Dictionary<ID, int>> played = Enum.GetValues<Position>()
            .ToDictionary(at => at, _ => new Dictionary<ID, int>());
        for (int number = 0; number < matches; number++)
        {
            int[] field = [.. fields[number % fields.Length].Select(id => id == 0 ? 35 : id)];
            using HeadlessMatch match = new((ulong)number + 1, QuickStart.GameMode._2v2, players: field);
            match.SkipOpening();
            match.User.charType = CharacterType.AI_ORIGINAL;
            // Gives the user's player to the computer too, so that his moves count like those of
            // the others.
            match.User.HandOver(toUser: false, toAI: true);
            foreach (Character player in Character.GetAll())
            {
                ID last = ID.None;
                player.stateChangedDelegate += state =>
                {
                    Dictionary<ID, int> own = played[player.gamePosition];
                    // Counts a state only when it differs from the player's previous one: Dribble,
                    // Dribble, Shoot adds one to each of the two.
                    own[state.behaviour] = own.GetValueOrDefault(state.behaviour) + (state.behaviour == last ? 0 : 1);
                    last = state.behaviour;
                };
            }

            match.PlayUntil(GameBehaviour.ID.MatchResult, 600);
        }

        foreach ((Position at, Dictionary<ID, int> own) in played)
        {
            output.WriteLine($"{at}: " + string.Join(
                ", ", own.OrderByDescending(move => move.Value).Select(move => $"{move.Key} {move.Value}")));
        }

        // Asks only whether the position played the move at all; the counts serve the printed
        // list.
        Assert.All(
            new[]
            {
                (Position.SG, ID.Fadeaway), (Position.PG, ID.Crossover), (Position.SF, ID.DriveinLayup), (Position.PF, ID.TipIn),
                (Position.C, ID.TipIn), (Position.PG, ID.AlleyoopPass), (Position.C, ID.AlleyoopDunk),
            },
            own => Assert.True(played[own.Item1].ContainsKey(own.Item2), $"No {own.Item1} played a {own.Item2}."));
    }

    /// <summary>
    /// Has the computer play an opponent whose gauge is always full, for some matches: a guard may have no shot to stop in
    /// a whole one.
    /// </summary>
    private static void PlayUntil(int player, QuickStart.GameMode mode, Func<Character, Func<bool>> watch)
    {
        bool isSeen = false;
        // Seeds 1 to 5 get a match each, of at most 1700 steps of 0.1, or 170 s; the sixth round
        // fails at the assert.
        for (ulong seed = 1; !isSeen; seed++)
        {
            Assert.True(seed < 6, "It never came.");
            using HeadlessMatch match = new(
                seed, mode, _ => CommonData.scenceID = mode == QuickStart.GameMode._2v2 ? 15 : 0, [2, 4, 14, player, 30, 35]);
            match.SkipOpening();
            match.User.charType = CharacterType.AI_ORIGINAL;
            match.User.HandOver(toUser: false, toAI: true);
            Character opponent = Character.GetAllByTeam(match.User.opponentTeam).Single(each => each.characterid == player);
            // Called once per match, after the handover, so a watcher can subscribe to this
            // match's opponent. The function it returns is asked after each step.
            Func<bool> hasCome = watch(opponent);
            for (int step = 0; !isSeen && step < 1700; step++)
            {
                // Filled again before each step, because using the move may empty the gauge and
                // the awaited moment may come later.
                opponent.skill.vimor!.Maximize();
                match.Play(0.1);
                isSeen = hasCome();
            }

            if (isSeen)
            {
                // Harrow holds it through his rebound, which can take 1.2 s.
                match.PlayUntil(() => !opponent.input.vimor, 1.5);
            }
        }
    }

    /// <summary>
    /// A lob flies as a shot, so the behaviour alone would also match a normal attempt at the
    /// basket; the type tells them apart.
    /// </summary>
    private static bool IsLob(BallState ball)
        => ball is { behaviour: BallBehaviour.ID.SHOOT, type: BallBehaviour.Type.PASS_ALLEYOOP };

    /// <summary>
    /// Begins the match itself, so callers don't. The opponents go to x = 7, 6 and, in three a
    /// side, 5, all at z = 2.
    /// </summary>
    private static void BenchOpponents(HeadlessMatch match)
    {
        match.Begin(match.User);
        foreach ((int place, Character opponent) in Character.GetAllByTeam(match.User.opponentTeam).Index())
        {
            match.Bench(opponent, 7 - place, 2);
        }
    }
}
