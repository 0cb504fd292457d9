using Quorra;
using Sideline;

public sealed class FrameworkPoolTests : IDisposable
{
    private readonly PackedGame _game = new PackedGame().Start();

    private static PoolManager Pools => AppFacade.Instance.GetManager<PoolManager>(ManagerName.Pool)!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_pool_of_copies_never_grows_and_takes_back_only_its_own()
    {
        GameObjectPool pool = Pools.CreateGameObjectPool(
            "balls", Template.Of(new SceneObject("Ball")), 2, 9, Pools.PoolRootObject.Object);
        SceneObject first = Pools.Get("balls")!;
        SceneObject second = Pools.Get("balls")!;
        Assert.Null(Pools.Get("balls"));
        Assert.Contains("No Object Available & Can't Grow poolballs", _game.Lines);
        pool.ReturnGameObjectToPool("hats", second);
        Assert.True(second.Active);

        Pools.Release("balls");
        Assert.Same(first, Pools.Get("balls"));
        Pools.Release("balls", first);
        Pools.Clear();
        Assert.Equal((true, false), (first.IsDestroyed, second.IsDestroyed));
        Assert.Null(Pools.GetPool("balls"));
    }

    [Fact]
    public void Plain_objects_come_back_in_turn()
    {
        List<string> diary = [];
        Pools.CreateNormalPool<Version>(item => diary.Add("get " + item), item => diary.Add("release " + item));
        Assert.Null(Pools.Get<Version>(null));
        Version item = new(1, 0);
        Pools.Release(item);
        Pools.Release(item);
        Assert.Same(item, Pools.Get<Version>(null));
        Assert.Equal(["release 1.0", "release 1.0", "get 1.0"], diary);
        Assert.Contains("Internal error. Trying to destroy object that is already released to pool.", _game.Lines);
    }

    [Fact]
    public void Timers_tick_once_a_second_until_they_are_deleted()
    {
        TimerManager timers = AppFacade.Instance.GetManager<TimerManager>(ManagerName.Timer)!;
        TimerInfo info = new("Clock", new Clock());
        timers.AddTimerEvent(info);
        timers.AddTimerEvent(info);
        _game.Run(2.5);
        Assert.Equal(3, info.tick);

        // Frames that took too long.
        _game.Engine.Clock.Miss(60);
        _game.Run(1);
        Assert.Equal(64, info.tick);
        info.delete = true;
        _game.Run(2);
        Assert.Equal(64, info.tick);
    }

    private sealed class Clock : ITimerBehaviour
    {
        public void TimerUpdate()
        {
        }
    }
}
