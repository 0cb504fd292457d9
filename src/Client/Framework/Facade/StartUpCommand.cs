/// <summary>Registers the client's services, in the order in which they need each other.</summary>
public sealed class StartUpCommand : ControllerCommand
{
    /// <inheritdoc/>
    public override void Execute(FacadeMessage message)
    {
        AppFacade.Instance.AddManager<Quorra.ResourceManager>(ManagerName.Resource);
    }
}
