using Sideline;

/// <summary>The matches of a series for promotion, each in the colour of its result.</summary>
public sealed class GradeImage : Component
{
    private const int ShortSeries = 3;

    private static readonly Color s_open = new(0.5f, 0.5f, 0.5f, 1);
    private static readonly Color s_won = new(0, 0, 1, 1);
    private static readonly Color s_lost = new(1, 0, 0, 1);

    /// <summary>Five stars. A series of three uses those in the middle.</summary>
    public Widget[] starList = [];

    public void SetData(GameRankUser user)
    {
        bool isShort = user.upgrade_total == ShortSeries;
        string[] results = user.upgrade_list.Split(',', StringSplitOptions.RemoveEmptyEntries);
        int first = isShort ? 1 : 0;
        foreach ((int place, Widget star) in starList.Index())
        {
            star.Object.Active = !isShort || (place >= first && place < first + ShortSeries);
            star.Color = results.ElementAtOrDefault(place - first) switch
            {
                null => s_open,
                "1" => s_won,
                _ => s_lost,
            };
        }
    }
}
