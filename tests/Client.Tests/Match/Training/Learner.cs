using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Goes through the tutorial as a quick newcomer would: he reads, presses a key, and plays what he is told.</summary>
internal sealed class Learner(HeadlessMatch match, bool isRestless = false)
{
    private const double Fidgeting = 15;

    private const double WholeTutorial = 300;
    private const double OneStep = 90;

    private readonly Pupil _pupil = new(match);
    private int _linesRead;

    /// <summary>What was played, in its order.</summary>
    public List<ID> Played { get; } = [];

    /// <summary>Seconds from the first line to the first basket.</summary>
    public double FirstBasket { get; private set; }

    private static TutorialManager Tutorial => GameManager.Current.tutorialManager!;

    private static DialogueDisplay Conversation => Tutorial.dialogueManager.createdDialog;

    /// <summary>Plays until the picture fades after the last line.</summary>
    public void Finish()
    {
        double begin = Time.Now;
        while (!Conversation.blackScreenImage.Object.Active)
        {
            Assert.True(Time.Now - begin < WholeTutorial, $"The tutorial has no end after {string.Join(", ", Played)}.");
            if (Conversation.Object.ActiveInScene)
            {
                Read();
            }
            else if (Tutorial.current!.charBehavID is not ID.None and ID step)
            {
                Assert.DoesNotContain(step, Played);
                Played.Add(step);
                Play(step);
                FirstBasket = step == ID.Shoot ? Time.Now - begin : FirstBasket;
            }
            else
            {
                match.Play(0.1);
            }
        }
    }

    private void Read()
    {
        Assert.False(Character.user!.input.moveEnable, $"He can run while Needle speaks, after {string.Join(", ", Played)}.");
        Assert.False(Character.user.input.circle, "He goes on pressing what he held during the play.");
        match.PlayUntil(() => Conversation.m_next.Active, 3);
        string line = Conversation.nodeText.Text;
        GoOn();
        Assert.True(
            !Conversation.Object.ActiveInScene || Conversation.nodeText.Text != line
                || Conversation.blackScreenImage.Object.Active,
            $"He presses in vain after \"{line}\".");
    }

    /// <summary>By key, by the button that confirms, with what the match is played with, and with a finger, by turns.</summary>
    private void GoOn()
    {
        switch (_linesRead++ % 4)
        {
            case 0:
                match.Hold(Key.Space, 0.05);
                break;
            case 1:
                match.Hold(Key.Enter, 0.05);
                break;
            case 2:
                match.Hold(Key.J, 0.7);
                break;
            default:
                match.Engine.Input.TouchDown(0, new Vector2(300, 200));
                match.Play(0.05);
                match.Engine.Input.TouchUp(0);
                match.Play(0.05);
                break;
        }
    }

    private void Play(ID step)
    {
        if (isRestless && step != ID.Keep)
        {
            new Fidget(match, (int)step).Play(Fidgeting, () => true, IsTalking);
        }

        if (step is ID.Pickup or ID.Dribble)
        {
            _pupil.Follow(() => WayOf(step), IsTalking, OneStep);
        }
        else
        {
            _pupil.Practise(step == ID.Keep ? ID.Layup : step, IsTalking, OneStep);
        }

        static bool IsTalking() => Conversation.Object.ActiveInScene;
    }

    /// <summary>To the ring on the floor; to the ball, and with it beyond the line.</summary>
    private Vector3 WayOf(ID step)
        => step == ID.Pickup ? Scene.Find<TutorialTriggerObject>()?.Transform.Position ?? default
            : match.Ball.IsOwner(Character.userCharID) ? new Vector3(0, 0, 2)
            : match.Ball.position;
}
