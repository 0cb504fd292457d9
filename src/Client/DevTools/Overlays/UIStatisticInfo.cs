using System.Globalization;
using Sideline;
using Zanra;

/// <summary>Lists the last readings that the actions of a match report: distances, chances, timings.</summary>
[Patchable]
public sealed class UIStatisticInfo : Component
{
    private const int MostReadings = 20;

    private readonly List<string> statisticInfos = [];

    public Label? textPanel;

    /// <summary>Told of every reading, as it is shown.</summary>
    public event Action<string>? Added;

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

        string reading = string.Format(
            CultureInfo.InvariantCulture, val is float or double ? "{0}: {1:f3}" : "{0}: {1}", key, val);
        statisticInfos.Add(reading);
        Added?.Invoke(reading);
        if (Object.ActiveInScene)
        {
            Rewrite();
        }
    }

    private void Rewrite() => textPanel.OrNull()?.Text = Markup.Plain(string.Join('\n', statisticInfos).Trim());
}
