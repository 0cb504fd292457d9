/*
 * Tests the three kinds of single instance. Singleton finds a component that is already in the
 * scene, SingletonMono makes its own object on first use, and SingletonNoMono makes a plain object
 * without a scene. The first two depend on the engine that is created for each test.
 */
using Sideline;

public sealed class SingletonTests : IDisposable
{
    private readonly Engine _engine = new();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_scenes_manager_is_found_wherever_it_may_rest_and_again_after_its_end()
    {
        Assert.Null(Board.Instance);
        SceneObject home = new SceneObject("GameManager", new SceneObject("Top"));
        // The board is hard to find: its object is inactive and its parent is not at the top of
        // the scene.
        SceneObject asleep = new("Board", home) { Active = false };
        Board resting = asleep.Add<Board>();
        Assert.Same(resting, Board.Instance);

        Board awake = new SceneObject("Other").Add<Board>();
        // A second, active board does not replace the one already found, and its end changes
        // nothing either.
        Assert.Same(resting, Board.Instance);
        awake.Object.DestroyNow();
        Assert.Same(resting, Board.Instance);
        resting.Object.DestroyNow();
        Assert.Null(Board.Instance);
    }

    [Fact]
    public void A_service_makes_itself_once_and_outlives_its_scene()
    {
        // This has to be asked before Instance is read, because reading Instance creates the
        // service.
        Assert.False(Service.IsCreated());
        Service service = Service.Instance;
        Assert.Equal("Service", service.Object.Name);
        Assert.Same(_engine.Scenes.Persistent, service.Object.Scene);
        Assert.Same(service, Service.Instance);

        service.Object.DestroyNow();
        Assert.False(Service.IsCreated());
        Assert.NotSame(service, Service.Instance);
    }

    [Fact]
    public void Threads_that_come_first_together_get_the_same_object()
    {
        Store[] seen = new Store[8];
        // Eight reads race for the first creation, and the pause in the constructor keeps that
        // moment open longer.
        Parallel.For(0, seen.Length, i => seen[i] = Store.instance);
        Assert.Single(seen.Distinct());

        seen[0].Forget();
        Assert.NotSame(seen[0], Store.instance);
    }

    private sealed class Board : Singleton<Board>;

    private sealed class Store : SingletonNoMono<Store>
    {
        /// <summary>
        /// Private, so the base class has to get at a constructor that is not public.
        /// </summary>
        private Store()
        {
            Thread.Sleep(1);
        }

        public void Forget() => OnDestroy();
    }
}

public sealed class Service : SingletonMono<Service>;
