using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The dunk of a ball holder who runs at the rim, from one of three distances. Until the "cancel" event of its
/// animation it can become a layup or a pass.
/// </summary>
public partial class Dunk : CharacterBehaviour
{
    /// <summary>Seconds after the dunk's end in which its goal is still celebrated.</summary>
    public const float MAX_DELAY = 0.05f;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.cancel, CharAnimEvents.ballOut],
        Items =
        [
            new("dunk_twohand", nameof(Type.Neardunk)),
            new("dunk_windmill", nameof(Type.Middunk)),
            new("dunk_farBasic", nameof(Type.Fardunk)),
        ],
    };

    public bool isAnimationClipFixed;

    /// <summary>It is too late for another fake.</summary>
    public bool passDunkFake;

    /// <summary>The shoot button asked for a layup.</summary>
    public bool readyDunkLayup;

    /// <summary>The pass button asked for a pass.</summary>
    public bool readyDunkPass;

    public FixedAnimation fixedAnimation;
    public Type currentType;

    /// <summary>The player feels his goal in his hands.</summary>
    public bool dunkSuccessEffect;

    public bool goalIn;
    public Cheat cheat;

    /// <summary>The distance from the rim. The animations' categories bear these names.</summary>
    public enum Type
    {
        Neardunk = 0,
        Middunk = 1,
        Fardunk = 2,
    }

    /// <summary>For testing: how every dunk ends.</summary>
    public enum Cheat
    {
        None = 0,
        Fail = 1,
        Success = 2,
    }

    /// <summary>The one animation that somebody imposed, and its category.</summary>
    public struct FixedAnimation
    {
        public string type;
        public string animationClipName;
    }

    public override ID charBehavID => ID.Dunk;

    public override ActionClips clips => s_clips;

    public override void SetAnimationInventory(bool reset = false)
    {
        if (reset || !hasInventory)
        {
            FillInventory(
                isAnimationClipFixed
                    ? new() { Items = [new(fixedAnimation.animationClipName, fixedAnimation.type)] }
                    : clips);
        }
    }

    /// <summary>
    /// Lets the character dunk in one way only, from its distance, once the inventory is filled again.
    /// </summary>
    public void FixAnimationClip(string type, string animationClipName)
    {
        isAnimationClipFixed = true;
        fixedAnimation = new FixedAnimation { type = type, animationClipName = animationClipName };
        animationInventory.SetCategory(type);
    }

    public override float farthestStart
        => areaPresetStruct.isInitialized ? base.farthestStart : Define.RANGE_FAR_DUNK;

    public override bool CanBehaviour()
    {
        if (GameModeHelper.isTraining && character != Character.user)
        {
            return true;
        }

        if (gameManager.state.behaviour == GameBehaviour.ID.BallClear || !CanDunk(ref currentType))
        {
            return false;
        }

        animationInventory.SetCategory(TypeToStringLower(currentType));
        if (server)
        {
            character.m_fEndDunkTime = 0;
        }

        return true;
    }

    /// <summary>
    /// Whether the character runs at the rim from a place where he has a dunk, and from which distance.
    /// </summary>
    public bool CanDunk(ref Type type)
    {
        float distance = distanceBetweenCharacterAndRim;
        if (moveInput.LengthSquared() < 0.1f || Stage.Current.IsInsideBottomZone(distance)
            || !IsInFrontOfRim(Define.CAN_DUNK_TORIM_ANGLE))
        {
            return false;
        }

        type = distance <= Define.RANGE_NEAR_DUNK ? Type.Neardunk
            : distance <= Define.RANGE_MIDDLE_DUNK ? Type.Middunk
            : Type.Fardunk;
        return distance <= Define.RANGE_FAR_DUNK && animationInventory.Contains(TypeToStringLower(type));
    }

    /// <summary>How readily the character dunks from here, in percent.</summary>
    public override float GetInvokePercent()
    {
        if (IsTaught() || skill.CanZanraBehaviour(ID.DirectDunk) || skill.CanZanraBehaviour(ID.DirectNearDunk))
        {
            return 100;
        }

        float distance = distanceBetweenCharacterAndRim;
        return distance <= Define.RANGE_NEAR_DUNK ? stat.basic.neardunkinvoke
            : distance <= Define.RANGE_MIDDLE_DUNK ? stat.basic.middledunkinvoke
            : distance <= Define.RANGE_FAR_DUNK ? stat.basic.fardunkinvoke
            : 0;
    }

    public override float CalculateProbability()
    {
        float percent = stat.GetShootPercent(ID.Dunk, 0, 0);
        bool isCertain = character.helper.synergy?.ContainsMentorBehaviour(MentorBehaviour.ID.Synergy_Certitude)
            == true;
        return isCertain ? MathF.Max(percent, Define.DUNK_SYNERGY_PROB_MIN) : percent;
    }

    public override float GetTime() => GameTime.local;

    public override Vec3? GetRootAnimScale()
        => animationInventory.CalcScaleValue(rim.Position, new Vector3(2), AnimationInventory.ScaleOption.YZ, true);

    public override void OnCircleInputChanged(bool _shootInput) => readyDunkLayup |= TakeFake(_shootInput);

    public override void OnCrossInputChanged(bool _passInput) => readyDunkPass |= TakeFake(_passInput);

    public override void OnAnimEvent(string evt)
    {
        if (!server)
        {
            return;
        }

        if (evt == CharAnimEvents.cancel)
        {
            passDunkFake = true;
            _ = (readyDunkLayup && HandOver(ID.DunkFakeLayup)) || (readyDunkPass && HandOver(ID.DunkFakePass));
        }
        else if (evt == CharAnimEvents.ballOut && dunkSuccessEffect)
        {
            ShakeHands();
        }
    }

    public override void OnCancelation()
    {
        if (server)
        {
            CancelShot();
        }
    }

    public override void OnAnimEnd(string animState)
    {
        if (!server)
        {
            DefaultAnimEnd(animState);
            return;
        }

        character.m_fEndDunkTime = GameTime.local;
        if (!CeremonyOnAnimEnd())
        {
            Try(ID.CharacterMove);
        }
    }

    /// <summary>Whoever runs into the celebration falls back.</summary>
    public override void OnCharacterCollision(Character other)
    {
        if (server && IsDoingCeremony())
        {
            other.skill.ProcessZanraTransition(ID.Fallback);
        }
    }

    /// <summary>Nothing has followed the dunk yet: a goal is celebrated, otherwise the character runs on.</summary>
    protected override void OnFrame()
    {
        if (GameModeHelper.isTraining || !server || character.m_fEndDunkTime <= 0)
        {
            return;
        }

        bool isOver = GameTime.local - character.m_fEndDunkTime > MAX_DELAY;
        if (isOver || (ball.state.behaviour == BallBehaviour.ID.SHOOT && ball.state.goalIn))
        {
            character.m_fEndDunkTime = 0;
            Try(isOver ? ID.CharacterMove : ID.Ceremony);
        }
    }

    private static string TypeToStringLower(Type type) => type switch
    {
        Type.Neardunk => "neardunk",
        Type.Middunk => "middunk",
        _ => "fardunk",
    };

    private bool IsTaught()
    {
        GameManager match = GameManager.Current;
        return ownLesson is not null
            || (GameModeHelper.isTutorial && match.tutorialManager.OrNull()?.current?.charBehavID == ID.Dunk)
            || training?.trainingState
                is TrainingManager.State.Description or TrainingManager.State.AutoUse;
    }

    /// <summary>The first press counts, and only before the "cancel" event.</summary>
    private bool TakeFake(bool isPressed)
    {
        bool isTaken = isPressed && !passDunkFake;
        passDunkFake |= isTaken;
        return isTaken;
    }

    private bool HandOver(ID id)
    {
        if (!skill.CanZanraBehaviour(id))
        {
            return false;
        }

        OnCancelation();
        return Try(id);
    }
}
