using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// Plays lessons as a quick pupil would: with the stick and the buttons, and only by what can be seen on the court.
/// </summary>
internal sealed class Pupil(HeadlessMatch match)
{
    private const float Near = 3.2f;
    private const float TooNear = 1.8f;
    private const float ShootingDistance = 4.5f;

    private static readonly Vector3 s_underTheRing = new(0, 0, 10.5f);

    private bool _isGoingBack;

    private static Character User => Character.user!;

    private static float DistanceToRim => VectorEx.DistanceYZero(Basket.Rim, User.position);

    private static bool IsDribbling => User.state.behaviour is ID.Dribble or ID.Keep;

    /// <summary>Does what a lesson teaches until something holds, or fails after so many seconds.</summary>
    public void Practise(ID taught, Func<bool> isDone, double within)
        => match.PlayUntil(
            () =>
            {
                LetGo();
                bool isOver = isDone();
                if (!isOver)
                {
                    Act(taught);
                }

                return isOver;
            },
            within);

    /// <summary>Clicks what a finger would.</summary>
    public void Press(Component control)
    {
        control.Get<Touchable>()!.Click();
        match.Play(0.1);
    }

    private void Act(ID taught)
    {
        if (taught == ID.Rebound)
        {
            Rebound();
        }
        else if (!match.Ball.IsOwner(User.charID))
        {
            Head(match.Ball.position - User.position);
        }
        else if (taught is ID.Layup or ID.Dunk)
        {
            RunAtRim();
        }
        else if (taught is ID.Shoot or ID.ThreePointFreeThrow)
        {
            Shoot(taught == ID.ThreePointFreeThrow
                ? !Stage.Current.IsInsideThreePointLine(User.position)
                : DistanceToRim > ShootingDistance);
        }
        else if (taught == ID.DriveinFakeJumpShot)
        {
            match.Tilt(-1, 0);
            Hold(HeadlessMatch.Special, User.state.behaviour == ID.Dribble);
        }
        else if (taught == ID.Pass)
        {
            Hold(HeadlessMatch.Pass, IsDribbling);
        }
    }

    /// <summary>Whoever has the ball under the ring needs a run-up.</summary>
    private void RunAtRim()
    {
        _isGoingBack = DistanceToRim < (_isGoingBack ? Near + 1 : TooNear);
        Head(_isGoingBack ? User.position - Basket.Rim : Basket.Rim - User.position);
        Hold(HeadlessMatch.Shoot, !_isGoingBack && DistanceToRim < Near && User.state.behaviour == ID.Dribble);
    }

    private void Shoot(bool isFarEnough)
    {
        if (!isFarEnough && IsDribbling)
        {
            Head(User.position - Basket.Rim);
        }

        Hold(HeadlessMatch.Shoot, isFarEnough || !IsDribbling);
    }

    /// <summary>Waits under the ring, goes to where a miss comes down, and jumps as it leaves the ring.</summary>
    private void Rebound()
    {
        BallState shot = match.Ball.state;
        BallAnimation? flight = shot.behaviour == BallBehaviour.ID.SHOOT ? BallAnimation.Find(shot.animation) : null;
        Vector3 way = (flight?.ReboundEvent is { } falls ? flight.GetPosition(falls.time + 0.4f) : s_underTheRing)
            - User.position;
        if (way.YZero().Length() > 0.5f)
        {
            Head(way);
        }

        Hold(HeadlessMatch.Shoot, flight?.ReboundEvent is { } free && GameTime.local > shot.time + free.time - 0.02f);
    }

    /// <summary>Presses a button if it is time, and keeps it until the ball is gone.</summary>
    private void Hold(Key button, bool isTime)
    {
        if (isTime)
        {
            match.Engine.Input.Press(button);
        }
    }

    private void LetGo()
    {
        match.Tilt(0, 0);
        if (!match.Ball.IsOwner(User.charID))
        {
            match.Engine.Input.Release(HeadlessMatch.Shoot);
            match.Engine.Input.Release(HeadlessMatch.Pass);
            match.Engine.Input.Release(HeadlessMatch.Special);
        }
    }

    /// <summary>Pushes the stick to where a way on the court leads on the screen.</summary>
    private void Head(Vector3 way)
    {
        Vector3 level = VectorEx.Normalize(way.YZero());
        Transform camera = Camera.Main!.Transform;
        match.Tilt(
            Vector3.Dot(level, VectorEx.Normalize(camera.Right.YZero())),
            Vector3.Dot(level, VectorEx.Normalize(camera.Forward.YZero())));
    }
}
