/*
 * Checks two separate window managers: an instance of UIWindowManager, whose windows Register
 * enters in AllUIDic by id, and the static UIWindowMgr, which is asked for a window by its class.
 * Two further tests follow a sliding list and a held press along the time that _game.Run lets
 * pass. The game is the first field, so it exists before the manager and before the objects that
 * the tests build.
 */
using System.Numerics;
using Sideline;

/// <summary>The managers of windows by id and by class, and the motions and presses that windows share.</summary>
public sealed class WindowManagerTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly UIWindowManager _manager = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_normal_window_replaces_the_last_until_the_way_back_and_a_pop_up_replaces_none()
    {
        Register(EUIID.GameMode, EUIRootType.Normal);
        Register(EUIID.RewardsWindow, EUIRootType.Normal);
        Register(EUIID.WeakNetWindow, EUIRootType.Popup);
        _manager.ShowUI(EUIID.GameMode);
        _manager.ShowUI(EUIID.RewardsWindow);
        _manager.ShowUI(EUIID.WeakNetWindow);
        // GameMode is gone because RewardsWindow is also Normal, while the pop-up left
        // RewardsWindow standing. Sorting the keys frees the check from the dictionary's order.
        Assert.Equal([EUIID.RewardsWindow, EUIID.WeakNetWindow], _manager.ShownUIDic.Keys.Order());

        _manager.ReturnBack();
        // The flags belong to GameMode, RewardsWindow and WeakNetWindow: the way back swaps the
        // two normal windows and leaves the pop-up alone.
        Assert.Equal([true, false, true], _manager.AllUIDic.Values.Select(window => window.Object.Active));
        Assert.Empty(_manager.ReturnInfoStack);
    }

    [Fact]
    public void A_class_has_one_window_which_comes_back_when_the_one_that_hid_it_is_closed()
    {
        UIWindowMgr.ShowWindow<Plain>(1);
        // The second call finds the window of the first and only replaces its data, so one node
        // remains and holds 2.
        UIWindowMgr.ShowWindow<Plain>(2);
        UIWindowMgr plain = Assert.Single(UIWindowMgr.CurrentWindowNodes);
        Assert.Equal(2, plain.Data);

        UIWindowMgr.ShowWindow<Hiding>();
        Assert.False(plain.IsActive());
        UIWindowMgr.CloseWindow<Hiding>();
        Assert.True(plain.IsActive());
        // Without a class, the call closes the window that is current, here the plain one.
        UIWindowMgr.CloseWindow();
        Assert.False(plain.IsActive());
        Assert.Empty(UIWindowMgr.CurrentWindowNodes);
    }

    [Fact]
    public void A_list_slides_in_from_below()
    {
        SceneObject content = new("Content");
        content.Transform.LocalPosition = new Vector3(120, 40, 5);
        int arrivals = 0;
        ScrollTweenAni_IN motion = new(content, _isHorizontal: false, () => arrivals++);
        // The constructor already places the content at its start: X is kept, Y becomes -1000 and
        // Z becomes 0. The slide then ends at Y 0, not at the earlier 40.
        Assert.Equal(new Vector3(120, -1000, 0), content.Transform.LocalPosition);
        motion.PlayAni_IN();
        _game.Run(0.4);
        Assert.Equal((new Vector3(120, 0, 0), 1), (content.Transform.LocalPosition, arrivals));
    }

    [Fact]
    public void A_held_press_is_told_once_a_second()
    {
        LongPressOrClickEventTrigger trigger = new SceneObject("Held").Add<LongPressOrClickEventTrigger>();
        int count = 0;
        trigger.onLongPress.Add(() => count++);
        trigger.Get<Touchable>()!.Pressed.Raise(default);
        // Holding for 3.5 seconds gives three calls; the two seconds after the release must add
        // none.
        _game.Run(3.5);
        trigger.Get<Touchable>()!.Released.Raise(default);
        _game.Run(2);
        Assert.Equal(3, count);
    }

    private void Register(EUIID id, EUIRootType type) => _manager.AllUIDic[id]
        = new SceneObject($"{id}").Add<UIWindow>(window => (window.CurEUIID, window.UIType.RootType) = (id, type));

    private sealed class Plain() : UIWindowMgr(WindowType.Normal, WindowMode.DoNothing, default);

    private sealed class Hiding() : UIWindowMgr(WindowType.Normal, WindowMode.HideOther, default);
}
