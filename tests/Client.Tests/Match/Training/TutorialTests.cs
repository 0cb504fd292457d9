using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class TutorialTests : IDisposable
{
    private const double Seconds = 300;

    private readonly HeadlessMatch _match = HeadlessMatch.Alone(ZanraLobby2Game.GameMode.TUTORIAL);

    private static TutorialManager Tutorial => GameManager.Current.tutorialManager!;

    private static DialogueDisplay Conversation => Tutorial.dialogueManager.createdDialog;

    public void Dispose() => _match.Dispose();

    /// <summary>From the first line to the last: he reads, presses a key, and plays what he is told.</summary>
    [Fact]
    public void A_learner_goes_through_every_step_once_and_in_order()
    {
        Pupil pupil = new(_match);
        List<ID> played = [];
        double begin = Time.Now;
        double? firstBasket = null;
        bool isOver = false;
        while (!isOver && Time.Now - begin < Seconds)
        {
            if (Conversation.Object.ActiveInScene)
            {
                Assert.False(Character.user!.input.moveEnable, $"He can run while Needle speaks, after {string.Join(", ", played)}.");
                Assert.False(Character.user.input.circle, "He goes on pressing what he held during the play.");
                _match.Play(1.2);
                _match.Hold(Key.Space, 0.05);
                isOver = Tutorial.dialogueManager.createdDialog.blackScreenImage.Object.Active;
                continue;
            }

            ID step = Tutorial.current!.charBehavID;
            if (step == ID.None)
            {
                _match.Play(0.1);
                continue;
            }

            Assert.DoesNotContain(step, played);
            played.Add(step);
            Play(pupil, step);
            firstBasket ??= step == ID.Shoot ? Time.Now - begin : null;
        }

        Assert.Equal(
            [ID.Pickup, ID.Shoot, ID.Dunk, ID.DriveinFakeJumpShot, ID.ThreePointFreeThrow, ID.Dribble, ID.Keep], played);
        Assert.True(isOver, "The tutorial has no end.");
        Assert.InRange(firstBasket!.Value, 0, 40);
    }

    private void Play(Pupil pupil, ID step)
    {
        const double Within = 90;
        if (step is ID.Pickup or ID.Dribble)
        {
            pupil.Follow(() => WayOf(step), IsTalking, Within);
        }
        else
        {
            pupil.Practise(step == ID.Keep ? ID.Layup : step, IsTalking, Within);
        }

        static bool IsTalking() => Conversation.Object.ActiveInScene;
    }

    /// <summary>To the ring on the floor; to the ball, and with it beyond the line.</summary>
    private Vector3 WayOf(ID step)
        => step == ID.Pickup ? Scene.Find<TutorialTriggerObject>()?.Transform.Position ?? default
            : _match.Ball.IsOwner(Character.userCharID) ? new Vector3(0, 0, 2)
            : _match.Ball.position;
}
