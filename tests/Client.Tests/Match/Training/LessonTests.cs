/*
 * Plays the basic training in a headless match, from picking a lesson in the menu to its result.
 * Enter has to come first in a test, because it creates the match on which Training and the other
 * helpers depend; Pick then starts a lesson from the list. Some tests let a Pupil practise or a
 * Fidget press at random, others set up one situation by placing players and giving the ball, then
 * look at the objectives, the trainer's balloon or the result dialog. The runner makes a new
 * instance for each case, so Dispose ends just the match of that case.
 */
using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class LessonTests : IDisposable
{
    private const double LessonSeconds = 90;
    private const double Patience = 10;
    /// <summary>
    /// Counts the last try too: failures 1 to 3 are forgiven, and the fourth fails the test.
    /// </summary>
    private const int MostTries = 4;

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
                // Nine rows in all: 5, for example, gives group 2 with seed 3.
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
        HandWatch frames = new SceneObject("Watch").Add<HandWatch>();
        foreach (ID id in Training.Lessons.Select(lesson => lesson.charBehavID).ToArray())
        {
            // Who has been unlucky tries again, as a pupil does.
            for (int tries = 1; !Passes(pupil, id); tries++)
            {
                Assert.True(tries < MostTries, $"{id} is not passed.");
                // The result dialog is still open after a failed try and has to be closed before
                // the lesson is picked again.
                pupil.Press(UIDialog.Instance.okButton);
            }

            Assert.Empty(frames.Faults);
            // A lesson about moving has no button to point at, so nothing may have been counted
            // there; any other lesson must have pointed at something in at least one frame of its
            // tries.
            Assert.Equal(
                Training.currentTrainingBehaviour!.highligtedControl != UIControl.ControlID.Move, frames.Pointed.Count > 0);
            // Without this the counts of one lesson would satisfy the check for the next. Faults
            // needs no clearing, as it has just been found empty.
            frames.Pointed.Clear();
            _match!.Play(0.5);
            pupil.Press(UIDialog.Instance.okButton);
            // Confirming the result leads back to the list, where no lesson is current.
            Assert.Equal(ID.None, Training.currentTrainingBehaviour!.charBehavID);
            _match.Play(1);
            // A second dialog is due only after the last lesson of the group; after the others the
            // list stays free.
            Assert.Equal(Training.IsAllCleared(), UIDialog.Instance.Object.Active);
        }

        Assert.True(Training.IsAllCleared());
        Assert.DoesNotContain(false, BasicTrainingPrefs.allProgress);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_back_key_asks_whether_to_leave_the_list_of_lessons(bool byPad)
    {
        Enter(group: 1);
        // Opens the list of lessons, since the question about leaving is expected there and not
        // inside a lesson.
        Training.UpdateToContrastBehaviour();
        _match!.Play(1);
        if (byPad)
        {
            _match.Engine.Input.Press(PadButton.B);
        }
        else
        {
            _match.Engine.Input.Press(Key.Escape);
        }

        _match.Play(0.1);
        Assert.True(POPWindowUI_InGame.instance.IsShowing);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nobody_who_holds_the_ball_is_told_to_get_it(int group)
    {
        Pupil pupil = Enter(group);
        UIBasicTrainingDialogue trainer = Training.uiController!.basicTrainingDialogue;
        int heard = 0;
        foreach (ID lesson in Training.Lessons.Select(lesson => lesson.charBehavID).ToArray())
        {
            Pick(pupil, lesson);
            _match!.GiveBall(_match.User);
            _match.Play(0.2);
            // Clears what the trainer said at the start of the lesson, so that a balloon seen
            // below comes from the OnCycle event raised next.
            trainer.ClearAll();
            BasicTrainingManager.Invoke(BasicTrainingBehaviour.BasicTrainingEvents.OnCycle);
            _match.Play(0.05);
            // A lesson is judged only if the pupil still has the ball and the trainer speaks; the
            // others are passed over.
            if (_match.Ball.IsOwner(_match.User.charID) && trainer.textBalloon.Active)
            {
                Assert.DoesNotMatch(TutorialTests.SentForTheBall, trainer.description.Text);
                heard++;
            }
        }

        // Guards against an empty success: if no lesson had met the condition above, no text would
        // have been checked.
        Assert.NotEqual(0, heard);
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

        // The pupil presses nothing, so the lesson has to reach its result through the helper's
        // play alone.
        _match!.PlayUntil(() => UIDialog.Instance.Object.Active, LessonSeconds);

        Assert.Equal(0, Training.currentTrainingBehaviour!.objectives[0].successCount);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nobody_waits_long_for_his_next_try_whatever_he_presses(int group)
    {
        Pupil pupil = Enter(group);
        // The group serves as the seed, so the same whims come back on every run.
        Fidget fidget = new(_match!, group);
        Dictionary<ID, double> stalls = [];
        foreach (ID lesson in Training.Lessons.Select(lesson => lesson.charBehavID).ToArray())
        {
            Pick(pupil, lesson);
            // HasRead comes first because it also acts: it closes a result and starts the lesson
            // again, and that frame counts as a turn. CanTry is asked only when no result is
            // shown.
            double longest = fidget.Play(Fidget.Seconds(120), () => HasRead(pupil, lesson) || CanTry(lesson));
            if (longest > Patience)
            {
                stalls.Add(lesson, longest);
            }
        }

        Assert.Empty(stalls);
    }

    [Theory]
    [InlineData(2, ID.Defstance)]
    [InlineData(3, ID.AutoDefstance)]
    [InlineData(3, ID.ShotBlock)]
    public void A_helper_fetches_what_the_pupil_has_shot_away(int group, ID lesson)
    {
        Pick(Enter(group), lesson);
        _match!.Place(_match.User, 6, 3);
        _match.GiveBall(_match.User);

        // A miss leaves the ball loose after the shot, and the helper is then expected to hold it
        // within Patience.
        _match.Throw(_match.User, goalIn: false);

        _match.PlayUntil(() => Ball.Current.owner == Training.helper, Patience);
    }

    [Fact]
    public void Whoever_passes_gets_the_ball_back()
    {
        Pick(Enter(1), ID.Pass);
        _match!.PlayUntil(() => Ball.Current.owner == _match.User, 3);
        _match.Play(1);

        // The lesson forbids shots, and the largest button says so.
        Assert.Equal((true, false), (UIControlButton.circleButton!.IsOff, UIControlButton.crossButton!.IsOff));
        _match.Hold(HeadlessMatch.Pass, 0.2);
        // This wait must come before the next one. The pupil's own pass also puts the ball into
        // PASS, so only after the helper has held it does PASS mean her return.
        _match.PlayUntil(() => Ball.Current.owner == Training.helper, 2);
        _match.PlayUntil(() => Ball.Current.state.behaviour == BallBehaviour.ID.PASS, 2);

        _match.PlayUntilCaught(_match.User, 2);
    }

    [Fact]
    public void No_button_promises_a_pupil_on_his_own_what_takes_two()
    {
        Pick(Enter(1), ID.Layup);
        _match!.GiveBall(_match.User);
        _match.Throw(_match.User, goalIn: true);
        // Sixty steps of 0.1 s follow the ball for 6 s after the throw, so a label that changes
        // for a moment is likely to be noticed.
        for (int i = 0; i < 60; i++)
        {
            _match.Play(0.1);
            Assert.NotEqual("BLOCK", UIControlButton.circleButton!.buttonText!.Text);
            Assert.NotEqual("SCREEN", UIControlButton.rectangleButton!.buttonText!.Text);
        }
    }

    [Fact]
    public void Who_knocks_the_ball_loose_need_not_catch_it_as_well()
    {
        Pick(Enter(2), ID.Steal);
        _match!.PlayUntil(() => Ball.Current.owner == Training.helper, 3);
        _match.Play(1);
        _match.Place(_match.User, Training.helper!.position.X, Training.helper.position.Z + 1);

        _match.Hold(HeadlessMatch.Pass, 0.1);

        // Only the success count is awaited; who owns the ball afterwards is left open.
        _match.PlayUntil(() => Training.currentTrainingBehaviour!.objectives[0].successCount == 1, 2);
    }

    [Fact]
    public void A_defender_runs_into_a_screen_that_stood_there_before_she_ran()
    {
        Pick(Enter(3), ID.OffenceScreen);
        _match!.PlayUntil(() => Ball.Current.owner == Training.supporter, 3);
        _match.Play(2.5);
        // The midpoint between the helper and the ball, which the supporter holds, puts the pupil
        // in the defender's way.
        Vector3 between = (Training.helper!.position + Ball.Current.position) / 2;
        _match.Place(_match.User, between.X, between.Z);

        _match.Hold(HeadlessMatch.Drive, 0.1);

        _match.PlayUntil(() => Training.currentTrainingBehaviour!.objectives[0].successCount == 1, 2);
    }

    [Fact]
    public void A_shot_that_rolls_round_the_ring_is_one_failure_and_is_spoken_of_once()
    {
        Pick(Enter(3), ID.OffenceScreen);
        _match!.PlayUntil(() => Ball.Current.owner == Training.supporter, 3);
        _match.Play(3);
        // Three touches of the ring without any play between them stand for one shot that bounces
        // round it.
        for (int i = 0; i < 3; i++)
        {
            Training.currentTrainingBehaviour!.OnAnimEvent(BallAnimation.Event.RimCollision);
        }

        UIBasicTrainingDialogue trainer = Training.uiController!.basicTrainingDialogue;
        _match.PlayUntil(() => trainer.description.Text == Localization.Localize("LESSON_SCREEN_WRONG"), 4);
        // Waits just beyond the fading of the first balloon. Had the failure been announced again,
        // a balloon would still be showing at the check below.
        _match.Play(trainer.fadeOutTime + 0.2);

        Assert.False(trainer.textBalloon.Active);
        Assert.Equal(1, Training.currentTrainingBehaviour!.objectives[0].failCount);
    }

    /// <summary>Seconds after the count at which he jumps.</summary>
    [Theory]
    [InlineData(0.1, "advice_3_302")]
    [InlineData(0.6, "advice_3_303")]
    public void Who_misses_a_block_hears_whether_he_was_early_or_late(double late, string reason)
    {
        Pick(Enter(3), ID.ShotBlock);
        // The countdown is awaited twice, first to appear and then to vanish, because an inactive
        // countdown before the shot would otherwise pass for its end.
        _match!.PlayUntil(() => Training.uiController!.countdown.Active, 5);
        Vector3 shooter = Training.helper!.position;
        // He is placed while the count runs, so that the jump needs no running and its timing
        // depends on the delay alone.
        _match.Place(_match.User, shooter.X, shooter.Z + 1.2f);
        _match.PlayUntil(() => !Training.uiController!.countdown.Active, 5);
        // With 0.1 s he jumps too soon and with 0.6 s too late, and each must bring its own
        // advice.
        _match.Play(late);

        _match.Hold(HeadlessMatch.Shoot, 0.1);

        Label trainer = Training.uiController!.basicTrainingDialogue.description;
        _match.PlayUntil(() => trainer.Text == Localization.Localize(reason), 8);
        Assert.Equal(1, Training.currentTrainingBehaviour!.objectives[0].failCount);
    }

    [Fact]
    public void A_helper_stands_between_a_pupil_with_the_ball_and_the_ring()
    {
        Pick(Enter(2), ID.Drivein);
        _match!.PlayUntil(() => Ball.Current.owner == _match.User, 6);
        // Gives the guard time to take up her place before it is noted; the next 2 s then show
        // whether she keeps it.
        _match.Play(4);
        Character guard = Training.helper!;
        Vector3 place = guard.position;

        _match.Play(2);

        Assert.True(Vector3.Distance(place, guard.position) < 0.3f, "She runs about.");
        // Being nearer to the ring than the pupil is what the test takes for standing between
        // them; the angle is not checked.
        Assert.True(Stage.Current.DistanceToRim(place) < Stage.Current.DistanceToRim(_match.User.position));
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
            // Each failure is given its reset delay and a little more, so that the next one falls
            // into a new attempt.
            _match!.Play(lesson.positionResetDelay + 0.1);
        }

        _match!.PlayUntil(() => UIDialog.Instance.Object.Active, 4);
        Assert.Equal(Localization.Localize("LESSON_MISSED"), UIDialog.Instance.text.Text);
        Assert.False(lesson.objectives[0].isFinished);
        // Plays longer than one cycle of hints, so that a cycle still running behind the result
        // would have shown its balloon.
        _match.Play(lesson.onCycleDuration + 1);
        Assert.False(Training.uiController!.basicTrainingDialogue.textBalloon.Active, "He gives hints beside the result.");
    }

    [Fact]
    public void A_lesson_that_is_left_says_nothing_in_the_next()
    {
        Pupil pupil = Enter(1);
        Pick(pupil, ID.Layup);
        // Kept in a variable because Training.currentTrainingBehaviour changes with the next Pick,
        // while the checks below concern the lesson that was left.
        BasicTrainingBehaviour left = Training.currentTrainingBehaviour!;
        left.StartCountDown();
        // The countdown and the failure are both started and then abandoned at once, so anything
        // they have set going would come due during the next lesson.
        BasicTrainingManager.Invoke(BasicTrainingBehaviour.BasicTrainingEvents.OnFailed);

        Training.uiController!.basicTrainingTask.OnToListButtonClick();
        Pick(pupil, ID.CharacterMove);
        // Long enough for leftovers of the first lesson to show themselves, as a count on its
        // objective or as a result dialog.
        _match!.Play(25);

        Assert.Equal(0, left.objectives[0].currentCount);
        Assert.False(UIDialog.Instance.Object.Active);
    }

    private bool Passes(Pupil pupil, ID lesson)
    {
        Pick(pupil, lesson);
        // Practising ends with the result dialog, whether the lesson was passed or not, so the
        // objective has to be asked afterwards.
        pupil.Practise(lesson, () => UIDialog.Instance.Object.Active, LessonSeconds);
        return Training.currentTrainingBehaviour!.objectives[0].isFinished;
    }

    /// <summary>Begins a lesson again whose result is shown.</summary>
    private bool HasRead(Pupil pupil, ID lesson)
    {
        // Read before the press, because closing the dialog and picking the lesson anew would
        // change the answer.
        bool isOver = UIDialog.Instance.Object.Active;
        if (isOver)
        {
            pupil.Press(UIDialog.Instance.okButton);
            Pick(pupil, lesson);
        }

        return isOver;
    }

    /// <summary>Whether there is something on the court now to do what a lesson teaches with.</summary>
    internal static bool CanTry(ID lesson)
    {
        Character? holder = Ball.Current.owner;
        BasicTrainingBehaviour current = Training.currentTrainingBehaviour!;
        // A pupil with the ball is not stuck if the partner of this lesson is on his team, as he
        // can pass it to her. The partner is the supporter for OffenceScreen and the helper
        // otherwise.
        bool canGiveBack = holder == Character.user
            && (lesson == ID.OffenceScreen ? Training.supporter : Training.helper)!.team == holder!.team;
        // For the remaining cases the lesson decides. Steal accepts a loose ball as well as one
        // held by somebody else, while Defstance wants the helper both to hold it and to be in one
        // of the two drive modes. Lessons not named need a loose ball or the pupil's own.
        return canGiveBack || lesson switch
        {
            ID.Rebound or ID.ShotBlock => Training.uiController!.countdown.Active
                || Ball.Current.state.behaviour == BallBehaviour.ID.SHOOT,
            ID.Steal => holder != Character.user,
            ID.AutoDefstance => holder == Training.helper,
            ID.Defstance => holder == Training.helper
                && current.helperMode is TaughtAction.HelperMode.DriveinReady or TaughtAction.HelperMode.Drivein,
            ID.OffenceScreen => holder == Training.supporter,
            _ => holder is null || holder == Character.user,
        };
    }

    private Pupil Enter(int group, ulong seed = 1)
    {
        // The third argument is the group here, and the match is stored in the field so that
        // Dispose can reach it.
        _match = HeadlessMatch.Alone(ZanraLobby2Game.GameMode.BASIC_TRAINING, group, seed);
        return new Pupil(_match);
    }

    private void Pick(Pupil pupil, ID lesson)
    {
        // Returns to the list first, which makes Pick usable from within another lesson too; the
        // short play lets the menu settle before its item is pressed.
        Training.UpdateToContrastBehaviour();
        _match!.Play(0.2);
        pupil.Press(Training.uiController!.basicTrainingMenu.GetBasicTrainingItem(lesson)!);
        // Stops a test at once if the press did not start the lesson, instead of letting it judge
        // another one.
        Assert.Equal(lesson, Training.currentTrainingBehaviour!.charBehavID);
    }
}
