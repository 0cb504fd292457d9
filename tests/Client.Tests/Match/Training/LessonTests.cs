using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class LessonTests : IDisposable
{
    private const double LessonSeconds = 90;

    private HeadlessMatch? _match;

    private static BasicTrainingManager Training => GameManager.Current.basicTrainingManager!;

    public static TheoryData<int, ID> Lessons => new()
    {
        { 1, ID.CharacterMove },
        { 1, ID.Shoot },
        { 1, ID.Pass },
        { 1, ID.Layup },
        { 1, ID.Rebound },
        { 2, ID.Dunk },
    };

    public void Dispose() => _match?.Dispose();

    [Theory]
    [MemberData(nameof(Lessons))]
    public void A_pupil_passes_a_lesson_from_the_menu_and_comes_back_to_it(int group, ID lesson)
    {
        Pupil pupil = Enter(group);
        Pick(pupil, lesson);

        pupil.Practise(lesson, () => UIDialog.Instance.Object.Active, LessonSeconds);

        Assert.True(Training.currentTrainingBehaviour!.objectives[0].isFinished);
        _match!.Play(0.5);
        pupil.Press(UIDialog.Instance.okButton);
        Assert.Equal(ID.None, Training.currentTrainingBehaviour.charBehavID);
        _match.Play(1);
        Assert.Equal(Training.IsAllCleared(), UIDialog.Instance.Object.Active);
    }

    [Fact]
    public void Who_does_nothing_passes_nothing()
    {
        Enter(1);

        _match!.Play(40);

        Assert.All(Training.currentTrainingBehaviour!.objectives, objective => Assert.Equal(0, objective.successCount));
    }

    [Fact]
    public void Attempts_that_fail_end_a_lesson_that_can_no_longer_be_passed()
    {
        Pupil pupil = Enter(1);
        Pick(pupil, ID.Layup);
        BasicTrainingBehaviour lesson = Training.currentTrainingBehaviour!;

        for (int i = 0; i < 3; i++)
        {
            BasicTrainingManager.Invoke(BasicTrainingBehaviour.BasicTrainingEvents.OnFailed);
            _match!.Play(lesson.positionResetDelay + 0.1);
        }

        _match!.PlayUntil(() => UIDialog.Instance.Object.Active, 4);
        Assert.Equal(Localization.Localize("LESSON_MISSED"), UIDialog.Instance.text.Text);
        Assert.False(lesson.objectives[0].isFinished);
    }

    [Fact]
    public void A_lesson_that_is_left_says_nothing_in_the_next()
    {
        Pupil pupil = Enter(1);
        Pick(pupil, ID.Layup);
        BasicTrainingBehaviour left = Training.currentTrainingBehaviour!;
        left.StartCountDown();
        BasicTrainingManager.Invoke(BasicTrainingBehaviour.BasicTrainingEvents.OnFailed);

        Training.uiController!.basicTrainingTask.OnToListButtonClick();
        Pick(pupil, ID.CharacterMove);
        _match!.Play(25);

        Assert.Equal(0, left.objectives[0].currentCount);
        Assert.False(UIDialog.Instance.Object.Active);
    }

    private Pupil Enter(int group)
    {
        _match = HeadlessMatch.Alone(ZanraLobby2Game.GameMode.BASIC_TRAINING, group);
        return new Pupil(_match);
    }

    private void Pick(Pupil pupil, ID lesson)
    {
        Training.UpdateToContrastBehaviour();
        _match!.Play(0.2);
        pupil.Press(Training.uiController!.basicTrainingMenu.GetBasicTrainingItem(lesson)!);
        Assert.Equal(lesson, Training.currentTrainingBehaviour!.charBehavID);
    }
}
