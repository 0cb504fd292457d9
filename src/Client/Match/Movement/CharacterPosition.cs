using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Turns a player's state into his place and facing, once a frame. Nothing else moves him during play: actions, messages
/// and the AI only write the state.
/// </summary>
[StepOrder(MatchStep.Movement)]
public sealed partial class CharacterPosition : Component
{
    /// <summary>How fast a velocity follows the one that is aimed at, in metres per second squared.</summary>
    public const float ACCELERATION = 100f;

    /// <summary>How fast a body turns, in degrees per second.</summary>
    public const float YAW_SPEED = 720f;

    public const float COLLISION_RESOLVE_DISTANCE = 0.9f;
    public const float COLLISION_CIRCLE_DISTANCE = 0.25f;
    public const float SKEEP_CIRCLE_COL_TIME = 0.05f;
    public const float Z_COLLIDE_ANGLE = 30f;
    public const float Z_OFFSCEEN_ANGLE = 40f;
    public const float Z_YAW_SPEED = 10f;
    public const float LATENCY_DURATION = 1f;
    public const float INTERP_DURATION = 0.1f;
    public const float MAX_NEXT_INTERVAL = 0.4f;
    public const float GROUND_OFFSET = 0.5f;
    public const float BOUNDARY_STOP_DIST = 0.07f;

    /// <summary>Told when a player runs into another: the other's action, the player, the other.</summary>
    public static Action<CharacterBehaviour.ID, Character, Character>? OnCollision;

    public static bool bUseOldCollisionMove;

    public bool IsInsideThreePointLine;
    public bool IsOutsideThreePointLine;
    public float fCuryaw;

    /// <summary>Degrees per second of the last turn.</summary>
    public float yawVelocity;

    public List<Character> beforeClosedChars = [];

    /// <summary>Whom he touches in this frame.</summary>
    public List<Character> closedChars = [];

    /// <summary>The point that the current clip's root motion is laid from.</summary>
    public Vector3 pivotForAnim;

    /// <summary>The measured velocity.</summary>
    public Vector3 realVelocity;

    public float lastTimeCheckedPostUpCollision;

    public Character? closestChar => closedChars.Count > 0 ? closedChars[0] : null;

    public void ManualUpdate(float deltaTime) => throw new NotImplementedException();

    public void OnCharacterStateChanged(CharacterState state) => throw new NotImplementedException();

    /// <summary>Faces a direction at once.</summary>
    public void Rotate(float yaw) => throw new NotImplementedException();

    /// <summary>Puts the player at a place, facing a direction, at rest.</summary>
    public void ResetPosition(Vector3 _position, float _yaw) => throw new NotImplementedException();

    /// <summary>Where the player will stand after moving so long at a velocity.</summary>
    public Vector3 GetPredictedPosition(Vector3 position, Vector3 currentVelocity, Vector3 targetVelocity, float time)
        => throw new NotImplementedException();

    /// <summary>Where the player will be at a time on the match clock.</summary>
    public Vector3 PredictPosition(float time) => throw new NotImplementedException();

    /// <summary>Where the ball in his hands will be at a time on the match clock.</summary>
    public Vector3 PredictBallPosition(float time) => throw new NotImplementedException();

    public bool CheckPostupDist(Vector3 _targetPos) => throw new NotImplementedException();

    public void StartPivot() => throw new NotImplementedException();

    public void StartMove() => throw new NotImplementedException();

    public void StartDribble() => throw new NotImplementedException();

    /// <summary>The step that is left of the one wanted, among the players who are in the way.</summary>
    public Vector3 ZMoveCollision(Vector3 pos, Vector3 target, List<Character> colliders, bool bPredict)
        => throw new NotImplementedException();

    public Vector3 ResolveCollision(Vector3 _position, Vector3 _targetPosition, List<Character> _characterList)
        => throw new NotImplementedException();

    public void SetTarget() => throw new NotImplementedException();

    public Vector3 CircleMoveCollision(Vector3 target, List<Character> colliders, Character collider, bool predictOnly)
        => throw new NotImplementedException();

    public Vector3 StartBoxOutCollide(Character collider, bool _predictOnly) => throw new NotImplementedException();

    public Vector3 StartCollide(Character collider, Vector3 vPos, bool hasTransition) => throw new NotImplementedException();

    public Vector3 StartDefenceCollide(Character collider) => throw new NotImplementedException();

    public Vector3 StartAutoDefenceCollide(Character collider) => throw new NotImplementedException();

    public Vector3 StartDribbleCollision(Character collider, Vector3 vPos, bool bMyWin, bool bStuck)
        => throw new NotImplementedException();

    public Vector3 DriveInCollide(Vector3 vPos) => throw new NotImplementedException();

    public void SendStepBack(Character PostUpCharacter, Character StepBackcharacter, bool bIsPostUp)
        => throw new NotImplementedException();

    public void SendFallDown(Character BoxOutCharacter, Character FallDownCharacter) => throw new NotImplementedException();
}
