using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class LessonTests : IDisposable
{
    private const double LessonSeconds = 90;

    private HeadlessMatch? _match;

    private static BasicTrainingManager Training => GameManager.Current.basicTrainingManager!;

    /// <summary>Every group, with three chances each.</summary>
    public static TheoryData<int, ulong> Groups
    {
        get
        {
            TheoryData<int, ulong> groups = [];
            for (int each = 0; each < 9; each++)
            {
                groups.Add((each / 3) + 1, (ulong)(each % 3) + 1);
            }

            return groups;
        }
    }

    public void Dispose() => _match?.Dispose();

    [Theory]
    [MemberData(nameof(Groups))]
    public void A_pupil_passes_every_lesson_of_a_group_from_the_menu(int group, ulong seed)
    {
        Pupil pupil = Enter(group, seed);
        foreach (ID id in Training.Lessons.Select(lesson => lesson.charBehavID).ToArray())
        {
            Pick(pupil, id);
            pupil.Practise(id, () => UIDialog.Instance.Object.Active, LessonSeconds);

            Assert.True(Training.currentTrainingBehaviour!.objectives[0].isFinished, $"{id} is not passed.");
            _match!.Play(0.5);
            pupil.Press(UIDialog.Instance.okButton);
            Assert.Equal(ID.None, Training.currentTrainingBehaviour.charBehavID);
            _match.Play(1);
            Assert.Equal(Training.IsAllCleared(), UIDialog.Instance.Object.Active);
        }

        Assert.True(Training.IsAllCleared());
        Assert.DoesNotContain(false, BasicTrainingPrefs.allProgress);
    }

    [Fact]
    public void Who_does_nothing_passes_nothing()
    {
        Enter(1);

        _match!.Play(40);

        Assert.All(Training.currentTrainingBehaviour!.objectives, objective => Assert.Equal(0, objective.successCount));
    }

    [Theory]
    [InlineData(1, ID.Rebound)]
    [InlineData(2, ID.Steal)]
    [InlineData(2, ID.Defstance)]
    [InlineData(3, ID.OffenceScreen)]
    [InlineData(3, ID.AutoDefstance)]
    [InlineData(3, ID.ShotBlock)]
    public void Who_stands_still_before_a_helper_fails(int group, ID lesson)
    {
        Pick(Enter(group), lesson);

        _match!.PlayUntil(() => UIDialog.Instance.Object.Active, LessonSeconds);

        Assert.Equal(0, Training.currentTrainingBehaviour!.objectives[0].successCount);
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
        _match.Play(lesson.onCycleDuration + 1);
        Assert.False(Training.uiController!.basicTrainingDialogue.textBalloon.Active, "He gives hints beside the result.");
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

    private Pupil Enter(int group, ulong seed = 1)
    {
        _match = HeadlessMatch.Alone(ZanraLobby2Game.GameMode.BASIC_TRAINING, group, seed);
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
