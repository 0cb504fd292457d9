using Sideline;

/// <summary>A seat of the ready room.</summary>
public sealed class EntrantCard : Component
{
    public PlayerCard Card = null!;
    public SceneObject ReadyMark = null!;

    /// <summary>Shows who sits here, or hides a seat that the match doesn't have.</summary>
    /// <param name="entrant">Who sits here.</param>
    /// <param name="chosen">The one for whose seat the user is picking.</param>
    public void Show(Entrant? entrant, Entrant? chosen)
    {
        Object.Active = entrant is not null;
        if (entrant is not null)
        {
            Wear(entrant.Team);
            Card.Show(
                entrant.Skin,
                entrant.IsComputer ? Localization.Localize("READY_COMPUTER") : Markup.Plain(entrant.UserName));
            Card.Picked.Active = entrant == chosen;
            ReadyMark.Active = entrant.IsReady;
        }
    }

    /// <summary>Whoever sits on the left may be of either team, and wears its colour in the match.</summary>
    private void Wear(int team)
    {
        Get<Panel>()!.Style = team == 0 ? "card-home" : "card-away";
        if (Card.Bust.IsAway != (team != 0))
        {
            Card.Bust.Show(0);
            Card.Bust.IsAway = team != 0;
        }
    }
}
