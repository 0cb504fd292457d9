/// <summary>
/// Passes on the replies that no callback waits for: to the views by the function's name, and to the scripts.
/// </summary>
public sealed class SocketCommand : ControllerCommand
{
    public override void Execute(FacadeMessage message)
    {
        if (message.Body is KeyValuePair<HqFuncSocket.FuncNetTag, HqSocket.HqSocketMsg> reply)
        {
            AppFacade.Instance.SendMessageCommand(reply.Key.ToString(), reply.Value.receiveText);
            Quorra.Util.CallMethod("Game", "SocketGetMessage", (int)reply.Key, reply.Value.receiveText);
        }
    }
}
