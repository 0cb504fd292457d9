namespace Sideline.ContentBuilder;

/// <summary>Where the game looks for a character's model, and what that model refers to.</summary>
internal sealed record ModelPaths(string Shape, string Name)
{
    public string Model => $"assets/zanrashare/res/charactermodels/{Shape.ToLowerInvariant()}/{Name}.fbx";

    public string Figure => $"{Model}/body.figure";

    public string Skeleton => $"{Model}/body.skeleton";

    public string Look(string side) => $"{Model}/{side}.look";
}
