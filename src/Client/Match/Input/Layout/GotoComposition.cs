using Quorra;
using Sideline;

/// <summary>The lobby's button that lays the editor of the on-screen controls over it.</summary>
public sealed class GotoComposition : Component
{
    private const string ScenePath = "assets/zanragame/scenes/buttoncomposition";

    public void OnButtonPressed() => LoadSceneWithBundlePath(ScenePath, CompositionSystem.ButtonCompositionSceneName);

    /// <summary>Adds a scene to those that are loaded, unless it is among them.</summary>
    public void LoadSceneWithBundlePath(string path, string name)
    {
        if (CompositionSystem.LoadedScene(name) is null)
        {
            string scene = $"{path.ToLowerInvariant()}.scene";
            ResourceManager.Instance.LoadBundle(scene + ResourceManager.BundleEnding);
            Scene.Add(scene);
        }
    }
}
