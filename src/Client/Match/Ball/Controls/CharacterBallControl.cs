using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>A character holds the ball: it hangs on his hand and moves with his animation.</summary>
public sealed class CharacterBallControl : BallBehaviour
{
    /// <summary>Seconds that the ball takes into the hand from where it is caught.</summary>
    private const float TimeIntoHand = 0.1f;

    /// <summary>A ball farther from the hand than this, in metres, is not caught but put there.</summary>
    private const float LongestCatch = 2.2f;

    /// <summary>The same for a loose ball, which may have bounced on while the player bent down or dived.</summary>
    private const float LongestGrab = 3.5f;

    /// <summary>Metres a second that the ball does not exceed on its way into the hand.</summary>
    private const float FastestGlide = 9;

    private Vector3 _caughtAt;
    private float _glideTime;
    private float _gapLeft;

    public override ID ballBehavID => ID.OWNED;

    /// <summary>How much of its way from where it was caught into the hand the ball still has to go: 1 for all.</summary>
    public float wayIntoHand => _gapLeft;

    /// <summary>The character that the record in force gives the ball to.</summary>
    private static Character? Owner => Character.GetByID(state.charID);

    public override Vector3 GetPosition(BallState state, float time)
        => Character.GetByID(state.charID)?.positioner.PredictBallPosition(time) ?? ball.position;

    public override void ManualUpdate(float deltaTime) => GlideIntoHand(deltaTime);

    /// <summary>The first value for an action stays.</summary>
    public override void InitializeVimor(CharacterBehaviour.ID characterBehaviourID, float value)
        => isVimorInitialized |= vimorDictionary.TryAdd(characterBehaviourID, value);

    /// <summary>Lets the device answer a catch of the player who is watched.</summary>
    public override void Vibrate(int intensity)
    {
        if (Owner is not { } owner)
        {
            return;
        }

        if (Viewer.Watched is { } watched && watched == owner)
        {
            VibrateForCatch(owner);
        }

        bool isTenacity = state.charBehaviour is CharacterBehaviour.ID.Tenacity
            or CharacterBehaviour.ID.DivingDunkTenacity;
        if (isTenacity && Viewer.IsUserOrObserved(Character.GetByID(state.passReceiver)))
        {
            base.Vibrate(1);
        }
    }

    /// <summary>Gives the receiver of a special pass his gain, and stuns the opponents round him.</summary>
    public void RestoreVimor()
    {
        if (!isVimorInitialized || ball.Find(ID.PASS) is not { } pass
            || !vimorDictionary.TryGetValue(pass.charBehaviour, out float gain)
            || Character.GetByID(pass.charID) is not { } passer
            || Owner is not { } receiver
            || passer.team != receiver.team)
        {
            return;
        }

        receiver.effect.Play(VimorPass.FX_RECEIVER_FILE_NAME);
        receiver.skill.vimor?.Restore(gain, false, true);
        if (GameModeHelper.decides)
        {
            StunOpponents(receiver);
        }
    }

    /// <summary>Has the announcer say how a character got the ball.</summary>
    public void PlayMCVoice(Character character)
    {
        CharacterBehaviour.ID action = character.state.behaviour;
        bool isTossed = gameManager.state.behaviour == GameBehaviour.ID.Jumpball;
        bool isCaughtAgain = isTossed && ball.prevState is { } before && Character.GetByID(before.charID) != null;
        bool isSpecial = character.skill.IsVimorSkill(action);
        if (!isCaughtAgain && (isSpecial || action != CharacterBehaviour.ID.OnemanAlleyoop))
        {
            // A special move was called as it began, mostly a moment ago.
            gameManager.npcController.mcu.PlaySoundMore(
                isSpecial ? "Vimor" : action.ToString(),
                MCU.Voice.Type.Null,
                isStopPlaying: !isSpecial,
                isIgnorePlaying: isSpecial);
        }
    }

    /// <summary>Notes for the receiver of a pass when it has reached him.</summary>
    public void SetReceiveTime()
    {
        if (ball.prevState is { behaviour: ID.PASS } pass && Owner is { } receiver
            && pass.passReceiver == receiver.charID)
        {
            receiver.skill.lastTimeBallReceived = (float)Time.Played;
        }
    }

    protected override void OnEnabled()
    {
        RestoreVimor();
        if (state.charBehaviour == CharacterBehaviour.ID.Pickup)
        {
            ball.SetLastPass(null);
        }

        ball.SetAssistDuration(state.charBehaviour, ID.OWNED, (float)Time.Played);
        if (Owner is not { } owner)
        {
            return;
        }

        ball.InterceptCooldownTime();
        _caughtAt = Transform.Position;
        if (owner.ballBone is { } hand)
        {
            Object.MoveUnder(hand.Object);
        }

        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalRotation = Quaternion.Identity;
        float gap = Vector3.Distance(_caughtAt, Transform.Position);
        bool isGrabbed = state.charBehaviour is CharacterBehaviour.ID.Pickup or CharacterBehaviour.ID.Divingcatch
            or CharacterBehaviour.ID.DivingSmash or CharacterBehaviour.ID.FastCatch;
        _gapLeft = gap < (isGrabbed ? LongestGrab : LongestCatch) ? 1 : 0;
        _glideTime = MathF.Max(TimeIntoHand, gap / FastestGlide);
        GlideIntoHand(0);
        TrainingEvents.Tell(
            BasicTrainingBehaviour.BasicTrainingEvents.OnPickup, TutorialBehaviour.TutorialEvent.OnPickup);
        ball.predictOwner = null;
        if (owner.state.behaviour is CharacterBehaviour.ID.Steal or CharacterBehaviour.ID.VimorDashSteal)
        {
            owner.effect.Play("uiState_still");
        }

        if (owner.state.behaviour != CharacterBehaviour.ID.Shoot)
        {
            PresentCatch(owner);
        }
    }

    protected override void OnFrame() => GlideIntoHand(Time.Delta);

    protected override void OnDisabled()
    {
        _gapLeft = 0;
        ReleaseFromHand();
    }

    private void GlideIntoHand(float deltaTime)
    {
        if (_gapLeft > 0)
        {
            _gapLeft = MathF.Max(0, _gapLeft - (deltaTime / _glideTime));
            Transform.LocalPosition = Vector3.Zero;

            // Not a fixed shift: the catch may have begun a move that has taken the hand elsewhere at once.
            Transform.Position = Vector3.Lerp(Transform.Position, _caughtAt, _gapLeft);
        }
    }

    private void PresentCatch(Character owner)
    {
        if (!Viewer.Watches(owner))
        {
            ball.ballEffectController?.Stop();
        }

        PlayMCVoice(owner);
        Vibrate(0);
        if (state.charBehaviour == CharacterBehaviour.ID.InterceptCatch)
        {
            owner.effect.OrNull()?.Play("uiState_intercept");
        }

        bool isSpecial = state.charBehaviour == CharacterBehaviour.ID.VimorPass;
        Sound.Play(isSpecial ? "Vimor_LandShockWave_small" : "grab", ball.audioSource);
        SetReceiveTime();
        if (state.charBehaviour == CharacterBehaviour.ID.DefstancePickup)
        {
            owner.skill.ProcessZanraTransition(CharacterBehaviour.ID.DefstancePickup, false);
        }
    }

    private void VibrateForCatch(Character owner)
    {
        switch (CharacterBehaviourEx.GetActionType(owner.state.behaviour))
        {
            case CharacterState.ActionType.Intercept or CharacterState.ActionType.Steal:
                base.Vibrate(0);
                break;
            case CharacterState.ActionType.Rebound:
                base.Vibrate(1);
                break;
        }
    }

    private static void StunOpponents(Character receiver)
    {
        GlobalTable.Row measures = receiver.stat.global;
        List<Character> near = receiver.stat.GetMarkingCharacters(
            receiver.Transform.Position, Vector3.Zero, 2 * measures.powerBoxoutAngle, measures.VimorPassStunRadius);
        foreach (Character character in near)
        {
            if (character.team != receiver.team && CharacterBehaviourEx.CanBeStunned(character.state.behaviour))
            {
                character.skill.GetZanraBehaviour<Stun>()?.StartStun(receiver, false, Stun.Mode.VimorPassStun, false);
            }
        }
    }
}
