namespace Zanra.RLActionHandler;

/// <summary>
/// The player whose team-mate has the ball. Rules play his special move and the screen that the team asks for.
/// </summary>
public sealed class RLAssistHandler(Character user, int playerCount)
    : IRLActionHandler(RLNames.Assist, user, playerCount)
{
    private float lastVimorTime = -100;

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

        return TakeCommand(RLStrategyActionCharacter.AttackCommandType.SCREEN) == User
            && Play(RLAction.MakeScreenAction());
    }
}
