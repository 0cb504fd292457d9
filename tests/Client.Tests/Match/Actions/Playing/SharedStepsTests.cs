using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// What all moves share: their end, their effect on a defender's ankles, and the force of a knocked ball.
/// </summary>
public sealed class SharedStepsTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    public SharedStepsTests()
    {
        _match.Begin(User);
        _match.Bench(Opponent, 0, 7.5f);
        _match.Place(User, 0, 6);
        _match.Play(0.1);
    }

    private Character User => _match.User;

    private Character Opponent => _match.Opponent;

    [Fact]
    public void An_end_that_starts_nothing_goes_to_Keep_with_the_ball_and_else_to_running()
    {
        Play(User, "stun");
        Play(Opponent, "stun");
        float length = User.currentBehaviour!.GetAnimLength("stun");

        // Samples 0.05 s before the clip's end and then 0.25 s after it. Both play the same clip,
        // so only the ball, which the user holds, can account for the different successors.
        _match.Play(length - 0.05);
        Assert.Equal((ID.CutIn, ID.CutIn), (User.state.behaviour, Opponent.state.behaviour));
        _match.Play(0.3);
        Assert.Equal((ID.Keep, ID.CharacterMove), (User.state.behaviour, Opponent.state.behaviour));
    }

    [Theory]
    [InlineData("startled_left", 1, false, true)]
    [InlineData("startled_left", -1, false, false)]
    [InlineData("startled_right", -1, false, true)]
    [InlineData("startled_left", 0, false, false)]
    [InlineData("startled_left", 0, true, true)]
    [InlineData("startled_left", 1, true, false)]
    public void A_defender_stumbles_who_steps_to_the_moves_side_or_is_frozen_standing(
        string move, float step, bool freezes, bool stumbles)
    {
        AnkleBreaker breaker = User.skill.GetZanraBehaviour<AnkleBreaker>()!;
        List<Character> taken = [];
        breaker.onBreakAnkle += (_, victim) => taken.Add(victim);
        Play(User, move);
        // Only the sideways speed differs between the rows: with startled_left a step of 1 breaks
        // the ankles and -1 does not, while Freeze takes the one who stands at 0.
        Opponent.state.velocity = new Vector3(step, 0, 0);

        Action<float, float, bool, bool> open = freezes ? breaker.Freeze : breaker.BreakAnkles;
        open(0, 0.01f, false, true);

        // No frame is played in between, so a window that opens at 0 has to take its victim within
        // the call itself.
        Assert.Equal(stumbles ? [Opponent] : [], taken);
        Assert.Equal(stumbles ? ID.AnkleBreaker : ID.CharacterMove, Opponent.state.behaviour);
        _match.PlayUntil(() => Opponent.state.behaviour == ID.CharacterMove, 2);
    }

    [Fact]
    public void A_window_takes_nobody_before_it_opens()
    {
        Play(User, "stun");
        User.skill.GetZanraBehaviour<AnkleBreaker>()!.Freeze(0.2f, 0.3f, false, true);

        _match.Play(0.15);
        Assert.Equal(ID.CharacterMove, Opponent.state.behaviour);
        // The window opens at 0.2 s; 0.15 s have passed, and this wait reaches to 0.3 s.
        _match.PlayUntil(() => Opponent.state.motionstate == "ankle_break_short_right", 0.15);
    }

    [Fact]
    public void A_preset_is_drawn_by_its_weight_and_turns_with_the_player()
    {
        PhysicsPreset presets = PhysicsPreset.Current;
        presets.Initialize(ID.Steal);
        Assert.NotNull(presets.SelectPreset(ID.Steal, presets.typeBinderDictionary[ID.Steal][0].type));

        // Type 0 has weights 0 and 5, so index 1 is the only possible draw. Type 1 has no weight
        // at all, and type 2 names 999 with a weight of 1; both must give null.
        presets.typeBinderDictionary[ID.Keep]
            = [new(0, [new(0, 0), new(1, 5)]), new(1, [new(0, 0)]), new(2, [new(999, 1)])];
        Assert.NotNull(presets.SelectPreset(ID.Keep, 0, out int index));
        Assert.Equal(1, index);
        Assert.Null(presets.SelectPreset(ID.Keep, 1));
        Assert.Null(presets.SelectPreset(ID.Keep, 2));
        Assert.Null(presets.SelectPreset(ID.Dribble, 0));

        // Equal bounds leave nothing to chance. Turned by 90 degrees, the expected force is 2
        // along x, the multiplier alone; in world space the yaw is ignored and 3 times 2 gives 6
        // along z.
        PhysicsPreset.PhysicsPresetStruct ahead = new() { minZ = 3, maxZ = 3, multiplier = 2 };
        Assert.True(Vector3.Distance(new Vector3(2, 0, 0), presets.GetForceToAdd(ahead, 90)) < 0.001f);
        Assert.Equal(new Vector3(0, 0, 6), presets.GetForceToAdd(ahead with { isWorldSpace = true }, 90));
    }

    public void Dispose() => _match.Dispose();

    private static void Play(Character character, string clip)
    {
        Endless action = character.fsm!.Add<Endless>(made => made.Enabled = false);
        // ProcessSingleBehaviour reads Clip as it begins, so the name must be set before the
        // action is started below.
        action.Clip = clip;
        character.AddBehaviourToCharacter(ID.CutIn, action);
        character.skill.ProcessZanraBehaviour(ID.CutIn);
    }

    /// <summary>Plays a clip and starts nothing at its end.</summary>
    private sealed class Endless : IdleAction
    {
        public string Clip = "";

        public override ID charBehavID => ID.CutIn;

        public override void ProcessSingleBehaviour()
        {
            BeginClip(position, 0, Clip);
            Announce();
        }

        /// <summary>
        /// Left empty without calling the base, so whatever follows the clip has to come from the
        /// shared code.
        /// </summary>
        public override void OnAnimEnd(string animState)
        {
        }
    }
}
