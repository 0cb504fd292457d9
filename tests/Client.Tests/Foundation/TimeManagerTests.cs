/*
 * Tests how TimeManager writes seconds as texts, converts between server time and dates, and
 * counts days, and how CMTimeInfoFactory counts down. The formatting cases name their method,
 * which is called by reflection, and use marks such as [TIME1] for the units. The server's clock
 * is nine hours ahead of UTC, and the numbers in the day tests follow from that. The countdown
 * needs an engine whose steps move real time on.
 */
using Sideline;

public sealed class TimeManagerTests : IDisposable
{
    private readonly Engine _engine = new();

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// 90061 seconds are 1 day, 1 hour, 1 minute and 1 second, of which the two largest units are
    /// shown. 59 seconds are 0 minutes for GetSingleTime, which rounds down, and 1 for
    /// GetNewRemainTime, which rounds up. 2592000 is 30 days, or 1 of the next larger unit. Hours
    /// in clock form do not wrap at 24: 360000 / 3600 = 100.
    /// </summary>
    [Theory]
    [InlineData(nameof(TimeManager.GetShortHMMTimeString), 90061, "1[TIME1] 1[TIME2] ")]
    [InlineData(nameof(TimeManager.GetShortHMMTimeString), 59, "59[TIME4] ")]
    [InlineData(nameof(TimeManager.GetShortHMMTimeString), 0, "")]
    [InlineData(nameof(TimeManager.GetShortHMMTime2String), 59, "")]
    [InlineData(nameof(TimeManager.GetShortHMMTime2String), 3600, "1[TIME2] ")]
    [InlineData(nameof(TimeManager.GetShortTime), 0, "0[TIME4]")]
    [InlineData(nameof(TimeManager.GetShortTime), 2592000, "1[TIME0]")]
    [InlineData(nameof(TimeManager.GetShortTime2), 2592000, "30[TIME1]")]
    [InlineData(nameof(TimeManager.GetSingleTime), 59, "0[TIME3]")]
    [InlineData(nameof(TimeManager.GetNewRemainTime), 59, "1[TIME6]")]
    [InlineData(nameof(TimeManager.GetRemainTime), 3700, "1时 1[TIME3] ")]
    [InlineData(nameof(TimeManager.GetRemainTime), -30, "")]
    [InlineData(nameof(TimeManager.StringSkinTime), 90000, "1[TIME1]1[TIME2]")]
    [InlineData(nameof(TimeManager.GetHMSTimeMode), 3599, "59:59")]
    [InlineData(nameof(TimeManager.GetHMSTimeMode), 360000, "100:00:00")]
    [InlineData(nameof(TimeManager.GetHMSTimeMode3), 3660, "01:01")]
    public void Seconds_read_as_texts(string operation, int seconds, string shape)
    {
        string text = shape;
        foreach (string key in (string[])["TIME0", "TIME1", "TIME2", "TIME3", "TIME4", "TIME6"])
        {
            // The units come from the language table, so the cases hold whatever words it has for
            // them.
            text = text.Replace($"[{key}]", Localization.Localize(key));
        }

        Assert.Equal(text, typeof(TimeManager).GetMethod(operation)!.Invoke(null, [seconds]));
    }

    [Fact]
    public void A_servers_day_ends_at_its_own_midnight()
    {
        Assert.Equal(new DateTime(1970, 1, 1, 9, 0, 0), TimeManager.GetConvertTime(0));
        Assert.Equal(1700000000, TimeManager.ConvertDataTimeToLong(TimeManager.GetConvertTime(1700000000)));
        // Second 0 is nine in the morning there, so midnight is 15 * 3600 = 54000. The day changes
        // one second after that, not on it.
        Assert.Equal((false, true), (TimeManager.IsNextDay(0, 54000), TimeManager.IsNextDay(0, 54001)));
        // The same with a day that ends at four in the morning: 19 * 3600 = 68400.
        Assert.Equal(
            (false, true), (TimeManager.IsNextDayFourClock(0, 68400), TimeManager.IsNextDayFourClock(0, 68401)));
    }

    [Fact]
    public void Days_and_weekdays()
    {
        DateTime wednesday = new(2026, 12, 23, 8, 0, 0);
        // Both ends count: a day to itself is 1, and two days on is 3.
        Assert.Equal((1, 3),
            (TimeManager.DaysBetweenTwoDate(wednesday, wednesday),
                TimeManager.DaysBetweenTwoDate(wednesday, wednesday.AddDays(2))));
        // Weekday 3 is Wednesday, so the day itself is returned. Monday is 1 and comes five days
        // later.
        Assert.Equal((wednesday, wednesday.AddDays(5)),
            (TimeManager.GetNearstWeekDay(wednesday, 3), TimeManager.GetNearstWeekDay(wednesday, 1)));
        long nextNoon = TimeManager.ConvertDataTimeToLong(wednesday.AddDays(1).AddHours(4));
        // The hours fit UTC: noon on the server is 12 - 9 = 3, the very start of the span from 3
        // to 5, which therefore belongs to it.
        Assert.True(TimeManager.CheckBetweenTwoTime(wednesday, wednesday.AddDays(1), 3, 0, 5, 0, nextNoon));
        Assert.False(TimeManager.CheckBetweenTwoTime(wednesday, wednesday.AddDays(1), 5, 0, 6, 0, nextNoon));
        Assert.Equal("24.12.2026", TimeManager.ConvertStringToDateTimeWithCommand("2026-12-24", "dd.MM.yyyy"));
        Assert.Throws<ArgumentException>(() => TimeManager.ConvertToDateTime("2026-12-24", ""));
    }

    [Fact]
    public void Countdowns_run_down_in_real_time()
    {
        // Game time stands still, so the countdown can run on real time alone.
        Time.Scale = 0;
        CMTimeInfoFactory left = new(now: 100, dest: 102);
        // A target that lies in the past is over from the start.
        Assert.True(new CMTimeInfoFactory(100, 90).CheckRemainTime() && !left.CheckRemainTime());
        _engine.Step(1.5);
        left.Elapse();
        Assert.Equal(0.5f, left.remainTime, 1e-4f);
        _engine.Step(0.6);
        // 1.5 + 0.6 = 2.1 seconds have passed. The check sees that by itself, before Elapse brings
        // remainTime up to date.
        Assert.True(left.CheckRemainTime());
        left.Elapse();
        // The rest stops at 0 and does not go down to -0.1.
        Assert.Equal(0, left.remainTime);
    }
}
