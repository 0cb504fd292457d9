using Sideline;

/// <summary>Lets a club put its badge together.</summary>
[NeedsTweens("ChangeClubIconIn", "ChangeClubIconColIn", "ChangeClubIconOut", "ChangeClubIconColOut")]
public sealed class GameChangeClubIcon : ClubWindow
{
    public ClubBadgeView Badge = null!;

    /// <summary>Where the grounds, the boards and the marks stand to be chosen from.</summary>
    public Place[] Choices = [];

    /// <summary>The resting cell that is copied for each.</summary>
    public ClubBadgePart Part = null!;

    private readonly int[] _chosen = new int[BadgeParts.Counts.Length];

    public GameChangeClubIconContext? wContext => context as GameChangeClubIconContext;

    protected override string Tweens => "ChangeClubIcon";

    protected override object? Handed => wContext?.SelectIconName;

    private string Chosen => string.Join('_', _chosen);

    /// <summary>Begins with the badge that the club has.</summary>
    public void Begin(string? badge)
    {
        string[] parts = (badge is not null && BadgeParts.Exist(badge) ? badge : ClubBadge.Plainest).Split('_');
        foreach ((int layer, string part) in parts.Index())
        {
            _chosen[layer] = int.Parse(part);
        }

        ShowChoices();
    }

    public void Take()
    {
        HqSocket.CallBackData? take = wContext?.okCall;
        Back();
        take?.Invoke(Chosen);
    }

    private void Choose(int layer, int number)
    {
        _chosen[layer] = number;
        ShowChoices();
    }

    private void ShowChoices()
    {
        Badge.Show(Chosen);
        foreach ((int layer, Place row) in Choices.Index())
        {
            Utile.AddChild(
                row.Transform, Part, [.. Enumerable.Range(1, BadgeParts.Counts[layer])],
                (int number, ClubBadgePart part)
                    => part.Show(layer, number, number == _chosen[layer], () => Choose(layer, number)));
        }
    }
}
