/*
 * Proves that scrolling lists can be read to their end by arrow keys alone and by pad alone. The
 * test opens each screen of the tour, reads the lists it shows, then clicks through its tabs and
 * reads again what each reveals. Failures are gathered instead of thrown, so one run reports every
 * list that gets stuck.
 */
using System.Numerics;
using Sideline;

/// <summary>Whoever has no mouse reads every list and every long text to its end.</summary>
public sealed class ScrollingTests() : ScreenTour(lines: 30)
{
    private const int MostPresses = 200;

    [Fact]
    public void The_end_of_every_list_can_be_reached_with_the_arrows_alone_and_with_the_pad_alone()
    {
        SortedSet<string> reached = [];
        SortedSet<string> failures = [];
        foreach (Context context in Open())
        {
            ReadAll(context);
            foreach (string tab in Tabs(context))
            {
                // The paths were collected before any click, so each tab is looked up anew and
                // skipped if an earlier click hid or covered it.
                if (Player.Seen(tab) is { } there && Player.IsFree(there))
                {
                    Player.Click(tab);
                    Rest();
                    ReadAll(context);
                }
            }
        }

        Assert.True(failures.Count == 0, string.Join('\n', failures));
        Assert.Contains("ZanraGame_Quest/Levels/List", reached);
        Assert.Contains("ZanraGame_Quest/Feats/List", reached);

        void ReadAll(Context context)
        {
            foreach (ScrollView list in Lists(context))
            {
                // The path is cut to start at the screen's name, which gives the short names
                // asserted above.
                string name = list.Object.Path[list.Object.Path.IndexOf(context.name, StringComparison.Ordinal)..];
                // Add returns false for a name already read, so a list that several tabs show is
                // read once, by keys and then by pad.
                foreach (bool byPad in reached.Add(name) ? (bool[])[false, true] : [])
                {
                    // Without this reset the pad would start at the end that the keys had reached,
                    // and pass without a press.
                    list.Offset = Vector2.Zero;
                    Engine.Current.Focus.Give(null);
                    Engine.Current.Step();
                    if (Record.Exception(() => Read(list, byPad)) is { } failure)
                    {
                        failures.Add($"{name} {(byPad ? "by pad" : "by keys")}: {failure.Message}");
                    }
                }
            }
        }
    }

    private static List<string> Tabs(Context context) => [.. Crawler.Shown
        .Where(thing => Crawler.IsButton(thing) && Player.IsFree(thing)
            && thing.Path.Contains($"{context.name}/", StringComparison.Ordinal)
            && thing.Path.Contains("/Tabs/", StringComparison.Ordinal))
        .Select(thing => thing.Path)];

    private static List<ScrollView> Lists(Context context) => [.. Crawler.Shown
        .Where(thing => thing.Path.Contains($"{context.name}/", StringComparison.Ordinal))
        .Select(thing => thing.Get<ScrollView>())
        .OfType<ScrollView>()
        .Where(list => !IsAtEnd(list) && IsUncovered(list))];

    private static bool IsUncovered(ScrollView list)
    {
        // The box is in canvas units but ControlAt takes pixels. A list counts only if the control
        // on top at its centre has this list as its nearest ScrollView.
        Vector2 centre = list.Touch.Box.Centre * Canvas.Of(list.Object)!.PixelsPerUnit;
        return Engine.Current.Drawables.ControlAt(centre).Control?.Object.GetInParents<ScrollView>() == list;
    }

    private static bool IsAtEnd(ScrollView list) => (!list.Down || list.Limit.Y - list.Offset.Y <= Touchable.Slop)
        && (!list.Across || list.Limit.X - list.Offset.X <= Touchable.Slop);

    private void Read(ScrollView list, bool byPad)
    {
        Player.Walk(list.Touch, byPad);
        // Up to 200 presses are allowed; the assertion fails if the end is still not reached after
        // them.
        for (int presses = 0; !IsAtEnd(list); presses++)
        {
            Assert.True(presses < MostPresses, $"It stops at {list.Offset} of {list.Limit}.");
            Player.Step(list.Across ? Vector2.UnitX : Vector2.UnitY, byPad);
        }
    }
}
