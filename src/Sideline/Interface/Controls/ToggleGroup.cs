namespace Sideline;

/// <summary>Keeps at most one of its toggles on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Whether all may be off; otherwise a click on the one that is on changes nothing.</summary>
    public bool AllowsNone { get; set; }

    /// <summary>The one that is on, or none.</summary>
    public Toggle? Chosen => Members.Find(toggle => toggle.IsOn);

    internal List<Toggle> Members { get; } = [];

    internal bool MayTurnOff(Toggle toggle)
        => AllowsNone || !toggle.IsRunning || Members.Exists(other => other != toggle && other.IsOn);

    internal void TurnOffOthers(Toggle chosen)
    {
        for (int i = 0; chosen.IsOn && i < Members.Count; i++)
        {
            if (Members[i] != chosen)
            {
                Members[i].IsOn = false;
            }
        }
    }
}
