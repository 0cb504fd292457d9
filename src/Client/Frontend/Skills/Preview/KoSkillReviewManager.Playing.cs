/*
 * Runs the preview as an endless loop: PlayCharacterSkillAnim sets up one play and starts
 * OnReplayAnim, which waits for clip and flight and then calls it again. Meanwhile OnFrame moves
 * the camera, carries the fire along the clip's path and drives the ball. Both sides meet in
 * shared fields: ballOutTime tells Fly when to let go, and ballAnim is null while the ball is in
 * the hand. ShowSkill has to fill skillAnim, charAnim and the models before a play can start.
 */
using System.Collections;
using System.Numerics;
using Sideline;
using static SkillReviewDatas;

/// <content>One play after the other, the ball and the camera.</content>
public sealed partial class KoSkillReviewManager
{
    private const string LoneAlleyoop = "oneman_alleyoop_dunk";
    private const string Stance = "defenseex_normal";
    private const string Standing = "Move";
    private const string Dribbling = "dribble_relax_rhand";
    private const float BlendSeconds = 0.1f;
    private const float RestBlendSeconds = 0.2f;
    private const float SecondsBetweenPlaces = 1.1f;
    private const float BounceHeight = 0.3f;

    private Routine? _replay;
    private double _began;

    /// <summary>When he gets the ball, for what begins without it.</summary>
    private double _ballInTime;
    /// <summary>
    /// The flight under way. Fly sets it at the release and the next play clears it, so null also
    /// tells the sounds and the resting motion that he still holds the ball.
    /// </summary>
    private KoBallAnim? ballAnim;

    /// <summary>When the ball leaves the hand.</summary>
    private double ballOutTime = double.PositiveInfinity;
    private Vector3 ballStartPosition;
    private int ballEventIndex;
    private bool playingBallSound;
    private bool moveCamera;
    private int currentCamera;

    /// <summary>How far the camera is on its way, from 0 to 1.</summary>
    private float deltaTime;

    /// <summary>Where the ball was in the last frame.</summary>
    public Vector3 lastBallPos { get; private set; }

    /// <summary>
    /// Wraps around: with three places, 0 follows 2.
    /// </summary>
    private int NextCamera => (currentCamera + 1) % camTram.Count;

    /// <summary>He needs no ball for what he does without it.</summary>
    private bool HasBall => skillAnim is not { type: AnimationType.CrowdControl };

    /// <summary>Plays the skill once, and then again.</summary>
    public void PlayCharacterSkillAnim()
    {
        // A play can be asked for while another runs, so the old routine ends first; otherwise two
        // would restart the skill in turn.
        _replay?.Stop();
        skillControl.StopSimulateCmd();
        (ballEventIndex, ballAnim, ballOutTime) = (0, null, double.PositiveInfinity);
        if (ball != null)
        {
            // The last flight took the ball off the body. It goes back under the hand first,
            // because Reset then places it relative to that bone.
            ball.MoveUnder(charModel.OrNull()?.Find(BallBone));
            ball.Transform.Reset();
        }

        // A skill without a preview ends here, after the clean-up, so nothing of the last play
        // goes on.
        if (skillAnim is not { clipName.Length: > 0 } motion || charModel == null || charAnim?.clip is not { } clip)
        {
            return;
        }

        float delay = 0;
        if (ReleaseOf(charAnim) is { } release)
        {
            ballOutTime = Time.Now + release.time;
            // How long to wait after the clip for the flight; 0 when nothing flies.
            delay = preLoadBallAnim is null ? 0 : MathF.Max(clip.Length, preLoadBallAnim.duration);
        }

        _began = Time.Now;
        _ballInTime = _began + (charAnim.FindEvent("ball_in")?.time ?? 0);
        modelRoot!.Position = GetModelPosition(preLoadBallAnim, charAnim);
        if (clip.Name == LoneAlleyoop && preLoadBallAnim is { } flight)
        {
            // For this clip the body is placed by where it is at 0.8 seconds, not at its release
            // event.
            const float Throw = 0.8f;
            modelRoot.Position = KoVectorEx.Y_Zero(flight.startPosition)
                + KoVectorEx.Y_Zero(charAnim.GetRootPosition(0) - charAnim.GetRootPosition(Throw));
        }

        Places.Position = new Vector3(0, 0, modelRoot.Position.Z);

        // Who guards the ball has his back to the rim.
        modelRoot.LocalAngles = new Vector3(0, motion.clipName == Stance ? 180 : 0, 0);
        charModel.Transform.Reset();
        // While the clip plays, the object stays put and only the body moves, so OnFrame has to
        // ask the clip where he is.
        charModel.RootMotion = false;
        charModel.CrossFadeInFixedTime(motion.clipName, BlendSeconds);
        vimorEffect.OrNull()?.Active = true;
        playingBallSound = true;
        skillControl.StartSimulateCmd(motion.cmds);
        _replay = Run(OnReplayAnim(clip.Loops ? motion.animLength : clip.Length, delay, motion.animLength));
    }

    /// <summary>Takes the camera to its next place.</summary>
    public void OnCameraAnim()
    {
        if (camTram.Count > 0)
        {
            // A call during a move skips to its end: on the way from place 0 to 1, the camera
            // jumps to 1 and sets out for 2. At rest it starts from where it is.
            currentCamera = moveCamera ? NextCamera : currentCamera;
            (moveCamera, deltaTime) = (true, 0);
        }
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (modelRoot is null)
        {
            return;
        }

        MoveCamera();

        // The clip carries him away from his object, and the fire burns where he is.
        vimorEffect.OrNull()?.Transform.LocalPosition = charAnim?.GetRootPosition((float)(Time.Now - _began)) ?? default;
        if (ball != null)
        {
            ball.Active = HasBall && Time.Now >= _ballInTime;
            // Fly comes before the net and the sounds, since both go by the ball's place in this
            // frame.
            Fly(ball);
            KoSkillReviewStage.instance?.Net.Feel(ball.Transform.Position, Vector3.Zero);
            HearBounces(ball.Transform.Position);
        }
    }

    private IEnumerator OnReplayAnim(float clipTime, float delay, float maxTime)
    {
        yield return Wait.Seconds(MathF.Min(clipTime, maxTime));
        // The motion's length caps the play but doesn't stretch it. A clip of 2 seconds with a
        // delay of 3 rests for 3 if the cap is 6, for 2 if it is 4, and not at all if it is 1.5,
        // which cuts the clip itself short.
        float rest = clipTime + delay < maxTime ? delay : MathF.Max(maxTime - clipTime, 0);
        if (rest > 0)
        {
            // The clip may have carried him away from his object, which now follows him.
            charModel!.Transform.LocalPosition = charAnim!.GetRootPosition(clipTime);
            charModel.Transform.LocalRotation = charAnim.GetRootRotation(clipTime);
            charModel.RootMotion = true;
            charModel.CrossFadeInFixedTime(HasBall && ballAnim is null ? Dribbling : Standing, RestBlendSeconds);
            yield return Wait.Seconds(rest);
            playingBallSound = false;
        }

        vimorEffect.OrNull()?.Active = false;
        yield return null;
        // This stops the very routine that calls it and starts a new one, so it has to stay the
        // last step.
        PlayCharacterSkillAnim();
    }

    private void MoveCamera()
    {
        (Transform from, Transform to) = (camTram[currentCamera], camTram[NextCamera]);
        // At rest the share is 0, yet the position is still set in every frame, so the camera
        // follows when its places move.
        deltaTime = moveCamera ? MathF.Min(deltaTime + (Time.Delta / SecondsBetweenPlaces), 1) : 0;
        mainCamera!.Transform.Position = Vector3.Lerp(from.Position, to.Position, deltaTime);
        mainCamera.Transform.Rotation = Quaternion.Slerp(from.Rotation, to.Rotation, deltaTime);
        if (deltaTime >= 1)
        {
            (moveCamera, currentCamera) = (false, NextCamera);
        }
    }

    private void Fly(SceneObject thrown)
    {
        if (ballAnim is null)
        {
            if (Time.Now < ballOutTime || preLoadBallAnim is null)
            {
                return;
            }

            (ballAnim, ballStartPosition) = (preLoadBallAnim, thrown.Transform.Position);
            thrown.MoveUnder(null, keepPlace: true);
        }

        float elapsed = (float)(Time.Now - ballOutTime);
        // After its flight the ball stays where it came to lie until the next play fetches it.
        if (elapsed > ballAnim.duration)
        {
            return;
        }

        Vector3 rim = targetRim!.Position;
        thrown.Transform.Position = ballAnim.goalIn
            ? ballAnim.GetShootBallPosition(elapsed, ballStartPosition, rim)
            : ballAnim.GetShootBallPosition(elapsed, ballStartPosition);
        thrown.Transform.Rotation = Quaternion.Normalize(
            ballAnim.GetShootBallRotation(elapsed, ballStartPosition, rim));
        // Takes at most one event a frame, in list order; the index keeps a sound from being
        // repeated in later frames.
        if (ballAnim.events.ElementAtOrDefault(ballEventIndex) is { } moment && moment.time <= elapsed)
        {
            ballEventIndex++;
            string? sound = moment.name switch { "RimCollision" => "rimhit", "GoalIn" => "swish", _ => null };
            if (sound is not null)
            {
                _sounds.OrNull()?.Play(sound, playOver: true);
            }
        }
    }

    private void HearBounces(Vector3 place)
    {
        // Only the way down through the height counts: from 0.35 to 0.28 sounds, from 0.28 to 0.2
        // doesn't.
        if (playingBallSound && HasBall && lastBallPos.Y > BounceHeight && place.Y <= BounceHeight)
        {
            _sounds.OrNull()?.Play(ballAnim is null ? "bound_dribble" : "bound_loose", playOver: true);
        }

        lastBallPos = place;
    }
}
