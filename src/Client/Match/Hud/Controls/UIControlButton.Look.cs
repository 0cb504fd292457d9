using Sideline;

namespace Zanra;

/// <content>Which look belongs to which moment of the match.</content>
public partial class UIControlButton
{
    private const string DivingCatchText = "INGAME_BUTTON_DIVE";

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
            case GameBehaviour.ID.MatchWaiting or GameBehaviour.ID.Playing when ball is not null:
                ChooseInPlay(isPressed, user, ball);
                NameTheMove(isPressed, user, ball);
                break;
            case GameBehaviour.ID.BallClear when ball is not null:
                ChooseInBallClear(isPressed, user, ball);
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

        if (!HasUse(state))
        {
            DisableButton();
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

    private bool HasUse(State situation)
    {
        CharacterBehaviour.ID action = situation switch
        {
            State.OwnBall => ownBallAction,
            State.LooseBall => looseBallAction,
            State.Attack => attackAction,
            State.Defence => defenceAction,
            _ => CharacterBehaviour.ID.None,
        };
        Character user = Character.user!;
        return action switch
        {
            CharacterBehaviour.ID.None => true,
            CharacterBehaviour.ID.Pass or CharacterBehaviour.ID.OffenceScreen when !user.HasMates() => false,
            CharacterBehaviour.ID.Pass => true,
            _ => user.skill.GetZanraBehaviour(action) is not null,
        };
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

    private void ChooseInPlay(bool isPressed, Character user, Ball ball)
    {
        bool isAttacking = user.IsAttackTeam();
        switch (ball.state.behaviour)
        {
            case BallBehaviour.ID.OWNED:
                ShowOwned(isPressed, user, ball, isAttacking);
                break;
            case BallBehaviour.ID.SHOOT when id == ID.TRIANGLE:
                if (user.skill.CanZanraBehaviour(CharacterBehaviour.ID.Boxout))
                {
                    EnableButton(isPressed, looseBallText, looseBallPressedSprite, looseBallSprite, State.LooseBall);
                }
                else
                {
                    ShowSide(isPressed, isAttacking);
                }

                break;
            case BallBehaviour.ID.SHOOT when ball.IsLooseBall():
                // Whoever fetches a missed shot jumps for it, whichever team he plays in.
                ShowLoose(isPressed, user, isAttacking || id == ID.CIRCLE);
                break;
            case BallBehaviour.ID.SHOOT:
                ShowSide(isPressed, isAttacking);
                break;
            case BallBehaviour.ID.PHYSICS:
                ShowLoose(isPressed, user, isAttacking);
                break;
        }
    }

    private void ChooseInBallClear(bool isPressed, Character user, Ball ball)
    {
        bool isAttacking = user.IsAttackTeam();
        switch (ball.state.behaviour)
        {
            case BallBehaviour.ID.OWNED when id == ID.CIRCLE && (!isAttacking || ball.IsOwner(user.charID)):
                // Nobody may shoot yet, nor is there anything to block.
                DisableButton();
                break;
            case BallBehaviour.ID.OWNED:
                ShowOwned(isPressed, user, ball, isAttacking);
                break;
            case BallBehaviour.ID.PHYSICS:
                ShowLoose(isPressed, user, isAttacking);
                break;
        }
    }

    /// <summary>
    /// Where a press starts another move than the situation's usual one, picture and caption say so. Which cooldowns
    /// count stays a matter of the situation.
    /// </summary>
    private void NameTheMove(bool isPressed, Character user, Ball ball)
    {
        BallBehaviour.ID flight = ball.state.behaviour;
        bool isFree = flight is BallBehaviour.ID.SHOOT or BallBehaviour.ID.PHYSICS;
        bool startsLooseBallMove = id switch
        {
            ID.CIRCLE => state == State.Defence && (flight == BallBehaviour.ID.PHYSICS
                || (isFree && ball.state.animation.Contains("jumpball", StringComparison.Ordinal))),
            ID.RECTANGLE => isFree && HasUse(State.LooseBall),
            _ => false,
        };
        if (startsLooseBallMove)
        {
            SetActiveCollider(true);
            Show(isPressed ? looseBallPressedSprite : looseBallSprite, Localization.Localize(looseBallText));
        }
        else if (id == ID.TRIANGLE && (state == State.Attack ? !Defstance.IsInAttackersRange(user) : HasYetToDribble(user)))
        {
            // It can still be pressed, for a spin out of the next catch or for backing in from the first dribble on.
            Show(disableSprite, "");
        }
        else if (id == ID.RECTANGLE && state == State.OwnBall)
        {
            NameTheDrive(isPressed, user);
        }
    }

    /// <summary>Toward the rim a dribbler lobs, and nobody drives out of a stand.</summary>
    private void NameTheDrive(bool isPressed, Character user)
    {
        CharacterBehaviour.ID action = user.state.behaviour;
        bool isStanding = action == CharacterBehaviour.ID.Keep;
        bool lobs = (isStanding || action is CharacterBehaviour.ID.Dribble or CharacterBehaviour.ID.Stuck)
            && user.input.isMoving
            && Dribble.MoveByStick(user, Stage.Current.rim.Position) == CharacterBehaviour.ID.AlleyoopPass;
        if (lobs && GameManager.Current.state.behaviour == GameBehaviour.ID.Playing)
        {
            Show(isPressed ? lobPressedSprite : lobSprite, Localization.Localize(lobText));
        }
        else if (lobs || isStanding)
        {
            Show(disableSprite, "");
        }
    }

    /// <summary>Whoever holds the ball in both hands cannot back in yet.</summary>
    private bool HasYetToDribble(Character user) => state == State.OwnBall
        && user.state.behaviour == CharacterBehaviour.ID.Keep
        && user.skill.GetZanraBehaviour(CharacterBehaviour.ID.TurnaroundJump) is null;

    private void ShowOwned(bool isPressed, Character user, Ball ball, bool isAttacking)
    {
        if (isAttacking && ball.IsOwner(user.charID))
        {
            EnableButton(isPressed, ownBallText, ownBallPressedSprite, ownBallSprite, State.OwnBall);
            return;
        }

        ShowSide(isPressed, isAttacking);
        if (isAttacking && id == ID.CIRCLE)
        {
            // There is nothing to jump for. It can still be pressed, for a shot out of the next catch.
            Show(disableSprite, "");
        }
    }

    private void ShowLoose(bool isPressed, Character user, bool isAttacking)
    {
        if (id == ID.CROSS && user.skill.GetZanraBehaviour(CharacterBehaviour.ID.Divingcatch) is not null)
        {
            EnableButton(isPressed, DivingCatchText, looseBallPressedSprite, looseBallSprite, State.LooseBall);
        }
        else
        {
            ShowSide(isPressed, isAttacking);
        }
    }

    private void ShowSide(bool isPressed, bool isAttacking)
    {
        if (isAttacking)
        {
            ShowAttack(isPressed);
        }
        else
        {
            EnableButton(isPressed, defenceText, defencePressedSprite, defenceSprite, State.Defence);
        }
    }

    private void ShowAttack(bool isPressed)
        => EnableButton(isPressed, attackText, attackPressedSprite, attackSprite, State.Attack);

    /// <summary>A look can be taken back in the same frame, so only the last one is shown.</summary>
    private void Show(Drawing? drawing, string caption) => (_drawing, _caption, _hasLook) = (drawing, caption, true);
}
