using Sideline;

/// <summary>Dresses a character's figure in the colours of his team.</summary>
public sealed class TeamJersey : Component
{
    /// <summary>What the first team wears.</summary>
    public FigureLook? Home { get; set; }

    /// <summary>What the second team wears.</summary>
    public FigureLook? Away { get; set; }

    /// <summary>The team of a figure that belongs to no character.</summary>
    public int? Team { get; set; }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (Get<Figure>() is { } figure && (Team ?? Object.GetInParents<Zanra.Character>()?.team) is { } team)
        {
            figure.Look = team == 0 ? Home : Away;
        }
    }
}
