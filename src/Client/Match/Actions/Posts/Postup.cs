namespace Zanra;

/// <summary>A ball holder backs down toward the rim.</summary>
[StandIn("Nobody posts up.")]
public partial class Postup : StandInAction
{
    public override ID charBehavID => ID.Postup;

    /// <summary>When the post-up began, on the match clock.</summary>
    public virtual float startTime => 0;

    public void StartPostup()
    {
    }
}
