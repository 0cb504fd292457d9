using System.Numerics;

namespace Zanra;

/// <content>What happens when the authority refuses an action or takes one back.</content>
public abstract partial class CharacterBehaviour
{
    /// <summary>Seconds without input after most refusals.</summary>
    private const float RefusalPause = 1;

    /// <summary>
    /// The authority refused an action of this character. The current action hears it, whichever it was.
    /// </summary>
    public virtual void OnActionFail(CharacterState state)
    {
        ball.OnActionFailed();
        ShowRefusal(state.actionfailtype);
        character.isFreeze = false;
        character.m_bIsFreeze = false;
        character.input.Initialize(character);

        switch (state.behaviour)
        {
            case ID.Divingcatch or ID.DivingSmash or ID.FocusThreepointShot or ID.Receive or ID.Rebound:
                break;
            case ID.BackstepJumpShot:
                if (state.actionmode == CharacterState.ActionMode.Prepare)
                {
                    character.CharacterStop(Transform.Position);
                }

                DribbleOrRunOn();
                break;
            case ID.Pickup:
                character.CharacterStopNow();
                skill.ProcessZanraTransition(ID.CharacterMove);
                break;
            case ID.Dunk or ID.Layup:
                DisableInputForSeconds(RefusalPause);
                character.CharacterStop(server ? character.m_vOldPos : state.position!);
                skill.ProcessZanraTransition(ID.Dribble);
                break;
            case ID action when action == charBehavID && state.actionfailtype == ActionFailType.Pass_NotOwned && !ownsBall:
                // To run on as usual would wait for the end of a move that nobody else sees.
                skill.GetZanraBehaviour<CharacterMove>()?.StartCharacterMove(false);
                break;
            case ID.Pass:
            case ID.Shoot when state.actionfailtype == ActionFailType.Pass_NotOwned:
                DribbleOrRunOn();
                break;
            case ID.Shoot:
                TakeShotBack();
                PauseAndReturnToMoving();
                break;
            default:
                PauseAndReturnToMoving();
                break;
        }
    }

    /// <summary>The authority puts the character back into an earlier state.</summary>
    public virtual void OnCharacterstateBak(CharacterState state)
    {
        character.state = state;
        character.isStateBak = true;
        character.m_bInter = false;
        character.m_vDirection = Vector3.Zero;
        character.m_vStart = state.ServerStartPos!;
        character.m_vDest = state.ServerDestPos!;
        character.m_vCurPos = state.position!;
        character.Transform.Position = character.m_vCurPos;
        if (character.isFreeze)
        {
            // What he has begun where he cannot have been gets no other answer.
            character.isFreeze = false;
        }

        NotifyStateChanged();
    }

    private static void ShowRefusal(ActionFailType reason)
        => DebugUI.Text("ActionFailed", $"[{GameTime.ui_matchRemain}]\t{reason}", true);

    private void PauseAndReturnToMoving()
    {
        DisableInputForSeconds(RefusalPause);
        DribbleOrRunOn();
    }

    private void TakeShotBack()
    {
        if (ball.curControl != null)
        {
            ball.SendOwnBallRequest(charID, GameTime.local, character.currentBehaviour!.charBehavID);
            if (ball.curControl is ShootBallControl)
            {
                ball.curControl.Enabled = false;
            }
        }

        ball.CleanNextShootState(charID);
    }
}
