namespace Zanra.RLActionHandler;

/// <summary>
/// The player whose team-mate has the ball. Rules play his special move and the screen that the team asks for.
/// </summary>
public sealed class RLAssistHandler(Character user, int playerCount)
    : IRLActionHandler(RLNames.Assist, user, playerCount)
{
    /// <summary>Who is not at the defender after so many seconds sets no screen.</summary>
    private const float RunsUpFor = 1.5f;

    /// <summary>From here on, in metres, a screen stands in the defender's way.</summary>
    private const float InHisWay = 1.3f;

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

        return now - _toldToScreenAt < RunsUpFor && Screens();
    }

    /// <summary>Runs up to whoever guards the ball, and stands in his way.</summary>
    private bool Screens()
    {
        if (ball.owner is not { } holder || AIControlUtil.GetCloseEnemyCharacter(holder) is not { } guard
            || AIControlUtil.GetDistance(holder, guard) > Alone)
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
