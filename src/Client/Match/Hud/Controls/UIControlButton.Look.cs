using Sideline;

namespace Zanra;

/// <content>Which look belongs to which moment of the match.</content>
public partial class UIControlButton
{
    private Drawing? _drawing;
    private string _caption = "";
    private bool _hasLook;

    /// <summary>Whether there is nothing to press the button for, as before the match has begun.</summary>
    public bool IsOff => !_hasLook || _drawing == disableSprite;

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
            case GameBehaviour.ID.Jumpball or GameBehaviour.ID.GoalIn or GameBehaviour.ID.AttackReady:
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
    public bool Bears(string captionKey) => !IsOff && _caption == Localization.Localize(captionKey);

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

    protected override void OnLateFrame()
    {
        if (_hasLook)
        {
            image.OrNull()?.Drawing = _drawing;
            buttonText.OrNull()?.Text = _caption;
        }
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

    /// <summary>A look can be taken back in the same frame, so only the last one is shown.</summary>
    private void Show(Drawing? drawing, string caption) => (_drawing, _caption, _hasLook) = (drawing, caption, true);
}
