using Sideline;

namespace Zanra;

/// <content>What a jump shot can turn into before the ball leaves the hands.</content>
public partial class Shoot
{
    private const int AdviceOnFakes = 100;

    /// <summary>For who has dribbled, and can go nowhere with the ball.</summary>
    private const int AdviceOnFakesAfterDribble = 101;

    private bool isPutUp => IsPutUp(state);

    /// <summary>Whether it is the quick shot right under the rim, which can't be taken back.</summary>
    public static bool IsPutUp(CharacterState shot) => shot.charanim == "bottom_shot";

    public bool IsFakeShoot() => mode == Mode.FakeShoot;

    /// <summary>The shot can still turn out to be a fake.</summary>
    public bool CannotCancel()
        => GameTime.local < m_fShootFakeTime && mode == Mode.Shoot && isJumpShot && !isPutUp
            && shootFakeCount < FAKE_COUNT;

    public int GetLeftCancelCount() => FAKE_COUNT - shootFakeCount;

    /// <summary>The shoot button was only tapped.</summary>
    public override void OnShootCancelInput()
    {
        if (!server || !CannotCancel())
        {
            return;
        }

        mode = Mode.FakeShoot;
        FailOwnLesson();
    }

    public override void OnCrossInputChanged(bool _passInput)
    {
        base.OnCrossInputChanged(_passInput);
        if (_passInput && CanTurnInto(ID.JumpShotFakePass))
        {
            mode = Mode.FakePass;
        }
    }

    public override void OnTriangleInputChanged(bool _postupInput)
    {
        base.OnTriangleInputChanged(_postupInput);
        if (CanTurnInto(ID.DoubleClutchJumpshot))
        {
            mode = Mode.DoubleClutchJumpshot;
        }
    }

    public override void OnAnimEvent(string evt)
    {
        if (!server || evt != CharAnimEvents.cancel || !isJumpShot)
        {
            return;
        }

        if (mode == Mode.FakePass)
        {
            bool isRefused = skill.GetZanraBehaviour(ID.JumpShotFakePass) != null && !Try(ID.JumpShotFakePass);
            if (isRefused && (m_fCancaleBroadTime == 0 || shootFakeCount < FAKE_COUNT))
            {
                mode = Mode.FakeShoot;
            }
        }
        else if (mode == Mode.DoubleClutchJumpshot
            && skill.GetZanraBehaviour(ID.DoubleClutchJumpshot) is { } clutch && clutch.CanBehaviour())
        {
            OnCancelation();
            Try(ID.DoubleClutchJumpshot);
        }
    }

    public override void OnCancelation()
    {
        if (server && isJumpShot && ownsBall && !isPutUp)
        {
            CancelShot();
        }
    }

    /// <summary>The ball has left the hands: the fakes are forgotten.</summary>
    public override void OnBallStateChanged(BallState ballState)
    {
        if (ballState.behaviour != BallBehaviour.ID.OWNED)
        {
            shootFakeCount = 0;
        }
    }

    protected override void OnFrame()
    {
        if (mode != Mode.FakeShoot)
        {
            return;
        }

        float now = GameTime.local;
        if (m_fCancaleBroadTime > 0 && m_fCancaleBroadTime < now)
        {
            m_fCancaleBroadTime = 0;
            OnCancelation();
            character.m_shootCancelTime = now;
        }
        else if (now > m_fShootFakeTime && Try(ID.Keep))
        {
            // The next shot neither waits for the ball of this one, nor is it a fake for being let go soon after it.
            character.m_fStartShootingTime = 0;
            if (++shootFakeCount == FAKE_COUNT)
            {
                Advise(
                    UIPlayHelper.Category.ShootCanCel,
                    character.Known.HasDribbled ? AdviceOnFakesAfterDribble : AdviceOnFakes);
            }

            AnswerKeptPress();
        }
    }

    private bool CanTurnInto(ID id)
        => server && isJumpShot && !isPutUp && mode is Mode.Shoot or Mode.FakeShoot
            && skill.GetZanraBehaviour(id) != null && skill.CanZanraBehaviour(id)
            && CurAnimEvent(CharAnimEvents.cancel) is { } cancel && GameTime.local < state.time + cancel.time;
}
