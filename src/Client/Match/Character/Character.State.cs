using Sideline;

namespace Zanra;

/// <content>The records of what the player does, did and is going to do.</content>
public sealed partial class Character
{
    /// <summary>Scripts may have records copied field by field instead of cloned.</summary>
    public static bool prevStateUseHelper;

    public static bool futureStateUseHelper;

    /// <summary>What every machine knows of the player.</summary>
    public KnownFacts Known => field ??= new(this);

    /// <summary>For scripts, as are the next two.</summary>
    public bool m_bRightHand => Known.IsRightHanded;

    public bool m_bIsNoMoveStepBack => screener is not null;

    public uint m_uScreenStepBackTargetID => screener?.charID ?? Define.DEFAULT_SCREEN_TARGET_UID;

    /// <summary>What has arrived for a replica since its last frame, in order of arrival.</summary>
    public readonly List<CharacterState> receivedStates = [];

    /// <summary>A change that has been announced here and not sent yet.</summary>
    public bool m_bStateChanged;

    /// <summary>When a state was last sent, in played time.</summary>
    public float lastSyncTime;

    public bool m_bOwnedCheck;
    public float m_fLastBoundBallCheckTime;
    public float m_fLastKeepCheckTime;

    /// <summary>The action of the last announced state, as the skills saw it.</summary>
    public CharacterBehaviour.ID m_OldBehaviorID;

    public float m_fNetworkLatency;
    public float m_fShootRate;

    /// <summary>The authority has rolled the state back; the next frame's movement is skipped.</summary>
    public bool isStateBak;

    /// <summary>The animation inventory takes over the received record's category.</summary>
    public bool m_bReCalc;

    public bool m_bReconDestSet;

    /// <summary>A shot waits until the replica has walked to its spot.</summary>
    public bool m_bReserveMove;

    private CharacterState? _state;
    private CharacterState? _prevState;
    private CharacterState? _futurestate;

    /// <summary>The action that the previous change led to.</summary>
    public CharacterBehaviour.ID lastBehav { get; set; }

    /// <summary>What the player does now. Setting it keeps a copy of the record that it replaces.</summary>
    public CharacterState state
    {
        get => _state ??= StandingState();
        set
        {
            prevState = state;
            _state = value;
        }
    }

    /// <summary>The record before the last change; the current one while there was none.</summary>
    public CharacterState prevState
    {
        get => Recall(ref _prevState, prevStateUseHelper);
        set => Keep(ref _prevState, value, prevStateUseHelper);
    }

    /// <summary>The record that a reserved move is going to apply.</summary>
    public CharacterState futurestate
    {
        get => Recall(ref _futurestate, futureStateUseHelper);
        set => Keep(ref _futurestate, value, futureStateUseHelper);
    }

    private CharacterState StandingState()
    {
        CharacterState standing = new()
        {
            behaviour = CharacterBehaviour.ID.CharacterMove,
            position = position,
            velocity = new Vec3(),
            targetVelocity = new Vec3(),
            motionstate = "Move",
            collision = true,
        };
        standing.Initialize();
        return standing;
    }

    private CharacterState Recall(ref CharacterState? kept, bool useHelper)
        => kept ?? (useHelper ? state : kept = state);

    private static void Keep(ref CharacterState? kept, CharacterState value, bool useHelper)
    {
        if (useHelper)
        {
            CharacterState.Copy(value, kept ??= new CharacterState());
        }
        else
        {
            kept = value.Clone();
        }
    }
}
