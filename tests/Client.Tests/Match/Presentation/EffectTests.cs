/*
 * Checks the effects on players, ball and ring in a match that the constructor has brought into
 * play, with the opponent moved aside. Player effects go through User.effect, those of the ball
 * through BallEffects and its trail. Some tests let the match run and watch what appears; others
 * hand a state, event or action straight to the component, so that no player has to perform it.
 * Further tests cover colours, copies and accessories of the player models. xUnit makes a new
 * instance for each case, so no match is shared.
 */
using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>What is shown on players, on the ball and at the ring of a running match.</summary>
public sealed class EffectTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    public EffectTests()
    {
        // The user gets the opponent's model and three accessory numbers. Only two accessories
        // come of them, as the test of accessories counts on.
        Character.ApplyModelToCharacter(User, _match.Opponent.modelIndex, [1, 2, 99]);
        _match.SkipOpening();
        _match.Bench(_match.Opponent, 6, 3);
        _match.Begin(User);
    }

    private Character User => _match.User;

    private BallEffectController BallEffects => _match.Ball.ballEffectController!;

    [Fact]
    public void Every_effect_that_nobody_takes_away_ends_by_itself()
    {
        // These are beginnings of names, compared by StartsWith: an entry such as "fx_item_"
        // exempts a whole family of effects that last until somebody stops them.
        string[] lasting =
        [
            "fx_bad_wifi", "fx_ball_", "fx_item_", "fx_vimor_rage", "fx_vimor_guard", "fx_vimor_trail",
            "uiState_vimor_charge_shot_",
        ];
        List<SceneObject> played =
        [
            .. _match.Manager.effect!.names.Where(name => !lasting.Any(name.StartsWith))
                .Select(name => User.effect.PlayForDuration(name, 1)).OfType<SceneObject>(),
        ];
        // Without a minimum the test would also pass if nothing had been shown. The effects are
        // asked to last 1 s and get 3 s to vanish.
        Assert.True(played.Count(effect => effect.Active) > 25);
        _match.Play(3);
        Assert.Empty(played.Where(effect => effect.Active).Select(effect => effect.Name));
    }

    [Theory]
    [InlineData(1, "fx_item_sparkle", false, true)]
    [InlineData(2, "fx_item_sparkle", false, false)]
    [InlineData(2, "fx_drivein", true, false)]
    [InlineData(2, "fx_vimor_start_run", true, true)]
    [InlineData(null, "fx_drivein", true, true)]
    [InlineData(3, "fx_drivein", false, false)]
    [InlineData(2, "uiState_wideopen", false, true)]
    [InlineData(2, "uiState_wideopen", true, false)]
    [InlineData(2, "nothing", false, false)]
    public void The_setting_and_the_side_decide_what_is_shown(int? setting, string name, bool onOpponent, bool isShown)
    {
        // Null keeps the setting in force. Setting 2 draws the finer line: it drops the sparkle
        // even on the user but shows the start of a special move on the opponent, while 3 shows
        // nothing.
        GlobalConfigureManager.IN_GAME_EFFECT = setting ?? GlobalConfigureManager.IN_GAME_EFFECT;
        // Play may return null or an inactive object; both count as not shown, which also covers
        // the unknown name "nothing".
        Assert.Equal(isShown, (onOpponent ? _match.Opponent : User).effect.Play(name) is { Active: true });
    }

    /// <summary>The move has paid and shows itself before it is what the player does.</summary>
    [Theory]
    [InlineData(ID.VimorMeteorJam, "fx_vimor_start_leap")]
    [InlineData(ID.VimorSpinMove, "fx_vimor_start_run")]
    [InlineData(ID.VimorVolleyballBlocking, "fx_vimor_start_guard")]
    [InlineData(ID.VimorRoseShot, "fx_vimor_start")]
    public void A_special_move_shows_of_what_kind_it_is(ID move, string effect)
        => Assert.Equal(effect, User.effect.PlayFor(move, "fx_vimor_start")?.Name);

    [Fact]
    public void Everybody_whose_special_moves_send_the_ball_has_colours_of_his_own()
    {
        List<(string Effect, int Owner)> colours = [];

        // His others he only trains, and each of those is somebody else's first.
        foreach (VimorTable.Row move in VimorTable.GetRowList().DistinctBy(row => row.characterID))
        {
            foreach (CharacterTable.Row look in CharacterTable.FindAll_characterid(move.characterID))
            {
                ID action = (ID)move.charBehavID;
                VimorEffectTable.Row? row = BallEffectController.FindRow(action, look.id, ballCharBehavID: false);
                // Only shots must have a row in the table. Another action may lack one; it then
                // goes into the list with an empty name, which the last check filters out.
                Assert.True(
                    row is not null || !CharacterBehaviourEx.IsShootAction(action),
                    $"{action} of {look.id} sends a plain ball.");
                colours.Add((row?.ballFxFileName ?? "", move.characterID));
            }
        }

        // Distinct folds several looks of one owner with the same effect into one pair. A group
        // that still holds two pairs therefore means that two owners share an effect, and Single
        // fails.
        Assert.All(
            colours.Distinct().Where(each => each.Effect.Length > 0).GroupBy(each => each.Effect),
            each => Assert.Single(each));
    }

    [Fact]
    public void An_effect_is_made_once_and_only_an_endless_one_outlasts_a_stop()
    {
        // The sparkle isn't shown under setting 2, so the setting is fixed here first.
        GlobalConfigureManager.IN_GAME_EFFECT = 1;
        SceneObject? aura = User.effect.Play("fx_vimor_rage");
        // A second Play must hand back the same object instead of making another.
        Assert.Same(aura, User.effect.Play("fx_vimor_rage"));
        User.effect.Play("fx_item_sparkle");
        User.effect.Stop();
        Assert.Equal((false, true), (User.effect.IsPlaying("fx_vimor_rage"), User.effect.IsPlaying("fx_item_sparkle")));

        // After its object has been destroyed, the effect must come up anew rather than return the
        // dead object.
        aura!.DestroyNow();
        Assert.True(User.effect.Play("fx_vimor_rage")!.Active);
    }

    [Fact]
    public void A_second_nice_pass_glints_like_the_first()
    {
        for (int pass = 0; pass < 2; pass++)
        {
            _match.Ball.state.nicepassTime = 0.5f;
            SceneObject sign = User.effect.Play("uiState_nicePass")!;
            // The child has to be active again in the second round, after the sign has run out
            // once and been switched off.
            Assert.True(sign.Find("Glints")!.ActiveInScene);
            _match.PlayUntil(() => !sign.Active, 2);
        }
    }

    [Fact]
    public void A_block_ends_what_was_said_of_the_shot()
    {
        User.effect.StartMark(0);
        _match.Play(0.1);
        Assert.True(User.effect.IsPlaying(CharacterEffect.MARK_FILE_NAME));

        // The block reaches the ball as a finished state, so nobody has to jump. The mark must be
        // gone as soon as the call returns, for no time is played in between.
        _match.Ball.ProcessPacket(new BallState
        {
            behaviour = BallBehaviour.ID.PHYSICS,
            charBehaviour = ID.ShotBlock,
            time = GameTime.local,
            position = User.position,
            velocity = Vector3.UnitX,
        });
        Assert.False(User.effect.IsPlaying(CharacterEffect.MARK_FILE_NAME));
    }

    [Fact]
    public void An_open_jump_shot_is_called_wide_open()
    {
        // The opponent was benched at (6, 3), about 8.5 m away, which leaves the shooter open.
        _match.Place(User, -2, 6);
        _match.Play(0.2);
        _match.Hold(HeadlessMatch.Shoot, 0.3);
        _match.PlayUntil(() => User.effect.IsPlaying(CharacterEffect.WIDE_OPEN_FILE_NAME), 1.5);
    }

    /// <summary>
    /// The basket lies towards greater z, so the throw from 3 is the longer one and draws the tail
    /// for three points.
    /// </summary>
    [Theory]
    [InlineData(3f, "fx_ball_three")]
    [InlineData(7f, "fx_ball_two")]
    public void A_miss_draws_its_tail_until_a_second_after_the_ring(float z, string name)
    {
        _match.Place(User, 0, z);
        _match.Throw(User, goalIn: false);
        // Moves the thrower aside once the ball has left him, so that he isn't near it when it
        // comes down.
        _match.Bench(User, -6, 3);
        _match.Play(0.3);
        SceneObject tail = BallEffects.currentItem!;
        ParticleSystem particles = tail.GetInChildren<ParticleSystem>()!;
        Assert.Equal((name, 1f), (tail.Name, particles.StartAlpha));
        Assert.True(Vector3.Distance(tail.Transform.Position, _match.Ball.position) < 0.3f);

        _match.PlayUntil(() => Stage.Current.goalpost!.CurrentState().IsName("RimCollision"), 3);
        _match.Play(0.3);
        // The tail starts to fade at the ring. After 0.3 s of a second, an even fade leaves 1 -
        // 0.3 = 0.7, the middle of the range.
        Assert.InRange(particles.StartAlpha, 0.6f, 0.8f);
        BallEffects.Stop();
        // Stop must also restore full opacity, or the tail would start half faded when it is used
        // again.
        Assert.Equal((false, 1f), (tail.Active, particles.StartAlpha));
    }

    [Theory]
    [InlineData(ID.ShotBlock, "dunkgood", "fx_block_good")]
    [InlineData(ID.ShotBlock, "left", "fx_block_bad")]
    [InlineData(ID.ShotBlock, "owned", "fx_block_bad")]
    [InlineData(ID.ShotBlock, "forward", null)]
    [InlineData(ID.ShotBlock, "", null)]
    [InlineData(ID.VimorPowerBlock, "dunkgood", null)]
    [InlineData(ID.Steal, "", "fx_steal")]
    [InlineData(ID.Chipout, "", "fx_spark")]
    public void A_ball_that_is_knocked_loose_shows_how(ID action, string category, string? name)
    {
        // The category is read from the state of the player whose charID the ball state carries,
        // so it has to be set before the call. An ordinary block shows something for only some
        // categories, and the special block shows nothing even for "dunkgood".
        User.state.category = category;
        BallEffects.PlayCommonFX(
            new BallState { behaviour = BallBehaviour.ID.PHYSICS, charBehaviour = action, charID = User.charID },
            out _);
        Assert.Equal(name, BallEffects.currentItem is { Active: true } shown ? shown.Name : null);
    }

    [Fact]
    public void A_trail_follows_the_ball_in_a_curve_and_ends_at_the_basket()
    {
        InGameBallTrail trail = _match.Ball.m_ballTrail!;
        _match.Place(User, 0, 3);
        _match.Throw(User, goalIn: true);
        // The same animation event starts no trail for an ordinary shot, but does for the focused
        // one below.
        trail.OnCharacterAnimEvent(CharAnimEvents.ballOut, ID.Shoot);
        Assert.False(trail.Emit);

        trail.OnCharacterAnimEvent(CharAnimEvents.ballOut, ID.FocusThreepointShot);
        _match.Play(0.8);
        Assert.Equal(_match.Ball.Transform.Position, trail.Points[^1]);
        // The newest point sits on the ball, while the oldest must lie within 4 m of it: the tail
        // has to drop old points as the ball flies on.
        Assert.InRange(Vector3.Distance(trail.Points[0], trail.Points[^1]), 1, 4);
        // Pairs each point with its successor; z may not decrease, since the ball flies towards
        // the basket.
        Assert.All(trail.Points.Zip(trail.Points.Skip(1)), step => Assert.True(step.Second.Z >= step.First.Z));
        _match.PlayUntil(GameBehaviour.ID.GoalIn, 3);
        _match.Play(0.1);
        Assert.Empty(trail.Points);
    }

    [Fact]
    public void A_trail_that_lasts_through_everything_ends_with_whoever_catches_the_ball()
    {
        InGameBallTrail trail = _match.Ball.m_ballTrail!;
        trail.OnCharacterStateChanged(ID.VimorForceAlleyoopDunk);
        Assert.True(trail.Emit);
        // A pass keeps this trail alive, and only possession ends it, even that of an opponent.
        trail.OnBallStateChanged(new BallState { behaviour = BallBehaviour.ID.PASS, charID = User.charID });
        Assert.True(trail.Emit);
        trail.OnBallStateChanged(new BallState { behaviour = BallBehaviour.ID.OWNED, charID = _match.Opponent.charID });
        Assert.False(trail.Emit);
    }

    /// <summary>
    /// Halves go to the even digit: -3.25 becomes -3.2, where rounding away from zero would give
    /// -3.3, and 3.75 becomes 3.8. Large values stop at 999, 0.05 loses the digit before the point,
    /// and zero writes nothing.
    /// </summary>
    [Theory]
    [InlineData(-3.25f, "-3.2%")]
    [InlineData(3.75f, "+3.8%")]
    [InlineData(1234f, "+999.0%")]
    [InlineData(0.5f, "+0.5%")]
    [InlineData(0.05f, "+.0%")]
    [InlineData(0f, "")]
    public void A_bonus_is_written_with_one_decimal(float points, string written)
    {
        // Effect and points have to be set before Play, which writes the number. Each character is
        // a label of its own, so the texts are joined for the comparison.
        User.stat.statuesEffect.currentEffected = CharacterStatuesEffect.Effect.NicePass;
        User.stat.statuesEffect.effectiveProbability = points;
        SceneObject number = User.effect.Play("fx_percent")!.FindBelow("Number")!;
        Assert.Equal(written, string.Concat(number.GetAllInChildren<Label>().Select(glyph => glyph.Text)));
    }

    [Fact]
    public void Opponents_are_grey_and_a_highlight_leaves_colour_to_one_player()
    {
        (Figure own, Figure other) = (User.skinnedMeshRenderer!, _match.Opponent.skinnedMeshRenderer!);
        Assert.True(own.Grey == 0 && other.Grey > 0);
        // The highlight reverses the usual picture: the opponent regains his colour, and the user
        // turns grey together with what he wears.
        CharacterManager.Current.SetCharacterColorForHighlight(_match.Opponent);
        Assert.True(own.Grey > 0 && other.Grey == 0 && User.Acc_MeshRenderer[0].Grey > 0);
    }

    [Fact]
    public void A_finish_comes_off_even_if_it_is_laid_on_anew_or_cut_short()
    {
        Color own = User.skinnedMeshRenderer!.Tint;
        CharacterBehaviour action = User.currentBehaviour!;
        action.eventMaterial = new Material("Gold", new Color(1, 0.8f, 0));
        action.StartMaterialCoroutine();
        _match.Play(0.1);
        // Started again while the first finish is still on. If the second run took the gold for
        // the player's own colour, it would put back gold in the end.
        action.StartMaterialCoroutine();
        User.shaderCoroutine = User.Run(User.ShaderCoroutine(0, 0));
        _match.Play(0.1);
        Assert.NotEqual(own, User.skinnedMeshRenderer.Tint);

        // Stopping the other shader routine mustn't prevent the return to the tint noted before
        // the first finish.
        User.StopShaderCoroutine();
        _match.Play(Define.MATERIAL_ROUTINE_DURATION);
        Assert.Equal(own, User.skinnedMeshRenderer.Tint);
    }

    [Fact]
    public void Copies_of_a_special_move_fade_after_it_and_are_used_again()
    {
        List<Afterimage> shown = _match.Engine.Drawables.Afterimages;
        HashSet<Afterimage> seen = [];
        User.EnableMotionGhost(ID.VimorSpinMove);
        for (int frame = 0; frame < 60; frame++)
        {
            _match.Play(0.01);
            // The list changes while the copies come and go, so their objects are gathered in a
            // set. Because faded copies are used again, 60 frames yield no more than four
            // different ones.
            seen.UnionWith(shown);
        }

        Assert.InRange(seen.Count, 2, 4);
        User.DisableMotionGhost();
        _match.Play(0.25);
        Assert.Empty(shown);
    }

    [Fact]
    public void Accessories_stand_as_their_bones_do_and_answer_a_shot()
    {
        Assert.Equal(2, User.m_accessoryItemList.Count);
        AccessoryItem wings = User.m_accessoryItemList[1];
        // A W near 1 or -1 means almost no rotation relative to the bone, as both signs describe
        // the same one; 0.999 allows about 5 degrees.
        Assert.True(MathF.Abs(wings.Transform.LocalRotation.W) > 0.999f);
        _match.Hold(HeadlessMatch.Shoot, 0.3);
        Assert.Equal("ShootAction", wings.Get<Animator>()!.CurrentState().Name);
    }

    public void Dispose() => _match.Dispose();
}
