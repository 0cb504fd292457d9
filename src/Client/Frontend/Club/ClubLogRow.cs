using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Something that has happened in the user's club.</summary>
public sealed class ClubLogRow : ScrollableCell<JToken>
{
    public Label Words = null!;
    public Label Time = null!;

    protected override void Show(JToken entry)
    {
        Words.Text = string.Format(
            Localization.Localize($"CLUB_EVENT_{entry.Int("type")}"), Markup.Plain(entry.Text("name")));
        int seconds = (int)(UsersDataManager.now_dt - entry.Long("dt"));
        Time.Text = seconds < 60
            ? Localization.Localize("CLUB_NOW")
            : string.Format(Localization.Localize("CLUB_AGO"), TimeManager.GetSingleTime(seconds));
    }
}
