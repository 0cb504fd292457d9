using Sideline;

/// <summary>The hint panel and the number that flies when a streak ends.</summary>
public sealed class HintTests : WidgetSceneTests
{
    [Fact]
    public void A_hint_covers_its_screen_until_it_is_closed_and_a_streak_flies_up_and_is_gone()
    {
        Open("Windows");
        User.Click("Windows/Hint");
        Assert.Equal(Localization.Localize("KIT_TOUR_WORDS"), At<PopTipUI>("HintPanel").ContentLabel.Text);
        User.Click("HintPanel/Board/Buttons/Close");

        User.Click("Windows/Streak");
        StayWinResetEffect streak = At<StayWinResetEffect>("WidgetTour/Streak");
        float start = PlaceRect.Of(streak.Object).Position.Y;
        int arrivals = 0;
        streak.Arrived.Add(() => arrivals++);
        Play(120);
        Assert.Equal((1, false), (arrivals, streak.Object.Active));
        Assert.InRange(PlaceRect.Of(streak.Object).Position.Y - start, 6, 10);
    }

    [Theory]
    [InlineData("Exits/Lobby")]
    [InlineData("Exits/Exit")]
    public void A_result_that_has_nothing_to_show_waits_and_can_be_left_and_opened_again(string way)
    {
        Open("Windows");
        for (int visit = 0; visit < 2; visit++)
        {
            User.Click("Windows/Result");
            User.See("GameResult/Waiting");
            User.Click(way);
            User.See("BP/WidgetTour");
        }
    }
}
