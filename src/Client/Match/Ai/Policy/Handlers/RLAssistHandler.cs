using System.Numerics;
using Sideline;

namespace Zanra.RLActionHandler;

/// <summary>
/// The player whose team-mate has the ball. Rules play his special move and the screen that the team asks for, and have
/// him look for another place when no pass comes.
/// </summary>
public sealed class RLAssistHandler(Character user, int playerCount)
    : IRLActionHandler(RLNames.Assist, user, playerCount)
{
    /// <summary>Who is not at the defender after so many seconds sets no screen.</summary>
    private const float RunsUpFor = 1.5f;

    /// <summary>From here on, in metres, a screen stands in the defender's way.</summary>
    private const float InHisWay = 1.3f;

    /// <summary>A new place is so many metres from this one, and from every team-mate's.</summary>
    private const float AnotherPlace = 3;

    private float _standsSince;
    private float _patience;
    private Vector3? _newPlace;
    private float lastVimorTime = -100;
    private float _toldToScreenAt = -100;

    protected override float beforeTurningBack => 0.4f;

    public override bool TryImmeAction()
    {
        for (int i = 0; i < ImmeActionDict.Count && CheckCanVimorTime(lastVimorTime); i++)
        {
            if (PlayIfItMayStart(ImmeActionDict.GetAt(i).Key))
            {
                lastVimorTime = now;
                return true;
            }
        }

        if (TakeCommand(RLStrategyActionCharacter.AttackCommandType.SCREEN) == User)
        {
            _toldToScreenAt = now;
        }

        return (now - _toldToScreenAt < RunsUpFor && Screens()) || MovesOn();
    }

    public override void Clear()
    {
        base.Clear();
        StandAndWait(elsewhere: null);
    }

    /// <summary>The network has one good place for him, where he would stand until the shot clock ends.</summary>
    private bool MovesOn()
    {
        if (User.input.isMoving)
        {
            _standsSince = now;
        }
        else if (now - _standsSince > _patience)
        {
            StandAndWait(FindPlace());
        }

        return _newPlace is { } place && StayAt(place);
    }

    private void StandAndWait(Vector3? elsewhere)
        => (_newPlace, _standsSince, _patience) = (elsewhere, now, Chance.Play.Range(1.5f, 3.5f));

    private Vector3? FindPlace()
    {
        for (int tries = 0; tries < 6; tries++)
        {
            Vector3 place = AIControlUtil.GetSutablePosition(User);
            if (VectorEx.DistanceYZero(place, User.position) > AnotherPlace
                && !AIControlUtil.HasMateNear(User, place, AnotherPlace))
            {
                return place;
            }
        }

        return null;
    }

    /// <summary>Runs up to whoever guards the ball, and stands in his way.</summary>
    private bool Screens()
    {
        if (AIControlUtil.GetBallGuard() is not { } guard)
        {
            return false;
        }

        if (AIControlUtil.GetDistance(User, guard) > InHisWay)
        {
            return RunTo(guard.position);
        }

        _toldToScreenAt = -100;
        return Play(RLAction.MakeScreenAction());
    }
}
