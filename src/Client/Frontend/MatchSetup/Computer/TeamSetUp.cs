using Sideline;

/// <summary>Shows both teams before a match against the computer, and offers the players who can take a seat.</summary>
public abstract class TeamSetUp : KoUIBehaviour, IPlayerPicker
{
    public List<PlayerCard> OwnSeats = [];
    public List<PlayerCard> RivalSeats = [];

    /// <summary>Says for which seat the list offers players.</summary>
    public Label Hint = null!;
    public ScrollableAreaController Choices = null!;
    public RatingSheet Sheet = null!;

    protected abstract LineUp LineUp { get; }

    /// <summary>Whether the user also says who plays beside him.</summary>
    protected virtual bool PicksMates => LineUp.Own.Count > 1;

    public override void Refresh() => ChooseSeat(Picked);

    /// <summary>Offers the players who can take one of the user's seats, or shows who has it for good.</summary>
    public void ChooseSeat(int seat)
    {
        if (seat > 0 && !PicksMates)
        {
            Sheet.ShowOwn(LineUp.Own[seat], seat);
            return;
        }

        Picked = seat;
        Hint.Text = Localization.Localize(
            seat > 0 ? "SETUP_PICK_MATE" : PicksMates ? "SETUP_PICK_OWN" : "READY_PICK");

        // For every seat the same list: nobody moves away under a finger that has just found him.
        List<CharacterData> shown = [.. UsersDataManager.instance.InOrder(CharacterDataManager.characterList)];
        Choices.InitializeWithData(shown, objects: [this]);
        ShowTeams();
    }

    public void Pick(int characterID)
    {
        if (!CanPick(characterID))
        {
            Sheet.ShowOwn(characterID, Picked);
            KoGameMainUIStart.Toast(
                Picked > 0 ? "SETUP_TAKEN" : PicksMates ? "SETUP_NOT_OWNED" : "READY_NOT_OWNED",
                CharacterDataManager.instance.GetLocalName(characterID));
            return;
        }

        Seat(characterID);
        ShowTeams();
        Choices.Object.GetAllInChildren<PlayerChoice>().ForEach(choice => choice.NotifyAction());
    }

    public bool CanPick(int characterID) => LineUp.ChoicesFor(Picked).Exists(each => each.characterID == characterID);

    public bool IsPicked(int characterID) => LineUp.Own[Picked] == characterID;

    /// <summary>The level at which a character plays for the user: his own, or that of the account.</summary>
    internal static int LevelOf(int characterID)
        => UsersDataManager.instance.GetPlayerById(characterID)?.level
            ?? Math.Max(UsersDataManager.instance.playUserData.level, 1);

    /// <summary>Gives the chosen seat to a character who can take it.</summary>
    protected abstract void Seat(int characterID);

    protected virtual void ShowTeams()
    {
        LineUp shown = LineUp;
        for (int i = 0; i < OwnSeats.Count; i++)
        {
            OwnSeats[i].Object.Active = RivalSeats[i].Object.Active = i < shown.Own.Count;
            if (i < shown.Own.Count)
            {
                OwnSeats[i].Show(
                    LineUp.SkinOf(shown.Own[i]), Localization.Localize(i == 0 ? "SETUP_YOU" : "SETUP_MATE"));
                OwnSeats[i].Picked.Active = i == Picked;
                RivalSeats[i].Show(LineUp.FirstSkinOf(shown.Rivals[i]), Localization.Localize("SETUP_RIVAL"));
            }
        }

        Sheet.ShowOwn(shown.Own[Picked], Picked);
    }
}
