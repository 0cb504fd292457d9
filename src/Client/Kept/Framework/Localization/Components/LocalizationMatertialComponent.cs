using Ko;
using Sideline;

/// <summary>Gives a figure the finish that is meant for the player's language.</summary>
public sealed class LocalizationMatertialComponent : Component
{
    /// <summary>The first that fits counts.</summary>
    public LangMaterial[] langMaterials = [];

    public Figure? meshRenderer;

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        meshRenderer = Get<Figure>() ?? Object.Add<Figure>();
        LangMaterial? fitting = Array.Find(
            langMaterials, each => each.language == LocalUserData.language && each.material is not null);
        if (fitting?.material is { } finish)
        {
            (meshRenderer.Tint, meshRenderer.Grey) = (finish.Tint, finish.Grey);
        }
    }
}
