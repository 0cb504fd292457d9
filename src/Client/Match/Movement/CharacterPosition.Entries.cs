using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Putting the player somewhere, and switching him back to standing and running.</content>
public sealed partial class CharacterPosition
{
    /// <summary>Puts the player at a place, facing a direction, at rest.</summary>
    public void ResetPosition(Vector3 _position, float _yaw)
    {
        PlaceBodyAtOnce();
        character.CharacterStop(_position);
        CharacterState state = State;
        state.time = GameTime.local;
        state.yaw = _yaw;
        state.position = _position;
        state.targetPosition = _position;
        state.velocity = new Vec3();
        state.targetVelocity = new Vec3();
        state.charanim = "";
        characterAnim = null;
        character.m_vHit = Vector3.Zero;
        yawVelocity = 0f;
        Transform.Position = _position;
        Rotate(_yaw);
    }

    /// <summary>Stops a drive: the player turns on one foot, holding the ball.</summary>
    public void StartPivot()
    {
        bool isDuel = ZanraLobby2Game.Instance.gameMode
            is ZanraLobby2Game.GameMode.MULTI_1ON1 or ZanraLobby2Game.GameMode.SINGLE_1ON1;
        if (isDuel && GameManager.Current.state.behaviour == GameBehaviour.ID.BallClear)
        {
            StartMove();
            return;
        }

        character.skill.ProcessZanraTransition(ID.Keep, false);
        character.skill.GetZanraBehaviour<Keep>()?.StartPivot();
    }

    /// <summary>Lets the player run, with the ball if he has it.</summary>
    public void StartMove()
        => character.skill.ProcessZanraTransition(
            ball.IsOwner(character.charID) ? ID.Dribble : ID.CharacterMove, false);

    public void StartDribble() => character.skill.ProcessZanraTransition(ID.CharacterMove, false);
}
