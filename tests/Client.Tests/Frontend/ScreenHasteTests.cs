using Sideline;

/// <summary>Somebody who opens a screen, goes on to another and is back before the first answer.</summary>
public sealed class ScreenHasteTests() : ScreenTour(lines: 3)
{
    /// <summary>What he says is another thing each time, and his figures spin.</summary>
    private const string Hero = "/GameMain/Hero/";

    [Fact]
    public void Who_is_back_on_a_screen_before_it_has_its_answer_sees_all_of_it()
    {
        List<string> missing = [];
        foreach (Context hasty in Examples.Where(context => context is UIContext and not Ko_GameStoryResultContext))
        {
            // First, because some of what an answer brings is kept for the next time.
            ScreenVisit.Open(hasty, Player.WaitFor);
            UIContextMgr.Push(hasty is GameCrestContext ? new GameClubContext() : new GameCrestContext());
            UIContextMgr.Pop();
            string[] seen = Look(hasty);
            ScreenVisit.Open(ScreenVisit.Make(hasty.GetType())!, Player.WaitFor);
            missing.AddRange(Look(hasty).Except(seen).Select(line => $"{hasty.GetType().Name} lacks {line}"));
        }

        Assert.True(missing is [], string.Join('\n', missing));
    }

    /// <summary>All that the screen shows in the end. Then it is left.</summary>
    private string[] Look(Context screen)
    {
        Rest();
        string[] picture = [.. Crawler.Shown
            .Where(thing => thing.Path.Contains($"/{screen.name}/", StringComparison.Ordinal))
            .Where(thing => !thing.Path.Contains(Hero, StringComparison.Ordinal))
            .Select(thing => $"{thing.Path} {Crawler.Clock().Replace(thing.Get<Label>()?.Text ?? "", "")}")];
        Leave();
        return picture;
    }
}
