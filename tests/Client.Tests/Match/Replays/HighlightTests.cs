/*
 * Follows highlights from the reporting of moments, through their choice and the cutting of clips,
 * to the show and its saved replay. Small tests feed moments or ball states straight to the replay
 * manager or the analyzer and compare the result as text. The long ones let PlayToTheEnd collect
 * three moments for the user and run the match out. Frame records the places of ball and players,
 * so that a replay can be measured against the live match. The replay manager, the clock and the
 * time scale are shared by the whole running game, so each test sets up its own match.
 */
using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using Kind = Zanra.ReplayManager.HighlightSectionType;
using Section = Zanra.ReplayManager.HighlightData.Section;
using State = Zanra.GameBehaviour.ID;

/// <summary>The best moments of a match: chosen, shown, kept and shown again.</summary>
public sealed class HighlightTests
{
    private static ReplayManager Replays => ReplayManager.Current;

    private static ReplayManager.HighlightData Highlight => Replays.highlightData!;

    [Theory]
    [InlineData(Character.GamePosition.C, "Rebound Dunk Rebound Block", "Dunk Rebound Rebound")]
    [InlineData(Character.GamePosition.SG, "Dunk Pass Jumpshot3", "Jumpshot3 Dunk")]
    [InlineData(Character.GamePosition.PG, "Steal Reversal Layup Dunk BuzzerBeaterWithReversal",
        "BuzzerBeaterWithReversal Dunk Layup")]
    public void One_moment_that_decided_comes_first_and_then_what_the_position_is_proud_of(
        Character.GamePosition position, string done, string shown)
    {
        using HeadlessMatch match = new();
        match.User.gamePosition = position;
        // The rival's dunk must not turn up among the user's moments.
        Report(match.Opponent, Kind.Dunk);
        // At most three are shown. The centre's Block is left out, and so is the guard's plain
        // Reversal, since BuzzerBeaterWithReversal already fills the one place for a deciding
        // moment.
        Array.ForEach(done.Split(), deed => Report(match.User, Enum.Parse<Kind>(deed)));
        Assert.Equal(shown, Chosen(match.User, withTeam: false));
    }

    [Fact]
    public void An_observer_sees_a_team_mates_deciding_moment_and_a_tip_in_takes_its_rebound_back()
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2);
        Character mate = match.Mate;
        Report(mate, Kind.Dunk);
        Report(mate, Kind.Reversal);
        Report(match.User, Kind.Rebound);
        Report(match.User, Kind.Jumpshot2);
        // The rebound is taken back after the basket was reported, so it need not be the user's
        // latest moment, only his latest of that kind.
        Replays.RemoveLastHighlightMomentData(Kind.Rebound, match.User.charID);
        // With the team included, the mate's Reversal comes first, but his ordinary Dunk stays
        // out.
        Assert.Equal("Reversal Jumpshot2", Chosen(match.User, withTeam: true));
        Assert.Equal("Jumpshot2", Chosen(match.User, withTeam: false));
    }

    /// <summary>He has won the ball twice, the second time for a moment: then the server says that a rival has got it.</summary>
    [Theory]
    [InlineData(ID.Rebound, ID.TipIn, "Rebound", "Rebound")]
    [InlineData(ID.Rebound, ID.Pickup, "Rebound", "Rebound LooseballCatch")]
    [InlineData(ID.FastCatch, ID.Rebound, "LooseballCatch", "Rebound Rebound")]
    [InlineData(ID.Intercept, ID.Divingcatch, "Steal", "Rebound LooseballCatch")]
    public void A_ball_that_a_rival_wins_at_the_same_moment_is_in_nobody_elses_highlight(
        ID lost, ID won, string own, string rivals)
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        (uint user, uint rival) = (match.User.charID, match.Opponent.charID);
        // This first rebound is undisputed. It is the Rebound that heads the rival's expected list
        // in each row.
        Tell(BallBehaviour.ID.OWNED, ID.Rebound, rival);
        Tell(BallBehaviour.ID.SHOOT, ID.Shoot, rival);
        Tell(BallBehaviour.ID.OWNED, lost, user);
        Tell(BallBehaviour.ID.SHOOT, ID.Shoot, user);
        // The second win is the disputed one. The next call gives the ball to the rival without a
        // shot between them, which has to strike this win but leave the user's first one.
        Tell(BallBehaviour.ID.OWNED, lost, user);
        Tell(BallBehaviour.ID.OWNED, won, rival);
        // A tip-in wins and shoots in one move, so its shot is told as TipIn too. It adds no
        // LooseballCatch or second Rebound for the rival.
        Tell(BallBehaviour.ID.SHOOT, won == ID.TipIn ? won : ID.Shoot, rival);
        Assert.Equal(own, Chosen(match.User, withTeam: false));
        Assert.Equal(rivals, Chosen(match.Opponent, withTeam: false));

        void Tell(BallBehaviour.ID outcome, ID action, uint who)
        {
            // The old state moves to prevState before the analyzer is called, as in a real change
            // of the ball's state.
            Ball ball = Ball.Current;
            (ball.prevState, ball.state) = (ball.state, new BallState { behaviour = outcome, charBehaviour = action, charID = who });
            match.Manager.analyzer.OnBallStateChanged(ball.state);
        }
    }

    /// <summary>His basket is shot at 30 seconds. He has got the ball a moment before, or long before.</summary>
    [Theory]
    [InlineData(28.5f, 0, "Dunk 28-32.5")]
    [InlineData(20, 0, "Dunk 28-32.5, Rebound 18.5-")]
    [InlineData(20, 19, "Dunk 28-32.5, Rebound 19.6-")]
    [InlineData(20, 19.7f, "Dunk 28-32.5, Rebound 20-")]
    [InlineData(20, 32, "Dunk 28-32, Rebound 18.5-")]
    public void No_clip_shows_again_what_a_baskets_does_nor_a_time_at_which_the_user_was_away(
        float caught, float cameBack, string clips)
    {
        using HeadlessMatch match = new();
        // The offsets are fixed here so that the expected times don't hang on the game's own
        // settings.
        Replays.highlightConfig = Replays.Object.Add<HighlightConfig>(config =>
        {
            (config.startOffset_shot, config.endOffset_shot) = (2, 1.5f);
            (config.startOffset_blocknRebound, config.endOffset_blocknRebound) = (1.5f, 1);
        });
        // The dunk clip runs from 2 s before the action at 30 to 1.5 s after the moment at 31,
        // which gives 28 to 32.5.
        CharacterState dunk = match.User.Standing(ID.Dunk);
        (dunk.turn, dunk.time) = (9, 30);
        Replays.OnCharacterStateChanged(match.User);
        Replays.charEntries[match.User.charID].states.Add(dunk);
        // Caught at 20, the rebound's clip begins 1.5 s earlier, at 18.5. Caught at 28.5, it would
        // begin at 27 and run into the dunk's clip, so it is dropped.
        CharacterState rebound = match.User.Standing(ID.Rebound);
        (rebound.turn, rebound.time) = (9, caught);
        // Takes the first animation of the behaviour that this character really has, since the
        // list may name others.
        rebound.charanim = match.User.GetZanraBehaviour(ID.Rebound)!.clips.Items
            .Select(item => item.Name).First(clip => match.User.FindClip(clip) is not null);
        // Zero stands for a user who was never away.
        if (cameBack > 0)
        {
            // After a return at 19 the rebound's clip starts 0.6 s later, at 19.6. A return at
            // 19.7 would make that 20.3, after the catch, so it starts at the catch itself. A
            // return at 32 ends the dunk's clip there instead of at 32.5.
            GameTime.local = cameBack;
            Replays.NoteReturn();
        }

        List<Section> sections = [];
        // The rebound is handed over first, yet the later dunk has to come out ahead of it.
        Replays.GetHighlightSectionsFromMoments(
            [Moment(Kind.Rebound, rebound, caught), Moment(Kind.Dunk, dunk, 31)], sections);
        // The end is written only for the dunk. The invariant format keeps the decimal point
        // whatever the culture of the machine.
        string shown = string.Join(", ", sections.Select(clip => FormattableString.Invariant(
            $"{clip.type} {clip.startTime:0.#}-{(clip.type == Kind.Dunk ? $"{clip.endTime:0.#}" : "")}")));
        Assert.Equal(clips, shown);

        ReplayManager.HighlightMomentData Moment(Kind kind, CharacterState action, float time)
            => new() { sectionType = kind, charID = match.User.charID, turn = 9, time = time, charState = action };
    }

    /// <summary>Alone others stop everybody, over a network nearly nobody. The record says the same of both.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_replay_holds_up_whom_the_match_did(bool isOfNetwork)
    {
        using HeadlessMatch match = new(mode: QuickStart.GameMode._2v2);
        match.Begin(match.User);
        if (isOfNetwork)
        {
            MatchServer.TakeOver(GameMode.MULTI_2ON2);
        }

        // Characters are driven by records from here on, so Way can move the user by hand without
        // stepping the engine.
        ReplayManager.mode = ReplayManager.Mode.Highlight;
        Character.SetManualAll(true);
        // The way without anybody in front is the measure for the blocked one, and must itself be
        // long enough to tell them apart.
        float free = Way(false);
        Assert.InRange(free, 0.7f, 5);
        // Offline the mate stops the user almost at once. Over a network he gets about as far as
        // with nobody there.
        Assert.Equal(isOfNetwork ? free : 0, Way(true), 0.3f);

        // Plays half a second of a recorded layup, 30 frames of 1/60 s, with a mate 0.3 m ahead,
        // and returns how far the user came along Z from his start at 5.
        float Way(bool isBlocked)
        {
            match.Place(match.User, 0, 5);
            match.Place(match.Mate, 0, 5.3f);
            // The record allows collisions in both cases, so the difference can't come from it.
            CharacterState record = match.User.Standing(ID.Layup);
            (record.collision, record.yaw, record.time) = (true, 0, GameTime.local);
            record.motionstate = record.charanim = match.User.GetZanraBehaviour(ID.Layup)!.clips.Items
                .Select(item => item.Name).First(clip => match.User.FindClip(clip) is not null);
            match.User.ManualUpdate(record);
            CharacterPosition positioner = match.User.positioner;
            // Has to be set after the user was placed and given the record, as the animation's
            // movement is measured from this point.
            positioner.pivotForAnim = match.User.position;
            for (int frame = 0; frame < 30; frame++)
            {
                // The engine isn't stepped here, so the clock must be moved on by hand along with
                // the positioner.
                GameTime.local += 1 / 60f;
                // The list of those close by is set anew before each update, so that the test
                // alone decides who blocks.
                positioner.closedChars = isBlocked ? [match.Mate] : [];
                positioner.ManualUpdate(1 / 60f);
            }

            return match.User.position.Z - 5;
        }
    }

    [Fact]
    public void The_highlight_runs_latest_first_slows_at_its_end_and_goes_on_to_the_result_by_itself()
    {
        using HeadlessMatch match = new();
        PlayToTheEnd(match, []);
        match.PlayUntil(() => match.Manager.IsPlayhighlightRunning, 15);
        Assert.Equal(3, Highlight.Sections.Count);
        Assert.Equal(Highlight.Sections.OrderByDescending(section => section.startTime), Highlight.Sections);
        // Counted before the show has run, to be compared during it: playing a record must not add
        // states to it.
        int recorded = Replays.file!.charEntryList.Sum(entry => entry.states.Count);

        match.Play(1);
        UIHighlight overlay = match.Manager.ui.highlight!;
        // The user can skip the show, but the way back that belongs to other replays isn't
        // offered.
        Assert.True(overlay.navigation!.ActiveInScene && overlay.skipBtn!.Active && !overlay.returnBtn!.Active);
        Assert.Equal("You", overlay.userNameText!.Text);
        Assert.False(match.Manager.ui.plays.root!.Active);

        // Slow motion begins only in the last clip, at the time of the deed itself.
        match.PlayUntil(() => Time.Scale < 1, 20);
        Assert.True(Highlight.isLastSectionPlaying);
        Assert.Equal(Highlight.Sections[2].charState.time, GameTime.local, 0.05f);
        Assert.Equal(recorded, Replays.file.charEntryList.Sum(entry => entry.states.Count));

        match.PlayUntil(() => Scene.Find<PlainResult>() != null, 20);
        Assert.Equal(1, Time.Scale);
        // A match without a network leaves no file behind.
        Assert.Null(ZanraLobby2Game.Instance.replayFileName);
    }

    [Fact]
    public void A_network_match_saves_its_highlight_and_a_fresh_game_shows_the_same()
    {
        // Filled by PlayToTheEnd at each check, and later the yardstick for the replay.
        List<Frame> live = [];
        List<(Kind, float, float, int)> clips;
        byte[] saved;
        using (HeadlessMatch match = new(mode: QuickStart.GameMode._3v3))
        {
            PlayToTheEnd(match, live);
            // The user's ID is noted before the match is taken over, and then set as the best
            // player, so that the highlight is about him.
            uint best = match.User.charID;
            MatchServer.TakeOver(GameMode.MULTI_3ON3_AI0);
            match.Manager.analyzer.mvpCharID = best;
            // Slow motion shows that the last clip has been reached, with the whole list of clips
            // settled.
            match.PlayUntil(() => Time.Scale < 1 && match.Manager.IsPlayhighlightRunning, 40);
            clips = Clips();
            match.SkipToResult();
            // Read while the match still exists. The bytes are all that the fresh game gets from
            // it.
            saved = File.ReadAllBytes(ZanraLobby2Game.Instance.replayFileName!);
        }

        using TestGame game = ReplayFileTests.Watch(saved);
        Assert.Equal(clips, Clips());
        Assert.Equal(3, ZanraLobby2Game.Instance.stage);
        foreach (Section section in Highlight.Sections)
        {
            float key = section.charState.time;
            float dribbledAt = float.NegativeInfinity;
            // Clips run latest first, so when one ends the clock is already past the next key. The
            // upper bound of 0.1 s keeps the loop from stopping there before the clock has jumped
            // back. At most 1200 frames are tried.
            for (int left = 1200; left > 0 && !(GameTime.local >= key && GameTime.local < key + 0.1f); left--)
            {
                game.Engine.Step();
                bool dribbles = Ball.Current.owner?.state.behaviour == CharacterBehaviour.ID.Dribble;
                // Remembers the last dribble, because the ball's height stays uncertain for 0.2 s
                // after it.
                dribbledAt = dribbles ? GameTime.local : dribbledAt;
            }

            // The first live frame at or after the replay's time. The one before it is needed too,
            // so the replay must not be earlier than the second live frame.
            int next = live.FindIndex(frame => frame.Time >= GameTime.local);
            (Frame before, Frame after, Frame shown) = (live[next - 1], live[next], Frame.Now());
            // The two games don't step at the same times, so the live places are interpolated.
            // Between 10.00 and 10.02 a replay at 10.005 has a share of 0.25.
            float share = (shown.Time - before.Time) / (after.Time - before.Time);
            // The first error is the ball's and the rest are the players', in the order of
            // Frame.Now. A loose ball may be 0.05 m off and a held one 0.15 m.
            float[] errors = [.. shown.Places.Select(
                (place, i) => Vector3.Distance(place, Vector3.Lerp(before.Places[i], after.Places[i], share)))];

            // How high a dribbled ball is in its bounce is in no state, and a move out of it blends from there.
            bool isDribbled = MathF.Abs(GameTime.local - dribbledAt) < 0.2f;
            // Who has turned round since the last frame goes on the other way for that long when he is live.
            const float Near = 0.05f;
            // The players are sorted by charID as in Frame.Now, or an error would be judged by
            // another man's speed. Somebody at 6 m/s whose state is less than a frame old may be
            // 0.2 m off, two frames of running.
            Assert.All(
                errors.Skip(1).Zip(Character.GetAll().OrderBy(each => each.charID)),
                player => Assert.InRange(player.First, 0, GameTime.local - player.Second.state.time < 1 / 60f
                    ? MathF.Max(Near, 2 * player.Second.stat.GetMovementSpeed() / 60)
                    : Near));

            // Nor is how far a run had come in its stride, from which the hands blend into the next move.
            Assert.True(isDribbled || errors[0] <= (Ball.Current.owner == null ? 0.05f : 0.15f), $"{errors[0]} m off.");
        }

        // Leaving in slow motion must not slow the lobby down, nor turn the next match into this replay.
        game.Run(0.1);
        // Makes sure that the replay is left in slow motion, without which the next check would
        // prove nothing.
        Assert.True(Time.Scale < 1);
        game.Engine.Input.Press(Key.Enter);
        game.Run(0.1);
        Assert.Equal(1, Time.Scale);
        // Leaving may take effect over several frames, so a manager that is still there must at
        // least be quitting.
        Assert.True(GameManager.Instance is null or { onQuitGame: true });
        Scene.Load("assets/zanralobby/scene/gameResult.scene");
        game.Run(0.1);
        Assert.False(ZanraLobby2Game.Instance.replay);
    }

    [Fact]
    public void The_slider_of_a_whole_replay_follows_the_clock_and_seeks_where_it_is_let_go()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        // After eight seconds the tour turns the match into a replay of itself.
        new SceneObject("Tour").Add<ReplayTour>().seconds = 8;
        match.PlayUntil(() => ReplayManager.IsReplaying, 40);
        Replays.StartReplay(0.5f);
        match.Play(1);
        Slider slider = Scene.Find<UIReplaySlider>()!.Get<Slider>()!;
        // One second moves the slider by its share of the length: in a replay of 20 s from 0.5 to
        // 0.55.
        Assert.Equal(0.5f + (1 / Replays.duration), slider.Value, 0.02f);

        // While the slider is held the clock must not move it, or the 0.25 would be overwritten
        // during the next half second. The seek happens only on release.
        slider.Touch.Pressed.Raise(slider.Touch.Box.Centre);
        slider.Value = 0.25f;
        match.Play(0.5);
        slider.Touch.Released.Raise(slider.Touch.Box.Centre);
        Assert.Equal(0.25f, Replays.replayPosition, 0.001f);

        // Past its end the tour begins again, and the match has not moved on behind it.
        match.Play(Replays.duration);
        // A full length later the position is the same again, which holds only if the replay
        // starts over at its end.
        Assert.Equal(0.25f, Replays.replayPosition, 0.02f);
        Assert.True(slider.Object.ActiveInScene);
    }

    [Theory]
    [InlineData(UIScreenTransition.Mode.FadeIn, 0.75f)]
    [InlineData(UIScreenTransition.Mode.FadeOut, 0.25f)]
    public void A_fade_covers_the_screen_for_its_time_and_then_hides_itself(UIScreenTransition.Mode mode, float black)
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        UIScreenTransition transition = match.Manager.ui.screenTransition;
        transition.Begin(mode, 2);
        // A quarter of the two seconds has passed: fading in leaves 0.75 of the black, fading out
        // has brought 0.25.
        match.Play(0.5);
        Assert.True(UIScreenTransition.IsTransition);
        Assert.Equal(black, transition.blackScreen.Opacity, 0.03f);
        // With the half second before, this makes 2.1 s, just past the end of the fade.
        match.Play(1.6);
        Assert.False(UIScreenTransition.IsTransition);
        // A still image with no time to stand is gone at once, without a frame being played.
        transition.Begin(UIScreenTransition.Mode.StaticImage, 0, "result_scrTrans");
        Assert.False(transition.Object.Active);
    }

    /// <summary>The computer plays for the user until he has three moments, and then the time is up.</summary>
    private static void PlayToTheEnd(HeadlessMatch match, List<Frame> seen)
    {
        match.PlayUntil(State.Playing, 15);
        Character user = match.User;
        user.ChangeUserPlayMode(CharacterType.AI_ORIGINAL);
        match.PlayUntil(
            () =>
            {
                seen.Add(Frame.Now());
                // The clock is held at 100, as time running out would end the match before the
                // third moment.
                match.Host.state.matchRemainTime = 100;
                // A user without any moment yet has no entry, and the comparison with null is then
                // false. Waiting for AttackReady keeps the end from cutting into an attack.
                return Replays.highlightMoments.GetValueOrDefault(user.charID)?.Count >= 3
                    && match.State == State.AttackReady;
            },
            900);
        user.ChangeUserPlayMode(CharacterType.USER_ORIGINAL);
        // The lead makes the user's side win, so that the match goes on to its result and not to a
        // draw.
        match.Host.state.scores[user.team] += 100;
        match.Host.state.matchRemainTime = 0.1f;
        match.PlayUntil(State.MatchResult, 10);
    }

    /// <summary>
    /// Reduced to values so that the clips of two games can be compared, as their sections are
    /// different objects.
    /// </summary>
    private static List<(Kind, float, float, int)> Clips()
        => Highlight.Sections.ConvertAll(clip => (clip.type, clip.startTime, clip.endTime, clip.cameraIndex));

    /// <summary>
    /// Reports straight to the manager with the character's present state and time 0, so only kind,
    /// doer and order tell the moments apart.
    /// </summary>
    private static void Report(Character character, Kind deed)
        => Replays.AddHighlightMomentData(deed, character.state, new BallState { charID = character.charID }, 0);

    /// <summary>
    /// Asks for three moments at most and joins their kinds in the order in which they were chosen.
    /// </summary>
    private static string Chosen(Character character, bool withTeam)
    {
        List<ReplayManager.HighlightMomentData> chosen = [];
        Replays.SelectHighlightMoments(chosen, character.charID, 3, withTeam);
        return string.Join(" ", chosen.Select(moment => moment.sectionType));
    }

    /// <summary>Where the ball and the players are.</summary>
    private sealed record Frame(float Time, Vector3[] Places)
    {
        /// <summary>
        /// The ball comes first and the players follow by charID. Live and replayed frames are
        /// compared index by index, so this order must not depend on how a game lists its
        /// characters.
        /// </summary>
        public static Frame Now() => new(
            GameTime.local,
            [Ball.Current.position, .. Character.GetAll().OrderBy(each => each.charID).Select(each => each.position)]);
    }
}
