using System.Numerics;
using Sideline;
using ActionMode = Zanra.CharacterState.ActionMode;

namespace Zanra;

/// <summary>
/// The special move of an attacker without the ball: for a second or two he is a screen that walks with the stick.
/// What it does to the defenders is part of their running.
/// </summary>
public class VimorMovingScreen : CharacterBehaviour
{
    private const string Stride = "vimor_movingscreen";

    /// <summary>When the screen began, and when its last record was written, in played time.</summary>
    public double startTime;
    public double lastTime;

    private readonly HashSet<Character> _met = [];

    public override ID charBehavID => ID.VimorMovingScreen;

    protected override bool outlastsClip => true;

    /// <summary>Who shoots needs no screen any more, and while the ball is loose nobody does.</summary>
    private bool hasWhomToScreen => ball.owner is { } holder
        ? !CharacterBehaviourEx.IsShootAction(holder.state.behaviour)
        : ball.state.behaviour == BallBehaviour.ID.PASS;

    public override bool CanBehaviour()
        => server && !ownsBall && character.IsAttackTeam() && character.HasMates() && hasWhomToScreen
            && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour()
    {
        ProcessMultiBehaviour();
        PlayStartFx(true);
    }

    public override void ProcessMultiBehaviour()
    {
        SetTime(Time.Played);
        _met.Clear();
        StartMovingScreen(ActionMode.Start);
    }

    public override void OnMoveInputChanged(Vector3 _moveInput) => StartMovingScreen(ActionMode.Continue);

    /// <summary>The records that follow the first one don't repeat its effects.</summary>
    public override void PlayStartFx(bool bVimor)
    {
        if (state.actionmode == ActionMode.Start)
        {
            base.PlayStartFx(bVimor);
            PlayVimorMovingScreenFx();
        }
    }

    public void PlayVimorMovingScreenFx() => character.effect.Play("fx_vimor_moving_screen");

    public void SetTime(double seconds) => startTime = seconds;

    /// <summary>Whether the screen meets an opponent for the first time. Nobody gives way to it twice.</summary>
    public bool Meets(Character opponent) => _met.Add(opponent);

    public bool EndMovingScreen() => KeepOrRunOn();

    /// <summary>Writes and sends where the stick takes him from here.</summary>
    public void StartMovingScreen(ActionMode mode)
    {
        Vector3 here = position;
        Vector3 velocity = moveInput * stat.GetMovementSpeed();
        BeginState(here, character.yaw);
        state.actionmode = mode;
        state.actiontype = CharacterState.ActionType.Defence;
        state.autoMove = false;
        state.collision = true;
        state.forceAnimPlay = false;
        state.packetindex = character.packetindex;
        state.ClientDirectionVector = character.m_vDirection;
        state.ServerStartPos = here;
        state.velocity = velocity;
        state.targetVelocity = velocity;
        Vector3 target = positioner.GetPredictedPosition(
            here, velocity, velocity, Define.VIMOR_MOVING_SCREEN_PREDICT_TIME);
        state.targetPosition = target;

        character.m_vDirection = VectorEx.Normalize(target - here);
        Guarding.SetOut(character);

        bool isOnline = !GameModeHelper.singlePlay;
        state.charanim = "";
        state.motionstate = Stride;
        NotifyStateChanged(dontNotify: isOnline);
        if (isOnline)
        {
            character.SendCharacterStateImmediately(state);
        }

        lastTime = Time.Played;
    }

    protected override void OnFrame()
    {
        if (!server)
        {
            return;
        }

        double lasted = Time.Played - startTime;
        if (lasted > Define.VIMOR_MOVING_SCREEN_DURATION_MAX
            || (!vimorInput && lasted > Define.VIMOR_MOVING_SCREEN_DURATION_MIN))
        {
            EndMovingScreen();
        }
        else if (Time.Played - lastTime > Define.VIMOR_MOVING_SCREEN_SYNC)
        {
            StartMovingScreen(ActionMode.Continue);
        }
    }
}
