using Sideline;

/// <summary>Who may join a club, and from which division on.</summary>
public sealed class ClubTerms : Component
{
    /// <summary>Whoever wants to join a club is in at once.</summary>
    public const int Open = 1;

    /// <summary>Nobody can join it.</summary>
    public const int Closed = 3;

    /// <summary>Everybody at once, who is accepted, or nobody: in the order of <see cref="Status"/>, which begins with 1.</summary>
    public List<TabData> Doors = [];

    /// <summary>Names the division.</summary>
    public Label Division = null!;

    private Action? _changed;

    /// <summary>Who may join, by the back end's number.</summary>
    public int Status { get; private set; } = Open;

    /// <summary>The lowest stage of the ladder that may; 0 for any.</summary>
    public int Stage { get; private set; }

    /// <summary>What a club says of who may join.</summary>
    public static string Describe(int status) => Localization.Localize($"CLUB_STATUS_{status}");

    /// <param name="status">Who may join now.</param>
    /// <param name="stage">From which stage on.</param>
    /// <param name="changed">Hears when the user has chosen something else.</param>
    public void Show(int status, int stage, Action? changed = null)
    {
        (Status, Stage, _changed) = (status, stage, changed);
        TabData.Choose(Doors, status - 1);
        TabData.RestChosen(Doors, status - 1);
        Division.Text = ClubDivisionRow.Describe(stage);
    }

    public void Choose(int status) => Change(status, Stage);

    public void ChooseDivision()
        => KoPOPWINMgr.ShowPOPWin(new GameClubRankListWinContext(Stage, stage => Change(Status, stage)));

    private void Change(int status, int stage)
    {
        if ((status, stage) != (Status, Stage))
        {
            Show(status, stage, _changed);
            _changed?.Invoke();
        }
    }
}
