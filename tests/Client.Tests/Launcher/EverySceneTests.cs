/*
 * Loads each scene that the manifest lists in a game of its own, so that a scene which relies on
 * what another one left behind shows itself by a problem.
 */
using Sideline;

public sealed class EverySceneTests
{
    public static TheoryData<string> Scenes
    {
        // The engine serves only to find the content folder; the list is complete before it is
        // disposed.
        get
        {
            using Engine engine = new();
            Manifest manifest = Manifest.Open(Path.Combine(engine.ContentFolder, Manifest.FileName));
            return [.. manifest.Assets.Where(path => path.EndsWith(".scene", StringComparison.OrdinalIgnoreCase))];
        }
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public void A_scene_opens_by_itself_and_runs_without_a_problem(string scene)
    {
        using GameProcess game = new();

        Sideline.SceneLoading loading = Scene.Load(scene);
        game.Play(3);

        Assert.Empty(game.Problems);
        Assert.NotNull(loading.Scene);
    }
}
