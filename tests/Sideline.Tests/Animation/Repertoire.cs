using Sideline.ContentBuilder;

namespace Sideline.Tests;

/// <summary>The game's own moves, baked for one body when they are first played.</summary>
internal sealed class Repertoire
{
    public static readonly SourceFile[] s_files = [.. ReadFolder("Moves"), .. ReadFolder("Bodies")];

    private readonly Dictionary<string, AnimationClip> _clips = [];

    public Repertoire(string body)
    {
        Moves = new MoveFolder(s_files);
        Skeleton = new HumanSkeleton(Body.Read(s_files.Single(file => file.Path == $"Bodies/{body}.body")));
        IEnumerable<StatePlan> walking = s_files
            .Where(file => file.Path.EndsWith(StrideRecipe.Ending, StringComparison.Ordinal))
            .Select(file => StrideRecipe.Read(file, Moves));
        StatePlan[] states = [.. walking, .. Moves.Files.Keys.Select(name => new StatePlan(name, name))];
        Controller = new AnimatorController(
            body, states.DistinctBy(state => state.Name).OrderBy(state => state.Name != "Move"), Find);
    }

    public MoveFolder Moves { get; }

    public HumanSkeleton Skeleton { get; }

    public AnimatorController Controller { get; }

    public Animator Enter(string name = "Player") => new SceneObject(name).Add<Animator>(animator =>
    {
        animator.Skeleton = Skeleton;
        animator.Controller = Controller;
        animator.RootMotion = true;
    });

    public static IEnumerable<SourceFile> ReadFolder(string name)
    {
        DirectoryInfo? folder = new(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder!.FullName, "Game.slnx")))
        {
            folder = folder.Parent;
        }

        string content = Path.Combine(folder.FullName, "content");
        return Directory.GetFiles(Path.Combine(content, name), "*", SearchOption.AllDirectories)
            .Select(file => new SourceFile(Path.GetRelativePath(content, file), File.ReadAllBytes(file), ""));
    }

    private AnimationClip? Find(string name)
    {
        if (!_clips.TryGetValue(name, out AnimationClip? clip) && Moves.Files.TryGetValue(name, out SourceFile? file))
        {
            clip = MoveBaker.Bake(Skeleton, MoveReader.Read(file, Moves), name).Clip;
            _clips.Add(name, clip);
        }

        return clip;
    }
}
