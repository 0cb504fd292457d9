using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>The player's frame: what has arrived for him is applied, what he has to say goes out.</content>
public sealed partial class Character
{
    /// <summary>Takes a record of a replica's player that has arrived.</summary>
    public void Hear(CharacterState record)
    {
        Known.Note(record.behaviour, record.motionstate);
        SetCharacterState(record);
    }

    /// <summary>Puts a record in the queue that a replica applies in its next frame.</summary>
    public void SetCharacterState(CharacterState record) => receivedStates.Add(record);

    /// <summary>Where the player will be at a time on the match clock.</summary>
    public Vector3 PredictPosition(float time) => positioner.PredictPosition(time);

    public void UpdateTimeOnMoveStop(bool stopped)
    {
        if (!stopped)
        {
            moveStopStartTime = 0f;
        }
        else if (moveStopStartTime <= 0f)
        {
            moveStopStartTime = PlayedTime;
        }
    }

    /// <summary>The points lie together on the floor, give or take.</summary>
    public bool AlmostEqual(Vector3 a, Vector3 b, float precision)
        => MathF.Abs(a.X - b.X) <= precision && MathF.Abs(a.Z - b.Z) <= precision;

    protected override void OnFrame()
    {
        UpdateCharacterBuff();
        CheckAction();
        EndScreen();
        if (DebugUI.isOn)
        {
            DebugUI.WideopenRangeDispaly();
        }

        if (_manual)
        {
            return;
        }

        if (!server)
        {
            ApplyReceivedStates();
        }
        else if (state.behaviour != ID.ShotBlock)
        {
            SendCharacterStateIfNeeded(false);
        }
    }

    internal void ApplyReceivedStates()
    {
        try
        {
            // Whoever hears of a state may queue another one: it takes its turn in the same walk.
            for (int i = 0; i < receivedStates.Count; i++)
            {
                state = receivedStates[i];
                NotifyStateChanged(false);
            }
        }
        finally
        {
            // A state that cannot be shown must not fail again in every frame.
            receivedStates.Clear();
        }
    }

    private void EndScreen()
    {
        if (GameTime.local > m_fEndScreenTime
            && m_uScreenTargetID != Define.DEFAULT_SCREEN_TARGET_UID
            && GetByID(m_uScreenTargetID) != null)
        {
            m_fEndScreenTime = 0f;
            m_uScreenTargetID = Define.DEFAULT_SCREEN_TARGET_UID;
        }
    }

    /// <summary>Reminds the authority of who holds the ball, in case it thinks otherwise.</summary>
    private void CheckAction()
    {
        GameManager? game = GameManager.Instance;
        if (game == null)
        {
            return;
        }

        ID behaviour = state.behaviour;
        if (server && !m_bOwnedCheck && game.m_bIsReconnection && game.isLoaded
            && behaviour is not (ID.Shoot or ID.Rebound or ID.PowerRebound or ID.TabDunk or ID.VimorTabDunk or ID.TipIn)
            && OwnsBall)
        {
            m_bOwnedCheck = true;
            SendOwnBallNoti();
            return;
        }

        float now = GameTime.local;
        if (!server && behaviour == ID.Keep && now > m_fLastKeepCheckTime + Define.KEEP_CHECK_INTERVAL
            && m_OldBehaviorID is not (ID.Keep or ID.Steal or ID.StealAndCatch))
        {
            m_fLastKeepCheckTime = now;
            SendOwnBallNoti();
        }

        if (server && isUsersOwn && behaviour == ID.CharacterMove
            && now > m_fLastBoundBallCheckTime + Define.BOUND_BALL_CHECK_INTERVAL && OwnsBall)
        {
            m_fLastBoundBallCheckTime = now;
            SendOwnBallNoti();
        }
    }

    private bool OwnsBall => Ball.Instance?.IsOwner(charID) == true;

    private void SendOwnBallNoti() => Messenger.Send(Message.Channel.CHARACTER_CLIENT(charID), new OwnballNotice());
}
