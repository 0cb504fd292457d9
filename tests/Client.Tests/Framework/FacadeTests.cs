using Quorra;

public class FacadeTests
{
    [Fact]
    public void EveryNewEngineStartsItsOwnServices()
    {
        ResourceManager first;
        using (new TestGame())
        {
            first = ResourceManager.Instance;
            AppFacade.Instance.StartUp();
            Assert.Same(first, ResourceManager.Instance);
            Assert.NotNull(first.AssetBundleManifest);
        }

        Assert.Null(AppFacade.Instance.GetManager<ResourceManager>(ManagerName.Resource));
        using TestGame second = new();
        Assert.False(ResourceManager.Instance.IsDestroyed);
        Assert.NotSame(first, ResourceManager.Instance);
    }
}
