using Sideline;

namespace Quorra;

/// <summary>Starts the client's services from a scene.</summary>
public sealed class Main : Component
{
    /// <inheritdoc/>
    protected override void OnCreated() => AppFacade.Instance.StartUp();
}
