/*
 * Runs the skill preview scene by itself and checks what it plays. The constructor loads the scene
 * and waits for its first skill, so every test starts with a preview that is ready. From there the
 * tests play skills and follow the ball to the ring, time the simulated pad against its steps, and
 * check the throw's arithmetic and the skill table's round trip. Game time moves only as a test
 * plays or steps the engine.
 */
using System.Numerics;
using Sideline;
using static SkillReviewDatas;

/// <summary>The previews of skills, in their own scene and without a lobby.</summary>
public sealed class SkillPreviewTests : IDisposable
{
    private readonly GameProcess _game = new();
    private readonly KoSkillReviewManager _preview;

    public SkillPreviewTests()
    {
        Scene.Load("assets/zanralobby/scene/gameSkillManager.scene");
        // The manager is fetched only after its first skill has loaded, as it may not be found
        // right after the scene loads.
        new Player(_game).WaitFor(() => Scene.Find<KoSkillReviewManager>()?.skillAnim is not null, "the first skill");
        _preview = Scene.Find<KoSkillReviewManager>()!;
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("GD")]
    [InlineData("WG")]
    [InlineData("PW")]
    [InlineData("CT")]
    [InlineData("MD")]
    public void Every_skill_of_a_body_is_played_and_its_shots_go_in(string body)
    {
        using LogLines warnings = new(LogLevel.Warning);
        CharacterItem[] heroes =
            [.. SkillReviewDatas.instance.characters.Values.Where(each => $"{each.type}" == body)];

        // They share what they learn, but each has a special move of his own.
        foreach ((CharacterItem item, AnimationItem motion) in heroes.SelectMany(
            item => item.animations.Where(motion => item == heroes[0] || IsSpecial(item, motion)),
            (item, motion) => (item, motion)))
        {
            _preview.SetData(
                true, 0, new() { id = motion.skillId, isVimorSkill = IsSpecial(item, motion) },
                CharacterDataManager.instance.GetCharacterDataByID(item.charId));
            // The animator is looked up anew after each SetData, so that it belongs to the model
            // now shown.
            Animator player = _preview.modelRoot!.Object.GetInChildren<Animator>()!;
            _game.Play(0.3);
            Assert.Equal(motion.clipName, player.CurrentState().Name);
            // Only a motion that doesn't loop and has no ball flight is held to this. Steps of
            // 0.5, 0.3 and 0.4 s, for example, need a clip of about 1.2 s.
            if (_preview is { preLoadBallAnim: null, charAnim.clip: { Loops: false } clip })
            {
                // It begins anew at the end of the clip, which must have shown every button by then.
                float shown = motion.cmds?.Sum(step => step.duration) ?? 0;
                Assert.True(shown < clip.Length + 0.01f, $"{motion.clipName} ends before its buttons do, after {shown} s.");
            }

            // Flights not marked as goals are left out, since their ball needn't come near the
            // ring.
            if (_preview.preLoadBallAnim is { goalIn: true } flight)
            {
                Assert.True(Nearest(motion.animLength) < 0.15f, $"{motion.clipName} with {flight.name} misses.");
            }
        }

        Assert.Empty(_game.Problems);
        Assert.Empty(warnings.Lines);
    }

    [Fact]
    public void The_pad_leans_presses_and_slides_as_long_as_the_steps_say()
    {
        KoSkillControl pad = _preview.skillControl;
        _preview.Reset();
        _preview.PlayCharacterSkillAnim();
        // The steps cover 0 to 0.5 s, 0.5 to 0.8 s and 0.8 to 1.2 s. Direction 2 moves the knob
        // one unit along x, and -1 leaves it at its origin.
        pad.StartSimulateCmd([Step(2, 'x', 0.5f), Step(-1, 'l', 0.3f), Step(-1, 'o', 0.4f)]);
        _game.Play(0.2);
        Assert.Equal((pad.originPos + Vector2.UnitX, "disc-go", "disc"), (Knob(), pad.x.Style, pad.o.Style));
        // This is 0.6 s in, within the second step, whose button is neither x nor o, so both look
        // released.
        _game.Play(0.4);
        Assert.Equal((pad.originPos, "disc", "disc"), (Knob(), pad.x.Style, pad.o.Style));

        // The hand slides evenly, and arrives when the next button is pressed.
        List<float> ways = [];
        for (Vector2 before = Hand(); pad.o.Style == "disc"; before = Hand())
        {
            _game.Engine.Step();
            ways.Add(Vector2.Distance(before, Hand()));
        }

        // No single engine step may carry the hand more than a fifth of the way between the two
        // buttons, which rules out a jump.
        Assert.InRange(ways.Max(), 0, 0.2f * Vector2.Distance(Middle(pad.x.Object), Middle(pad.o.Object)));
        Assert.Equal(("disc", "disc-go"), (pad.x.Style, pad.o.Style));
        _game.Play(0.4);
        Assert.Equal("disc", pad.o.Style);

        Vector2 Knob() => PlaceRect.Of(pad.thumb).Position;
        Vector2 Hand() => Middle(pad.handTips!);

        static SkillKeyCmd Step(int way, char button, float seconds)
            => new() { dir = way, cmd = button, duration = seconds };
    }

    [Fact]
    public void A_throw_begins_in_any_hand_and_ends_in_any_ring()
    {
        KoBallAnim flight = new();
        flight.AddKey(0, new Vector3(0, 2, 6), Quaternion.Identity);
        flight.AddKey(1, new Vector3(0, 3, 12), Quaternion.Identity);
        flight.AddKey(2, new Vector3(0, 0, 12), Quaternion.Identity);
        // The event marks the key at 1 s as the moment of the goal; that key lies (0, 0.05, 0.08)
        // short of the ring used below.
        flight.AddEvent(1, "GoalIn");
        Vector3 hand = new(2, 2.2f, 7);
        Vector3 ring = new(0, 3.05f, 12.08f);
        // The ring's extra height of 0.05 is there from the start, while the 0.08 in depth is not;
        // at 1 s the ball is exactly in the ring.
        Assert.Equal(hand + new Vector3(0, 0.05f, 0), flight.GetShootBallPosition(0, hand, ring));
        Assert.Equal(ring, flight.GetShootBallPosition(1, hand, ring));
        Assert.Equal(hand, flight.GetShootBallPosition(0, hand));
        // Without a ring the shift towards the hand is gone by 1.5 s, and the ball follows the
        // recorded keys.
        Assert.Equal(flight.GetPosition(1.5f), flight.GetShootBallPosition(1.5f, hand));
    }

    [Fact]
    public void The_table_is_written_as_it_was_read()
    {
        CharacterItem[] items = [.. SkillReviewDatas.instance.characters.Values.Take(2)];
        SkillReviewDatas again = new();
        // Each motion becomes a row of its own, so reading must gather the rows of one character
        // again. The first line stands for the titles and yields no item.
        again.Read(string.Join('\n', items
            .SelectMany(item => item.animations.Select(motion => UISkillReviewRenderer.Row(item, motion)))
            .Prepend("titles")));
        Assert.Equivalent(items, again.characters.Values, strict: true);
    }

    /// <summary>
    /// Corners 0 and 2 lie opposite each other, so half their sum is the centre: (0, 0) and (4, 2)
    /// give (2, 1).
    /// </summary>
    private static Vector2 Middle(SceneObject thing)
        => PlaceRect.Of(thing).WorldCorners is var corners ? (corners[0] + corners[2]) / 2 : default;

    private static bool IsSpecial(CharacterItem item, AnimationItem motion)
        => CharacterDataManager.instance.GetCharacterDataByID(item.charId)?.burstID == motion.skillId;

    /// <summary>How near the ball comes to the middle of the ring.</summary>
    private float Nearest(float seconds)
    {
        float nearest = float.PositiveInfinity;
        // Steps the engine for at most the given game time, and stops early once the ball is
        // within 0.15. The result is therefore the smallest distance only for a miss.
        for (double end = Time.Now + seconds; Time.Now < end && nearest > 0.15f;)
        {
            _game.Engine.Step();
            nearest = MathF.Min(nearest, Vector3.Distance(_preview.lastBallPos, _preview.targetRim!.Position));
        }

        return nearest;
    }
}
