/*
 * Checks that services such as ResourceManager belong to one engine and are made anew for the
 * next.
 */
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
            // StartUp must keep an instance that was already in use.
            Assert.Same(first, ResourceManager.Instance);
            Assert.NotNull(first.AssetBundleManifest);
        }

        using TestGame second = new();
        Assert.False(ResourceManager.Instance.IsDestroyed);
        Assert.NotSame(first, ResourceManager.Instance);
    }
}
