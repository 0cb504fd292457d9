using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// A special move: for some seconds the defender catches any pass that comes near him. The button only puts him on the
/// watch, while he goes on with what he does; it is the pass that starts the catch.
/// </summary>
public class VimorInterceptCatch : CharacterBehaviour
{
    private const string Clip = "vimor_intercept_catch";
    private const string WatchEffect = "fx_vimor_trail";

    /// <summary>Seconds from the start of the catch until the ball is his.</summary>
    private const float CatchDelay = 0.1f;

    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballIn], ByName = [Clip] };

    /// <summary>Where the ball is caught; none before the catch has begun.</summary>
    private Vector3? interceptBallPos;

    private Routine? _watch;

    /// <summary>How far from a pass's way the watching defender reaches, in metres.</summary>
    public static float interceptRadius => Define.VIMOR_INTERCEPT_CATCH_RADIUS;

    /// <summary>Seconds for which he is on the watch.</summary>
    public static float VimorDuringTime => Define.VIMOR_INTERCEPT_CATCH_DUR;

    public override ID charBehavID => ID.VimorInterceptCatch;

    public override bool asksFirst => true;

    public override ActionClips clips => s_clips;

    protected override bool endsInDribble => true;

    public virtual string anim => Clip;

    /// <summary>Whoever attacks alone passes to nobody.</summary>
    public override bool CanBehaviour()
        => state.behaviour != charBehavID && server && !character.IsAttackTeam()
            && Character.GetAllByTeam(character.opponentTeam).Count > 1;

    public override void ProcessSingleBehaviour() => StartIntercept();

    public override void ProcessMultiBehaviour() => StartIntercept();

    public override void StartAction() => Clear();

    public override void Resolve(CharacterState record) => Run(DelayedOwnedBallReq());

    public override void OnReceivedPendingBehaviourPacket(PendingActionPacket packet)
    {
        if (packet.actionfailtype > ActionFailType.None)
        {
            return;
        }

        Character.PendingBehaviour watch = character.pendingBehaviourInTime;
        watch.behaviour = packet.behaviour;
        watch.startTime = GameTime.local;
        watch.duringTime = VimorDuringTime;
        skill.vimor?.Consume(charBehavID);
        character.effect.Play(WatchEffect);
        if (Viewer.Watches(character))
        {
            // The opponents must not learn of it, but he has to see that his press did something.
            ShowName();
        }

        _watch?.Stop();
        _watch = Run(PendingEnd(GameTime.local + VimorDuringTime));
    }

    /// <summary>The start effect would give the watch away, so it shows only with the catch.</summary>
    public override void PlayStartFx(bool bVimor) => base.PlayStartFx(bVimor && state.behaviour == charBehavID);

    public override void OnAnimEnd(string animState)
    {
        Clear();
        _ = server ? DribbleOrRunOn() : DefaultAnimEnd(animState);
    }

    /// <summary>Where the hands take the ball.</summary>
    public Vector3 GetBallInPosition()
        => interceptBallPos ?? VectorEx.LocalToWorldPoint(
            state.position.OrZero(), state.yaw, AnimEvent(anim, CharAnimEvents.ballIn)?.ballPosition ?? Vector3.Zero);

    /// <summary>Ends the watch.</summary>
    public void Clear()
    {
        character.pendingBehaviourInTime.behaviour = ID.None;
        character.pendingBehaviourInTime.duringTime = 0;
        character.effect.OrNull()?.Stop(WatchEffect);
    }

    protected override void OnDisabled()
    {
        interceptBallPos = null;
        if (character != null)
        {
            Clear();
        }
    }

    private void StartIntercept()
    {
        if (server && vimorInput)
        {
            DisableVimorInputForSeconds(VimorDuringTime);
            skill.SendPendingBehaviourPacket(charBehavID);
        }
        else if (server)
        {
            Catch();
        }
    }

    private void Catch()
    {
        Clear();
        BeginClip(position.YZero(), YawTo(ball.position), anim);

        // Online the prediction ends in his hands, so he must have turned to the ball by now.
        interceptBallPos = ball.PredictPosition(GameTime.local + ball.state.duration, false);
        Announce();
        DisableInputForSeconds(GetAnimLength(anim));
        PlayStartFx(true);
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }
    }

    private IEnumerator PendingEnd(float endTime)
    {
        while (!character.IsAttackTeam() && GameTime.local < endTime)
        {
            yield return null;
        }

        Clear();
    }

    private IEnumerator DelayedOwnedBallReq()
    {
        yield return Wait.Seconds(CatchDelay);
        ball.SendOwnBallRequest(charID, GameTime.local, charBehavID);
    }
}
