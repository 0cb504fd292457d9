using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// Plays lessons as a quick pupil would: with the stick and the buttons, and only by what can be seen on the court.
/// </summary>
internal sealed class Pupil(HeadlessMatch match)
{
    private const float Near = 3.2f;
    private const float TooNear = 1.8f;

    private bool _isGoingBack;

    private static Character User => Character.user!;

    /// <summary>Does what a lesson teaches until something holds, or fails after so many seconds.</summary>
    public void Practise(CharacterBehaviour.ID taught, Func<bool> isDone, double within)
    {
        match.PlayUntil(
            () =>
            {
                if (!isDone())
                {
                    Act(taught);
                    return false;
                }

                LetGo();
                return true;
            },
            within);
    }

    /// <summary>Clicks what a finger would.</summary>
    public void Press(Component control)
    {
        control.Get<Touchable>()!.Click();
        match.Play(0.1);
    }

    private void Act(CharacterBehaviour.ID taught)
    {
        Ball ball = match.Ball;
        bool hasBall = ball.IsOwner(User.charID);
        Vector3 rim = Basket.Rim;
        if (!hasBall)
        {
            match.Engine.Input.Release(HeadlessMatch.Shoot);
            Head(ball.position - User.position);
            return;
        }

        // Whoever has the ball under the ring needs a run-up.
        float distance = VectorEx.DistanceYZero(rim, User.position);
        _isGoingBack = distance < (_isGoingBack ? Near + 1 : TooNear);
        Head(_isGoingBack ? User.position - rim : rim - User.position);
        if (!_isGoingBack && distance < Near && User.state.behaviour == CharacterBehaviour.ID.Dribble
            && taught is (CharacterBehaviour.ID.Layup or CharacterBehaviour.ID.Dunk))
        {
            match.Engine.Input.Press(HeadlessMatch.Shoot);
        }
    }

    private void LetGo()
    {
        match.Tilt(0, 0);
        match.Engine.Input.Release(HeadlessMatch.Shoot);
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
