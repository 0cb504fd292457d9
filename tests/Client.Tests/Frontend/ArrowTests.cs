using System.Numerics;
using Sideline;

/// <summary>Whoever has no mouse gets to everything that can be pressed.</summary>
public sealed class ArrowTests() : ScreenTour(lines: 3)
{
    private static readonly Vector2[] s_ways = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    [Fact]
    public void The_arrows_lead_to_every_control_of_every_screen()
    {
        SortedSet<string> missed = [];
        foreach (Context context in Open())
        {
            foreach (Touchable control in Controls().Except(Walk()))
            {
                missed.Add(control.Object.Path[Math.Max(control.Object.Path.IndexOf(context.name, StringComparison.Ordinal), 0)..]);
            }
        }

        Assert.True(missed.Count == 0, string.Join('\n', missed));
    }

    private static IEnumerable<Touchable> Controls() => Crawler.Shown
        .Select(thing => thing.Get<Touchable>())
        .OfType<Touchable>()
        .Where(control => control.TakesFocus && Player.IsFree(control.Object))

        // The cells of a list go on as other ones when it turns.
        .Where(control => control.Object.GetInParents<ScrollView>() is null);

    /// <summary>All controls to which the arrows lead from where they begin.</summary>
    private HashSet<Touchable> Walk()
    {
        Focus focus = Engine.Current.Focus;
        HashSet<Touchable> reached = [];
        Queue<Touchable?> open = new([null]);
        while (open.TryDequeue(out Touchable? from))
        {
            foreach (Vector2 way in from is null ? s_ways[..1] : s_ways)
            {
                focus.Give(from, isShown: from is not null);
                Player.Step(way, byPad: false);
                if (focus.Control is { } control && reached.Add(control))
                {
                    open.Enqueue(control);
                }
            }
        }

        return reached;
    }
}
