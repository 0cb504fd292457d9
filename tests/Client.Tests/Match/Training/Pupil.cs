using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// Plays lessons as a quick pupil would: with the stick and the buttons, and only by what can be seen on the court.
/// </summary>
internal sealed partial class Pupil(HeadlessMatch match)
{
    private const float Near = 3.2f;
    private const float TooNear = 1.8f;
    private const float ShootingDistance = 4.5f;

    private Key? _held;
    private bool _isGoingBack;
    private int _framesOnTheSpot;

    private static Character User => Character.user!;

    private static float DistanceToRim => VectorEx.DistanceYZero(Basket.Rim, User.position);

    private static bool IsDribbling => User.state.behaviour is ID.Dribble or ID.Keep;

    private bool HasBall => match.Ball.IsOwner(User.charID);

    /// <summary>Does what a lesson teaches until something holds, or fails after so many seconds.</summary>
    public void Practise(ID taught, Func<bool> isDone, double within)
        => match.PlayUntil(
            () =>
            {
                bool isOver = isDone();
                match.Tilt(0, 0);
                Push(isOver ? null : Act(taught));
                return isOver;
            },
            within);

    /// <summary>Runs after something until it holds, or fails after so many seconds.</summary>
    public void Follow(Func<Vector3> place, Func<bool> isDone, double within)
    {
        match.PlayUntil(
            () =>
            {
                Head(place() - User.position);
                return isDone();
            },
            within);
        match.Tilt(0, 0);
    }

    /// <summary>Clicks what a finger would.</summary>
    public void Press(Component control)
    {
        control.Get<Touchable>()!.Click();
        match.Play(0.1);
    }

    /// <summary>The button to hold now. What has begun with the ball in hand goes on until the ball is gone.</summary>
    private Key? Act(ID taught)
    {
        if (!HasBall)
        {
            return Defend(taught);
        }

        Key? wanted = Attack(taught);
        return IsDribbling ? wanted : _held ?? wanted;
    }

    private Key? Attack(ID taught) => taught switch
    {
        ID.Layup or ID.Dunk => RunAtRim(),
        ID.Shoot => Shoot(DistanceToRim > ShootingDistance),
        ID.ThreePointFreeThrow => Shoot(!Stage.Current.IsInsideThreePointLine(User.position)),
        ID.Pass => HeadlessMatch.Pass,
        ID.Drivein => Drive(),
        ID.DriveinFakeJumpShot => Sidestep(),
        _ => null,
    };

    /// <summary>Whoever has the ball under the ring needs a run-up.</summary>
    private Key? RunAtRim()
    {
        // Who has stopped his dribble can only get rid of the ball.
        _framesOnTheSpot = User.state.behaviour == ID.Keep ? _framesOnTheSpot + 1 : 0;
        if (_framesOnTheSpot > 60)
        {
            return HeadlessMatch.Shoot;
        }

        _isGoingBack = DistanceToRim < (_isGoingBack ? Near + 1 : TooNear);
        Head(_isGoingBack ? User.position - Basket.Rim : Basket.Rim - User.position);
        return !_isGoingBack && DistanceToRim < Near && User.state.behaviour == ID.Dribble ? HeadlessMatch.Shoot : null;
    }

    private Key? Shoot(bool isFarEnough)
    {
        if (!isFarEnough)
        {
            Head(User.position - Basket.Rim);
        }

        return isFarEnough ? HeadlessMatch.Shoot : null;
    }

    /// <summary>Dribbles to one side, and presses the button of his special move where that can begin.</summary>
    private Key? Sidestep()
    {
        if (DistanceToRim < ShootingDistance)
        {
            Head(User.position - Basket.Rim);
            return null;
        }

        match.Tilt(-1, 0);
        return HasDribbledFor(0.1f) ? HeadlessMatch.Special : null;
    }

    /// <summary>Drives across the court, and goes back for the next one.</summary>
    private Key? Drive()
    {
        if (DistanceToRim < ShootingDistance)
        {
            Head(User.position - Basket.Rim);
            return null;
        }

        match.Tilt(User.position.X > 0 ? -1 : 1, 0);
        return HasDribbledFor(0.1f) ? HeadlessMatch.Drive : null;
    }

    /// <summary>Whoever has only just begun to dribble can't do anything else yet.</summary>
    private static bool HasDribbledFor(float seconds)
        => User.state.behaviour == ID.Dribble && GameTime.local - User.state.time > seconds;

    /// <summary>Pushes the stick to where a way on the court leads on the screen.</summary>
    private void Head(Vector3 way) => match.Tilt(VectorEx.Normalize(way.YZero()));

    private void Push(Key? button)
    {
        if (button == _held)
        {
            return;
        }

        if (_held is { } released)
        {
            match.Engine.Input.Release(released);
        }

        if (button is { } pressed)
        {
            match.Engine.Input.Press(pressed);
        }

        _held = button;
    }
}
