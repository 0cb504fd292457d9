using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class SkillTrainingTests : IDisposable
{
    private readonly HeadlessMatch _match = HeadlessMatch.Alone(ZanraLobby2Game.GameMode.TRAINING);

    private static TrainingManager Training => GameManager.Current.trainingManager!;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void A_skill_is_shown_three_times_and_then_tried()
    {
        Training.UpdateTrainingState(TrainingManager.State.Description, (int)ID.Crossover);
        int shown = 0;
        ID before = ID.None;
        _match.PlayUntil(
            () =>
            {
                ID now = Character.user!.state.behaviour;
                shown += now == ID.Crossover && before != ID.Crossover ? 1 : 0;
                before = now;
                return Training.trainingState == TrainingManager.State.SkillPlay;
            },
            15);

        Assert.Equal(3, shown);
        Assert.True(Character.user!.input.moveEnable);
        Assert.False(Training.animator!.Object.Active);

        // The demonstration has used the skill up for a while.
        _match.Play(4);
        _match.Tilt(1, 0);
        _match.Play(0.1);
        _match.Hold(HeadlessMatch.Drive, 0.05);
        _match.Play(0.2);
        _match.Tilt(0, 0);
        _match.Hold(HeadlessMatch.Drive, 0.1);
        _match.PlayUntil(() => Training.animator.Object.Active, 4);
    }

    [Fact]
    public void A_skill_without_a_demonstration_waits_for_the_player()
    {
        Training.UpdateTrainingState(TrainingManager.State.Description, (int)ID.Fadeaway);

        _match.Play(5);

        Assert.Equal(TrainingManager.State.Description, Training.trainingState);
        Assert.False(Character.user!.input.moveEnable);
    }

    [Fact]
    public void A_record_is_the_same_after_it_was_saved_and_read()
    {
        Recorder recorder = Training.recorder;
        recorder.mode = Recorder.Mode.Record;
        recorder.Record("Move", new Vec3(0.5f, 0, -1), true);
        _match.Play(0.5);
        recorder.Record("Circle", true, false);
        recorder.mode = Recorder.Mode.Stop;
        string path = Path.Combine(_match.Engine.DataFolder, "record.xml");

        recorder.Save(path, new Vec3(1, 0.12f, 4), 90, new Vec3(0, 0.12f, 8.15f));
        Recorder.TrainingRecord record = recorder.Load(path)!;

        Assert.Equal(0.5f, record.duration, 2);
        Assert.Equal(new Vector3(1, 0.12f, 4), (Vector3)record.characterStartPosition);
        Assert.Equal(["Move", "Circle"], record.streams.Keys);
        Assert.Equal(-1, record.streams["Move"].Samples[0].data_z);
        Assert.True(record.streams["Circle"].Samples[0].data_bool);
        Assert.Equal(0.5f, record.streams["Circle"].Samples[0].time, 2);
    }

    [Theory]
    [InlineData("<characterStart duration='x'/>")]
    [InlineData("<other/>")]
    [InlineData("no record")]
    public void A_broken_record_is_none(string text)
    {
        string path = Path.Combine(_match.Engine.DataFolder, "broken.xml");
        File.WriteAllText(path, text);

        Assert.Null(Training.recorder.Load(path));
        Assert.Equal(Recorder.Mode.None, Training.recorder.mode);
    }
}
