/// <summary>Passes replies that no screen waits for to the scripts.</summary>
public sealed class SocketCommand : ControllerCommand
{
    /// <inheritdoc/>
    public override void Execute(FacadeMessage message)
        => Log.WarnOnce("The back end's replies don't reach the scripts yet.");
}
