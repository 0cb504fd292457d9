using Sideline;

namespace Zanra;

/// <content>Which look belongs to which moment of the match.</content>
public partial class UIControlButton
{
    /// <summary>
    /// Seconds for which a caption must have been wrong before the next one replaces it: on the way from one move to another a
    /// player stands for a frame, and a button that named that, too, would flicker.
    /// </summary>
    private const double SettleTime = 0.1;

    private Look? _shown;
    private Look? _due;
    private double _lastRight;

    /// <summary>Whether there is nothing to press the button for, as before the match has begun.</summary>
    public bool IsOff => _shown is not { } look || look.Drawing == disableSprite;

    /// <summary>Takes the look that the match, the ball and the user's team ask for.</summary>
    public void ChangeButtonSprite(bool isPressed)
    {
        GameManager match = GameManager.Current;
        Character user = Character.user!;
        Ball? ball = Ball.Instance;
        if (id == ID.CONTROLCHANGE)
        {
            ChooseControlChange(isPressed, match, user, ball);
            return;
        }

        switch (match.state.behaviour)
        {
            case GameBehaviour.ID.Jumpball or GameBehaviour.ID.GoalIn or GameBehaviour.ID.AttackReady
                or GameBehaviour.ID.ShotclockViolation:
                DisableButton();
                break;
            case GameBehaviour.ID.MatchWaiting when match.tutorialManager.OrNull()?.dialogueManager.isPointing == true:
                // What is pointed at bears the name by which it is spoken of.
                EnableButton(isPressed, ownBallText, ownBallPressedSprite, ownBallSprite, State.OwnBall);
                break;
            case GameBehaviour.ID.MatchWaiting or GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear
                when ball?.state.behaviour is BallBehaviour.ID.OWNED or BallBehaviour.ID.SHOOT or BallBehaviour.ID.PHYSICS:
                NameTheMove(isPressed, user, ball);
                break;
        }
    }

    /// <summary>Whether the button does now what a caption says.</summary>
    public bool Bears(string captionKey) => !IsOff && _shown?.Caption == Localization.Localize(captionKey);

    public void EnableButton(
        bool isPressed, string localizingKey, Drawing? buttonPressedSprite, Drawing? buttonSprite, State state)
    {
        if (id == ID.CONTROLCHANGE && !GameModeHelper.isTeamControl)
        {
            return;
        }

        SetActiveCollider(true);
        Show(isPressed ? buttonPressedSprite : buttonSprite, Localization.Localize(localizingKey));
        if (this.state != state)
        {
            shadeImage.OrNull()?.Rest = 0;
            this.state = state;
        }
    }

    public void DisableButton()
    {
        SetActiveCollider(false);
        Show(disableSprite, "");
    }

    private void ChooseControlChange(bool isPressed, GameManager match, Character user, Ball? ball)
    {
        bool isOurs = match.state.behaviour == GameBehaviour.ID.Playing
            && ball?.state.behaviour == BallBehaviour.ID.OWNED
            && Character.GetByID(ball.state.charID)?.team == user.team;
        user.input.controlChangeEnable = !isOurs;
        if (isOurs)
        {
            DisableButton();
        }
        else
        {
            ShowAttack(isPressed);
        }
    }

    /// <summary>
    /// Says what a press would begin. Where that is nothing, the button can still be pressed and held, for what comes next.
    /// </summary>
    private void NameTheMove(bool isPressed, Character user, Ball ball)
    {
        CharacterBehaviour.ID move = user.currentBehaviour?.MoveOf(id) ?? CharacterBehaviour.ID.None;
        switch (SituationOf(move, user, ball))
        {
            case State.OwnBall when move == CharacterBehaviour.ID.AlleyoopPass:
                EnableButton(isPressed, lobText, lobPressedSprite, lobSprite, State.OwnBall);
                break;
            case State.OwnBall:
                EnableButton(isPressed, ownBallText, ownBallPressedSprite, ownBallSprite, State.OwnBall);
                break;
            case State.LooseBall:
                EnableButton(isPressed, looseBallText, looseBallPressedSprite, looseBallSprite, State.LooseBall);
                break;
            case State.Attack:
                ShowAttack(isPressed);
                break;
            default:
                EnableButton(isPressed, defenceText, defencePressedSprite, defenceSprite, State.Defence);
                break;
        }

        if (move == CharacterBehaviour.ID.None)
        {
            Show(disableSprite, "");
        }
    }

    /// <summary>
    /// Without the ball, a move that a situation's caption names belongs to that one; any other to the present one.
    /// </summary>
    private State SituationOf(CharacterBehaviour.ID move, Character user, Ball ball)
        => ball.IsOwner(user.charID) ? State.OwnBall
            : move == CharacterBehaviour.ID.None ? SideOf(user)
            : move == looseBallAction ? State.LooseBall
            : move == attackAction ? State.Attack
            : move == defenceAction ? State.Defence
            : ball.IsLooseBall() ? State.LooseBall
            : SideOf(user);

    private static State SideOf(Character user) => user.IsAttackTeam() ? State.Attack : State.Defence;

    private void ShowAttack(bool isPressed)
        => EnableButton(isPressed, attackText, attackPressedSprite, attackSprite, State.Attack);

    /// <summary>A look can be taken back in the same frame, so only the last one counts.</summary>
    private void Show(Drawing? drawing, string caption) => _due = new Look(drawing, caption);

    private void Settle()
    {
        if (_due is not { } due
            || (_shown is { } shown && due.Caption != shown.Caption && Time.Real - _lastRight < SettleTime))
        {
            return;
        }

        (_shown, _lastRight) = (due, Time.Real);
        image.OrNull()?.Drawing = due.Drawing;
        buttonText.OrNull()?.Text = due.Caption;
    }

    private readonly record struct Look(Drawing? Drawing, string Caption);
}
