using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Standing and running without the ball: what every player does whenever he does nothing else.</summary>
public sealed partial class CharacterMove : CharacterBehaviour
{
    /// <summary>How long a call for the ball lasts, in seconds.</summary>
    public const float GIVEMETHEBALL_DURATION = 1f;

    /// <summary>How long a player is silent after a call for the ball, in seconds.</summary>
    public const float PASS_REQ_DURATION = 3f;

    /// <summary>How close an opponent must be to be minded, in metres.</summary>
    public const float RADIUS = 3f;

    private static readonly ActionClips s_clips = new() { ByName = [StandingCheck, AdvancingCheck, RetreatingCheck] };

    public override ID charBehavID => ID.CharacterMove;

    public override ActionClips clips => s_clips;

    protected override bool outlastsClip => true;

    public override bool Initialize()
    {
        alleyoopBtnEzMode = Define.ALLEYOOP_DUNK_BUTTON_EASY_MODE;
        if (CreateButtonEffect())
        {
            SetButtonDelegate();
        }

        onExitDelegate -= OnExit;
        onExitDelegate += OnExit;
        return base.Initialize();
    }

    public override bool CanBehaviour()
    {
        if (state.behaviour == ID.Shoot && character.IsClipPlaying(state.motionstate, character.m_fStartAniTime))
        {
            return false;
        }

        return IsAttackReady || !CheckRebound()
            || !character.IsClipPlaying(state.motionstate, character.m_fStartAniTime);
    }

    public override void OnMoveInputChanged(Vector3 _moveInput) => ProcessBehaviour();

    protected override void OnEnabled()
    {
        if (Define.m_CountryCode == Define.CountryCodeEnum.CHN)
        {
            character.radius = Define.CHARACTER_RADIUS_MOVE;
        }

        canPassReq = true;
        character.m_vimordashblock = false;
    }

    protected override void OnDisabled()
    {
        if (character == null)
        {
            return;
        }

        if (Define.m_CountryCode == Define.CountryCodeEnum.CHN)
        {
            character.radius = Define.CHARACTER_RADIUS;
        }

        state.giveMeTheBall = false;
        if (GameModeHelper.isTraining)
        {
            character.giveMeTheBall_Pass = false;
        }

        passReqElapsedTime = 0f;
        canPassReq = true;
    }

    protected override void OnFrame()
    {
        if (!gameManager.IsReady2Play)
        {
            return;
        }

        CheckPassRequest();
        if (ReplayManager.isReplayingMode)
        {
            if (!animator.IsEqualCurrentStateMotionstate(state.motionstate))
            {
                ChangeMotionstateOnly(state.motionstate);
            }

            return;
        }

        SwitchStance();
        if (server && !ProcessButtons())
        {
            ProcessAlleyoopDunk();
        }
    }

    private bool IsAttackReady => gameManager.state.behaviour == GameBehaviour.ID.AttackReady;

    private void OnExit(ID nextBehaviour)
    {
        alleyoopDunkReady = false;
        HighlightButton(false);
    }
}
