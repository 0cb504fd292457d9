using System.Globalization;
using System.Text;
using Sideline;
using Zanra;

/// <summary>Lists the last readings that the actions of a match report: distances, chances, timings.</summary>
[Patchable]
public sealed class UIStatisticInfo : Component
{
    private const int MostReadings = 20;

    private readonly List<KeyValuePair<string, object?>> statisticInfos = [];

    public Label? textPanel;

    public static UIStatisticInfo? Instance { get => field.OrNull(); private set; }

    /// <summary>Adds a reading. While the list is closed it still keeps the newest.</summary>
    public static void Text(string key, object? val) => Instance?.Add(key, val);

    /// <summary>How far a player is from the basket, on the floor.</summary>
    public static float GetDistanceToRim(Character character) => Stage.Current.ToRim(character.position).Length();

    /// <summary>Opens the list, or closes it.</summary>
    public void OnShowStatistic()
    {
        bool isOpen = !Object.ActiveInScene;
        Object.Active = isOpen;
        ServerPlaces.Show(isOpen);
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnEnabled() => Rewrite();

    private void Add(string key, object? val)
    {
        if (statisticInfos.Count == MostReadings)
        {
            statisticInfos.RemoveAt(0);
        }

        statisticInfos.Add(new(key, val));
        if (Object.ActiveInScene)
        {
            Rewrite();
        }
    }

    private void Rewrite()
    {
        StringBuilder text = new();
        foreach ((string key, object? val) in statisticInfos)
        {
            string format = val is float or double ? "{0}: {1:f3}\n" : "{0}: {1}\n";
            text.AppendFormat(CultureInfo.InvariantCulture, format, key, val);
        }

        textPanel.OrNull()?.Text = Markup.Plain(text.ToString().Trim());
    }
}
