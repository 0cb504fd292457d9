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
            Card.Show(
                entrant.Skin,
                entrant.IsComputer ? Localization.Localize("READY_COMPUTER") : Markup.Plain(entrant.UserName));
            Card.Picked.Active = entrant == chosen;
            ReadyMark.Active = entrant.IsReady;
        }
    }
}
