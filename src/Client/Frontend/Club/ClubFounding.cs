using Sideline;

/// <summary>Lets the user found a club.</summary>
public sealed class ClubFounding : ClubWindow
{
    public InputField Name = null!;
    public InputField Notice = null!;
    public ClubBadgeView Badge = null!;
    public ClubTerms Terms = null!;

    /// <summary>What it costs, in coins.</summary>
    public Label Price = null!;
    public Touchable FoundButton = null!;

    private string _badge = ClubBadge.Plainest;

    /// <summary>The last name that was short enough.</summary>
    private string _name = "";

    protected override string Tweens => "ClubFounding";

    public override void Open()
    {
        base.Open();
        Name.Text = Notice.Text = _name = "";
        Price.Text = $"{(context as ClubFoundingContext)?.Price:n0}";
        Terms.Show(ClubTerms.Open, 0);

        // Not every new club looks the same.
        ShowBadge(string.Join('_', BadgeParts.Counts.Select(count => Chance.Show.Range(1, count + 1))));
        Engine.Current.Focus.Give(Name.Touch);
    }

    public void OnCheckNameInput() => NameRoom.Keep(Name, Name.Text, ref _name);

    public void ChooseBadge() => KoPOPWINMgr.ShowPOPWin(new GameChangeClubIconContext(_badge, ShowBadge));

    public void Found()
    {
        string name = Name.Text.Trim();
        if (name.Length == 0)
        {
            KoGameMainUIStart.Toast("CLUB_NO_NAME");
        }
        else if (CommonFunc.CheckGreenWord(name) && MayBeSaid(Notice.Text))
        {
            NameRoom.Confirm(Name, () => Ask(
                Http.CreateGuild(Sid, name, Notice.Text, _badge, Terms.Status, Terms.Stage),
                Finish,
                FoundButton));
        }
    }

    private void ShowBadge(string badge)
    {
        _badge = badge;
        Badge.Show(badge);
    }
}
