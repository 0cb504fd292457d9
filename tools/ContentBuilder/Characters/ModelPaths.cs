namespace Sideline.ContentBuilder;

/// <summary>Where the game looks for a character's model, and what that model refers to.</summary>
internal sealed record ModelPaths(string Shape, string Name)
{
    public string Model => $"{Start}.fbx";

    public string Figure => $"{Start}.figure";

    public string Skeleton => $"{Start}.skeleton";

    private string Start => $"assets/zanrashare/res/charactermodels/{Shape.ToLowerInvariant()}/{Name}";

    public string Look(string side) => $"{Start}_{side}.look";
}
