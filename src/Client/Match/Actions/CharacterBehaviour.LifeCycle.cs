using System.Collections;
using Sideline;

namespace Zanra;

/// <content>How an action begins, goes on and ends.</content>
public abstract partial class CharacterBehaviour
{
    /// <summary>Whether the action may start now; the character's skill component asks after its own checks.</summary>
    public abstract bool CanBehaviour();

    /// <summary>Plays the action where this client decides everything, and has it resolved.</summary>
    public abstract void ProcessSingleBehaviour();

    /// <summary>Plays the action where a match server decides.</summary>
    public abstract void ProcessMultiBehaviour();

    /// <summary>Prepares the action for its character; also called again when the character is equipped anew.</summary>
    public virtual bool Initialize()
    {
        if (clips.Items.Length > 0)
        {
            SetAnimationInventory();
        }

        areaPresetStruct = new AreaPresetStruct(charBehavID);
        _fsmCollider = FSMColliderFactory.Create(this, character);
        return true;
    }

    /// <summary>
    /// Runs beside the action from the moment it becomes current. It goes on to its end when the action is left.
    /// </summary>
    public virtual IEnumerator OnEnableCoroutine()
    {
        yield break;
    }

    /// <summary>Begins an action that the authority has already decided.</summary>
    public virtual void StartAction()
    {
    }

    /// <summary>
    /// The character has entered this action, whoever has decided that, on this or another machine: what everybody is to
    /// hear of it belongs here. Going on with it says nothing new.
    /// </summary>
    public virtual void OnBegun()
    {
    }

    public virtual void PlayStartFx(bool bVimor)
    {
        if (bVimor)
        {
            character.effect.PlayFor(charBehavID, "fx_vimor_start");
        }
    }

    /// <summary>
    /// The animation has ended. The base celebrates a pending goal, or returns to holding the ball or running.
    /// </summary>
    public virtual void OnAnimEnd(string animState)
    {
        if (!CeremonyOnAnimEnd())
        {
            DefaultAnimEnd(animState);
        }
    }

    /// <summary>Plays the action. Where this client decides everything the gauge has been charged already.</summary>
    public void ProcessBehaviour()
    {
        if (GameModeHelper.singlePlay)
        {
            ProcessSingleBehaviour();
        }
        else
        {
            ProcessMultiBehaviour();
            skill.vimor?.Consume(charBehavID);
        }
    }

    /// <summary>Has the character apply its state and, unless told not to, send it.</summary>
    public void NotifyStateChanged(bool dontNotify = false) => character.NotifyStateChanged(dontNotify);

    public void ChangeCharacterBehavior(ID behaviour) => character.ChangeCharacterBehavior(behaviour);

    /// <summary>Plays another animation within the same action. Nothing is sent.</summary>
    public void ChangeMotionstateOnly(string motionstateName)
    {
        state.time = GameTime.local;
        state.motionstate = motionstateName;
        animator.OnCharacterStateChanged(state);
    }

    public bool CeremonyOnAnimEnd()
    {
        if (!server || charBehavID == ID.Ceremony || !bPlayCeremonyOnAnimEnd)
        {
            return false;
        }

        bPlayCeremonyOnAnimEnd = false;
        return skill.ProcessZanraTransition(ID.Ceremony);
    }

    public bool DefaultAnimEnd(string animState) => FinishClip() && KeepOrRunOn();

    /// <summary>Lets the camera come back from a special move, and answers whether the clip is over for good.</summary>
    protected bool FinishClip()
    {
        if (skill.IsVimorSkill(charBehavID) && ArcadeTargetInfo.cameraMovement is { fadeCoroutine: not null } camera)
        {
            camera.StartFadeOut();
        }

        return !animator.loop;
    }

    /// <summary>A goal of this character counts: it celebrates now, or when the scoring animation has ended.</summary>
    public bool Ceremony()
    {
        if (!server || charBehavID == ID.Ceremony)
        {
            return false;
        }

        bPlayCeremonyOnAnimEnd = ball.state.charBehaviour == state.behaviour;
        return !bPlayCeremonyOnAnimEnd && skill.ProcessZanraTransition(ID.Ceremony);
    }

    public bool IsDoingCeremony() => state.behaviour == ID.Ceremony;

    /// <summary>For actions that ask every frame: ends the action once its animation must have ended.</summary>
    public bool AnimationOver()
    {
        string name = string.IsNullOrEmpty(state.motionstate) ? state.charanim : state.motionstate;
        if (string.IsNullOrEmpty(name) || CharacterAnimation.Find(table.bodyShape, name)?.clip is not { } clip
            || GameTime.local < clip.Length + state.time + Define.ANIMATION_OVER_TIME_OFFSET)
        {
            return false;
        }

        OnAnimEnd(name);
        return true;
    }
}
