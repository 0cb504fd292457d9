using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>What is seen and heard of the ball.</content>
public sealed partial class Ball
{
    /// <summary>Told the name of everything that happens on a recorded flight.</summary>
    public static Action<string>? onAnimEvent;

    /// <summary>Where the ball was in the last frame.</summary>
    public Vector3 lastPos;

    /// <summary>A ball that falls below this height has bounced, for the ear.</summary>
    public float bounceHeight = 0.3f;

    /// <summary>The sounds of a dribbled ball.</summary>
    public string[] clipNames = [];

    /// <summary>The ball as it is drawn.</summary>
    public SceneObject? model;

    public Figure? meshRenderer;
    public SoundSource? audioSource;
    public BallEffectController? ballEffectController { get => field.OrNull(); set; }
    public InGameBallTrail? m_ballTrail { get => field.OrNull(); set; }
    public FlashEffect? flashEffect { get => field.OrNull(); set; }

    /// <summary>Counts the shot fakes of the ball's owner.</summary>
    [SetByCode] public CountingMachine countingMachine = null!;

    [SetByCode] public PredictPath predictPath = null!;

    private const float BallFlash = 1f;
    private const float OwnerFlash = 0.3f;

    /// <summary>What the advice bubble says about a missed shot.</summary>
    private const int MissedThree = 101;
    private const int MissedUnmarked = 300;
    private const int MissedMarked = 301;
    private const int MissedMarkedSpecial = 303;

    /// <summary>Hears what happens on the ball's recorded flight, in the frame in which it does.</summary>
    public void OnAnimEvent(string evt)
    {
        m_ballTrail?.OnBallAnimEvent(evt);
        onAnimEvent?.Invoke(evt);
        switch (evt)
        {
            case BallAnimation.Event.RimCollision:
                OnRimHit();
                break;
            case BallAnimation.Event.Alleyoop or BallAnimation.Event.Rebound:
                FlashEffect();
                break;
            case BallAnimation.Event.BackboardCollision:
                Sound.Play(state.threePoint ? "backboard_far" : "backboard_near", audioSource);
                break;
            case BallAnimation.Event.GoalIn:
                OnGoal();
                break;
            case BallAnimation.Event.DisappearStart:
                EnableMeshRenderer(false);
                break;
            case BallAnimation.Event.DisappearEnd:
                EnableMeshRenderer(true);
                break;
        }
    }

    /// <summary>Has the ball flash up, but not in a highlight.</summary>
    public void FlashEffect()
    {
        if (!ReplayManager.isHighlightMode)
        {
            flashEffect = flashEffect.OrNull() ?? Get<FlashEffect>();
            flashEffect?.StartFlash(BallFlash);
        }
    }

    public void EndFlashEffect(bool immediately) => flashEffect.OrNull()?.EndFlash(immediately);

    public void EndEffects(bool immediately)
    {
        EndFlashEffect(immediately);
        m_ballTrail?.ShowTrail(false, -1);
    }

    /// <summary>Shows or hides the ball.</summary>
    public void EnableMeshRenderer(bool value)
    {
        if (meshRenderer != null)
        {
            meshRenderer.Enabled = value;
        }
    }

    /// <summary>Shows a receiver for how long a nice pass makes his shot better.</summary>
    public void PlayNicePassEffect()
    {
        const string Marker = "uiState_nicePass";
        if (!state.nicePass || state.charBehaviour == CharacterBehaviour.ID.DefstancePickup
            || owner is not { } receiver)
        {
            return;
        }

        receiver.m_fNicePassDuration = state.nicepassTime;
        receiver.effect.Stop(Marker);
        receiver.effect.Play(Marker)?.GetInChildren<UISliderAnimation>()?.Play(receiver.m_fNicePassDuration);
        GameManager.Current.npcController.mcu.PlaySound("NicePass", MCU.Voice.Type.Null);
    }

    /// <summary>Shows over a shooter that he is marked or wide open, when his animation says so.</summary>
    public void OnAffected(bool isMarked, bool isWideOpen, uint charID)
    {
        if (!(isMarked || isWideOpen) || Character.GetByID(charID) is not { } shooter
            || shooter.CurAnimEvent(CharAnimEvents.NO_MARK_EFFECT) is not { } moment)
        {
            return;
        }

        float delay = MathF.Max(0, shooter.state.time + moment.time - GameTime.local);
        if (isMarked)
        {
            shooter.effect.StartMark(delay);
        }
        else
        {
            shooter.effect.StartWideOpen(delay);
        }
    }

    private void CreatePresentation()
    {
        lastPos = position;
        audioSource = Get<SoundSource>();
        ballEffectController = Get<BallEffectController>();
        m_ballTrail = Get<InGameBallTrail>();
        flashEffect = Get<FlashEffect>();
        countingMachine = Get<CountingMachine>()!;
        predictPath = Get<PredictPath>()!;
        meshRenderer = model?.GetInChildren<Figure>(inactiveToo: true);
        m_ballTrail?.InitializeTrailEffects();
    }

    private void OnRimHit()
    {
        GameManager match = GameManager.Current;
        if (match.isSlowMotionEnabled)
        {
            ShootBallControl.EndSlowMotion();
        }

        Sound.Play("rimhit", Stage.Current.rimAudioSource);
        if (state.goalIn)
        {
            return;
        }

        SetLastPass(null);
        if (state.IsLob())
        {
            return;
        }

        bool isSpecial = Character.GetByID(state.charID)?.skill.vimor?.IsVimor(state.charBehaviour) == true;
        int advice = state.charBehaviour == CharacterBehaviour.ID.FailedShoot ? UIPlayHelper.Barred
            : state.marked && isSpecial ? MissedMarkedSpecial
            : state.threePoint ? MissedThree
            : state.marked ? MissedMarked
            : MissedUnmarked;
        match.ui.OrNull()?.plays.playHelper?.Show(state.charID, UIPlayHelper.Category.Shoot, advice);
    }

    private void OnGoal()
    {
        Sound.Play(SwishSound(), Stage.Current.netAudioSource);
        if (GameModeHelper.decides && lastOwner is { } shooter)
        {
            shooter.stat.CloseStreaks(scored: true);
        }
    }

    private string SwishSound() => state switch
    {
        { threePoint: true } => "swish_3point",
        { charBehaviour: CharacterBehaviour.ID.VimorMeteorJam or CharacterBehaviour.ID.VimorSkyDunk } => "metoer_shot",
        _ => "swish",
    };

    /// <summary>Lets the ball be heard when it has come down since the last frame.</summary>
    private void PlayBounce()
    {
        if (lastPos.Y > bounceHeight && position.Y <= bounceHeight)
        {
            PlayBounceSound();
        }
    }

    private void PlayBounceSound()
    {
        if (state.behaviour != BallBehaviour.ID.OWNED)
        {
            Sound.Play(Stage.Current.looseBounce, audioSource);
            return;
        }

        string[] names = Stage.Current.bounces is { Length: > 0 } floor ? floor : clipNames;
        if (names.Length == 0)
        {
            Sound.Play("bound_dribble", audioSource);
        }
        else if (Viewer.Watched is { } watched || !GameManager.Current.m_bMyObserverMode)
        {
            string clip = names[Chance.Show.Range(0, names.Length)];
            Sound.Play(clip, audioSource, owner is { } dribbler && Viewer.Watches(dribbler));
        }
    }
}
