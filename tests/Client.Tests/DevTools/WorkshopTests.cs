/*
 * Presses the buttons of the workshop scene as a player would and checks what they do to the
 * match. The constructor loads the scene, waits for its panel, and only then takes hold of the
 * running match and begins it. Most results need game time, so the tests let some pass or wait for
 * a condition before they look.
 */
using Sideline;
using Zanra;

/// <summary>The small tools that a match in the workshop has buttons for.</summary>
public sealed class WorkshopTests : IDisposable
{
    private readonly GameProcess _game = new();
    private readonly Player _player;

    public WorkshopTests()
    {
        _player = new(_game);
        Scene.Load("assets/game/workshop.scene");
        _player.See("Workshop/Drop");
        HeadlessMatch match = HeadlessMatch.Running();
        match.Begin(match.User);
        match.Bench(match.Opponent, 6, 2);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_clip_plays_with_its_effect_and_the_body_stands_again()
    {
        _player.Click("Workshop/Effect");
        EffectTester tester = Character.user!.model!.Get<EffectTester>()!;
        Assert.True(tester.GetLength() > 0);
        Assert.True(tester.particleSystem!.IsPlaying);
        _player.Type("Workshop/Clip", "nothing");
        _player.Click("Workshop/Effect");
        // An unknown clip leaves a length of 0 and a message on the screen, but no problem in the
        // game's log.
        Assert.Equal(0, tester.GetLength());
        Assert.Contains("This body has no such clip", Player.Words);
        Assert.Empty(_game.Problems);
    }

    [Fact]
    public void A_ball_that_falls_on_the_user_is_livelier_for_a_moment_and_falls_again_as_it_was_recorded()
    {
        _player.Click("Workshop/Drop");
        TransformRecorder recorder = Scene.Find<TransformRecorder>()!;
        // The touch raises Liveliness above 0, and its return to 0 marks the end, so the flag has
        // to be read between these two waits.
        _player.WaitFor(() => BallShootSimulator.Instance!.Liveliness > 0, "a touch");
        _game.Play(0.2);
        Assert.True(BallShootSimulator.Instance!.m_ballCollision);
        _player.WaitFor(() => BallShootSimulator.Instance.Liveliness == 0, "its end");

        _player.Click("Workshop/Replay");
        Assert.Equal("generated", recorder.clip!.name);
        // There is at most one key for each recorded frame and one more for the start: 2 seconds
        // at 30 frames would allow 61.
        Assert.InRange(recorder.clip.posCurve.GetKeyValues().Length, 3, (int)(recorder.time * recorder.fps) + 1);
        // The final height is taken from the clip first. Playing 0.2 seconds beyond its duration
        // then leaves the target at rest there.
        float last = recorder.clip.GetPosition(recorder.clip.duration).Y;
        _game.Play(recorder.clip.duration + 0.2);
        Assert.Equal(last, recorder.target!.Position.Y, 0.2f);
    }

    [Fact]
    public void The_matchs_ball_is_thrown_the_opponent_boxes_out_and_a_preset_is_written_among_the_players_files()
    {
        _player.Click("Workshop/Throw");
        _player.WaitFor(() => Ball.Current.state.behaviour == BallBehaviour.ID.PHYSICS, "a free ball");

        Character rival = Character.GetAllByTeam(Character.user!.opponentTeam)[0];
        // The button is a switch: the first press makes the rival hold the triangle, the second
        // takes the AITestBoxout away, which shows after a moment of play.
        _player.Click("Workshop/BoxOut");
        Assert.True(rival.input.triangle);
        _player.Click("Workshop/BoxOut");
        _game.Play(0.1);
        Assert.Null(rival.Get<AITestBoxout>());

        _player.Click("Workshop/Tree");
        _game.Play(1.1);
        Assert.Contains("The test tree has counted to 3.", Player.Words);

        _player.Click("Workshop/Preset");
        Assert.StartsWith(Folders.Data, Ko_GameSelfDefining.FilePath);
        // Players are counted from 0, so the third one carries the name "_2_".
        Assert.Equal("_2_", JsonUtil.Parse(File.ReadAllText(Ko_GameSelfDefining.FilePath))["players"]![2]!["name"]);
        Assert.Empty(_game.Problems);
    }
}
