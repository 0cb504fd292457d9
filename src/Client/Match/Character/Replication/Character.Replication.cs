using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Telling everybody what the player does: his components, the match, and the authority.</content>
public sealed partial class Character
{
    /// <summary>
    /// The record in <see cref="state"/> is new or changed: tells everybody, and sends it unless told not to.
    /// </summary>
    public void NotifyStateChanged(bool dontNotify)
    {
        if (IsStaleReturnToMove())
        {
            return;
        }

        CharacterState state = this.state;
        if (server)
        {
            Known.Note(state.behaviour, state.motionstate);
        }
        else
        {
            skill.OrNull()?.ProcessZanraStartActon(state);
        }

        Hud?.plays.skillName?.OnCharacterStateChanged(state, this);
        m_bStateChanged = true;
        if (GetZanraBehaviour(state.behaviour) is not { } action)
        {
            return;
        }

        StretchRootMotion(state, action);
        if (!server && state.behaviour == ID.Rebound && AnimEvent(state.motionstate, CharAnimEvents.ballIn) is { } ballIn)
        {
            m_fBallInTime = ballIn.time;
            m_fRealBallInTime = GameTime.local + ballIn.time;
        }

        if (GameModeHelper.singlePlay && !ReplayManager.isHighlightMode)
        {
            StopShaderCoroutine();
        }

        TellCompanions(state);
        TellMatch(state);
        ChangeCharacterBehavior(state.behaviour);
        stateChangedDelegate?.Invoke(state);
        action.StartShootSmoother();
        SetLastSendBehaviourID(state.behaviour);
        if (dontNotify)
        {
            m_bStateChanged = false;
            _toldAction = ID.None;
        }
        else
        {
            SendCharacterStateIfNeeded(true);
        }

        lastBehav = state.behaviour;
    }

    /// <summary>
    /// In a network match the ball's new owner and the dribbler are told by the authority when they run free again; a
    /// move that this client begins by itself would only make them stumble.
    /// </summary>
    private bool IsStaleReturnToMove()
    {
        if (state.behaviour != ID.CharacterMove || GameManager.Instance is { endsDribbles: true })
        {
            return false;
        }

        bool isNetworkPlay = !GameModeHelper.singlePlay && !GameModeHelper.isNotMainMode
            && !ReplayManager.isReplayingMode;
        if (m_OldBehaviorID == ID.Receive)
        {
            if (isNetworkPlay && !m_bReceiveFail)
            {
                return true;
            }

            m_bReceiveFail = false;
            return false;
        }

        return m_OldBehaviorID == ID.Dribble && isNetworkPlay;
    }

    private void StretchRootMotion(CharacterState state, CharacterBehaviour action)
    {
        if (state.behaviour is ID.TipIn or ID.TabDunk or ID.VimorDash or ID.VimorVolleyballBlocking or ID.TollanDrill
            or ID.VimorChargeRebound)
        {
            return;
        }

        // A recorded state has its scale already, worked out from a ball and ratings that a replay lacks.
        if (!_manual && (!server || action.recalculateScale || state.resended))
        {
            state.rootAnimScale = action.GetRootAnimScale();
        }
    }

    private void TellCompanions(CharacterState state)
    {
        positioner.OrNull()?.OnCharacterStateChanged(state);
        animator.OrNull()?.OnCharacterStateChanged(state);
        sound.OrNull()?.OnCharacterStateChanged(state);
        skill.OrNull()?.OnCharacterStateChanged(state);
        helper.OrNull()?.OnCharStateChanged(state);
        foreach (AccessoryItem accessory in m_accessoryItemList)
        {
            accessory.OnCharacterStatChanged(state);
        }
    }

    private void TellMatch(CharacterState state)
    {
        GameManager.Instance?.npcController.OrNull()?.OnCharacterStateChanged(state, this);
        Cheerleaders?.OnCharacterStateChanged(state, this);
        ShowCallForBall(state);
        bool isUser = this == user;
        if (isUser && GameModeHelper.isTraining)
        {
            TrainingManager.Instance?.OnCharacterStateChanged(prevState, state);
        }

        if (isUser && !IsObserving && !ReplayManager.isHighlightMode)
        {
            CameraManager.Instance?.OnCharacterStateChanged(state);
        }

        ReplayManager.Instance?.OnCharacterStateChanged(this);
        AIManager.Instance?.OnCharacterStateChanged(this, lastBehav);
    }

    private void ShowCallForBall(CharacterState state)
    {
        if (Known.CallsForBall && GameState?.behaviour != GameBehaviour.ID.MatchResult && user is { } me && me.team == team)
        {
            Hud?.plays.emoticon?.SetEmoticon(this, "", true);
        }
    }
}
