using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// What the authority asks and tells of the ball's place, and how a team waits after an interception.
/// </content>
public sealed partial class Ball
{
    private const float MarkerSize = 0.5f;

    /// <summary>Shows where the authority has the ball, for debugging.</summary>
    public SceneObject? s2cSyncBallPos;

    private readonly BallPos _whereabouts = new();

    /// <summary>Tells the authority where the ball is on this client.</summary>
    public void ProcessBallPosPacket(BallPos? ballPos)
    {
        _whereabouts.turn = GameManager.Current.state.turn;
        _whereabouts.BallPosX = position.X;
        _whereabouts.BallPosZ = position.Z;
        Messenger.Send(Message.Channel.CHARACTER_CLIENT(state.charID), _whereabouts);
    }

    /// <summary>Puts the marker of the authority's ball where it says.</summary>
    public void HandleS2CSyncCharPos(S2CSyncCharPos message)
    {
        if (s2cSyncBallPos == null)
        {
            // Whoever has asked for the places was answered only now.
            CharacterManager? players = CharacterManager.Instance;
            s2cSyncBallPos = new SceneObject(nameof(s2cSyncBallPos), players?.Object)
            {
                Active = players?.SyncServerPos == true,
            };
            s2cSyncBallPos.Transform.LocalScale = new Vector3(MarkerSize);
            s2cSyncBallPos.Add<Primitive>(marker => marker.Color = new Color(1, 0.5f, 0));
        }

        s2cSyncBallPos.Transform.Position = message.ballPos ?? position;
    }

    /// <summary>Shows or hides the marker of the authority's ball.</summary>
    public void SetActives2cSyncBallPos(bool value)
    {
        if (s2cSyncBallPos != null)
        {
            s2cSyncBallPos.Active = value;
        }
    }

    /// <summary>After an interception the whole team waits for its next one.</summary>
    public void InterceptCooldownTime()
    {
        if (state.charBehaviour is not (CharacterBehaviour.ID.Intercept or CharacterBehaviour.ID.InterceptCatch)
            || Character.GetByID(state.passintercepter) is not { } interceptor)
        {
            return;
        }

        foreach (Character character in Character.GetAllByTeam(interceptor.team))
        {
            character.skill.cooldownTime?.Activate(Define.INTERCEPT_COOLDOWN_TIME_INDEX);
        }
    }
}
