using Sideline;

/// <summary>Dresses a character's figure in the colours of his team.</summary>
public sealed class TeamJersey : Component
{
    /// <summary>What the first team wears.</summary>
    public FigureLook? Home { get; set; }

    /// <summary>What the second team wears.</summary>
    public FigureLook? Away { get; set; }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (Get<Figure>() is { } figure && Object.GetInParents<Zanra.Character>() is { } character)
        {
            figure.Look = character.team == 0 ? Home : Away;
        }
    }
}
