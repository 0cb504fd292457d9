using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The hands of a player whom the AI plays: they tilt his stick and press his buttons, as a person would.
/// </summary>
public sealed partial class AIBehaviourControl : Component
{
    /// <summary>The square of the distance in metres from which a point counts as reached.</summary>
    private const float ArrivalGap = 0.3f;

    private const float SideStep = 2;
    private const float BlockerDistance = 1.2f;
    private const float BlockerAngle = 30;

    [SetByCode]
    public Character character = null!;

    public Vector3 moveTarget;

    /// <summary>When the last target was taken, on the match clock.</summary>
    public float startMoveTime;

    /// <summary>For so many seconds after a target was taken, further ones are ignored.</summary>
    public float moveDuration = 0.3f;

    /// <summary>Where the stick points. It keeps pointing there after the target has been reached.</summary>
    public Vector3 moveDir;

    /// <summary>The player steps round somebody who stands in his way.</summary>
    public bool isMoveTempTarget;

    public Vector3 moveTempTarget;

    /// <summary>The player is on his way to <see cref="moveTarget"/>.</summary>
    public bool isMoveTarget
    {
        get;
        set
        {
            field = value;
            if (value)
            {
                startMoveTime = GameTime.local;
            }
        }
    }

    private CharacterInput input => character.input;

    public void MoveTarget(Vector3 target)
    {
        if (GameTime.local - startMoveTime <= moveDuration)
        {
            return;
        }

        StopRoutines();
        moveTarget = target.YZero();
        isMoveTarget = true;
        isMoveTempTarget = false;
        input.move = moveDir = moveTarget - character.position;
    }

    /// <summary>Holds the stick in a direction from the next fixed step on; no direction stops the player.</summary>
    public void MoveDir(Vector3 dir)
    {
        moveDir = dir;
        isMoveTarget = false;
        isMoveTempTarget = false;
    }

    /// <summary>Lets the stick and all buttons go, except that of the special move.</summary>
    public void CancelInput()
    {
        if (character == null)
        {
            return;
        }

        input.triangle = false;
        input.rectangle = false;
        input.cross = false;
        input.circle = false;
        input.move = Vector3.Zero;
        moveTarget = moveTempTarget = character.position.YZero();
        MoveDir(Vector3.Zero);
    }

    public void Stop()
    {
        StopRoutines();
        CancelInput();
    }

    public CharacterBehaviour.ID GetCharacterBehaviour() => character.state.behaviour;

    protected override void OnCreated() => character = Get<Character>()!;

    protected override void OnFixedStep()
    {
        isMoveTempTarget &= isMoveTarget && !IsAt(moveTempTarget);
        if (isMoveTempTarget)
        {
            moveDir = moveTempTarget - character.position;
        }
        else if (isMoveTarget && IsAt(moveTarget))
        {
            isMoveTarget = false;
        }
        else if (isMoveTarget)
        {
            moveDir = moveTarget - character.position;
            GetMoveDirection();
        }

        input.move = moveDir;
    }

    private bool IsAt(Vector3 point) => AIControlUtil.CloseEnough(character.position, point, ArrivalGap);

    /// <summary>Turns <see cref="moveDir"/> aside when somebody is in the way. False when it has no say.</summary>
    private bool GetMoveDirection()
    {
        if (AIControlUtil.IsJumpballFlight(Ball.Instance))
        {
            return false;
        }

        Vector3 place = character.position;
        Vector3 way = moveTarget - place;
        if (!IsCollision(moveTarget))
        {
            moveDir = way;
            return true;
        }

        foreach (Vector3 escape in (ReadOnlySpan<Vector3>)[new(-way.Z, 0, way.X), new(way.Z, 0, -way.X), -way])
        {
            if (!IsCollision(place + escape))
            {
                isMoveTempTarget = true;
                moveTempTarget = place + (VectorEx.Normalize(escape) * SideStep);
                moveDir = moveTempTarget - place;
                return true;
            }
        }

        return false;
    }

    private bool IsCollision(Vector3 dest)
    {
        Vector3 place = character.position;
        foreach (Character other in Character.GetAll())
        {
            if (VectorEx.DistanceYZero(place, other.position) < BlockerDistance
                && AIControlUtil.Angle(dest - place, other.position - place) < BlockerAngle)
            {
                return true;
            }
        }

        return false;
    }
}
