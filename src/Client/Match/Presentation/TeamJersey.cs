using Sideline;

/// <summary>Dresses a character's figure in the colours of his team.</summary>
public sealed class TeamJersey : Component, IDressed
{
    /// <summary>What the first team wears.</summary>
    public FigureLook? Home { get; set; }

    /// <summary>What the second team wears.</summary>
    public FigureLook? Away { get; set; }

    /// <summary>The team of a figure that belongs to no character.</summary>
    public int? Team { get; set; }

    /// <inheritdoc/>
    public void Wear(int team)
    {
        Team = team;
        Get<Figure>()?.Look = team == 0 ? Home : Away;
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if ((Team ?? Object.GetInParents<Zanra.Character>()?.team) is { } team)
        {
            Wear(team);
        }
    }
}
