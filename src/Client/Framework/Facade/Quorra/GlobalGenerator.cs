using Sideline;

namespace Quorra;

/// <summary>Starts the client's services from a scene, unless the object that carries them is there already.</summary>
public sealed class GlobalGenerator : Component
{
    /// <inheritdoc/>
    protected override void OnCreated()
    {
        if (Scene.Find(ManagerName.Game) == null)
        {
            new SceneObject(ManagerName.Game);
            AppFacade.Instance.StartUp();
        }
    }
}
