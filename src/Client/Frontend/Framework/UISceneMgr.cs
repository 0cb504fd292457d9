using Sideline;

/// <summary>Switches between the scenes of the game.</summary>
public partial class UISceneMgr
{
    private const string SceneEnding = ".scene";
    private const string SceneFolder = "assets/zanralobby/scene/";

    public static UISceneMgr instance { get; } = new();

    /// <summary>Loads a scene from its bundle in place of the others, or beside them.</summary>
    public Sideline.SceneLoading LoadSceneWithBundlePath(string path, string name, bool isAdded = false)
        => isAdded ? Scene.Add(path + SceneEnding) : Scene.Load(path + SceneEnding);

    /// <summary>The same across frames.</summary>
    public Sideline.SceneLoading LoadSceneAsyncWithBundlePath(string path, string name, bool isAdded = false)
        => isAdded ? Scene.Add(path + SceneEnding, Pace.Gradual) : Scene.Load(path + SceneEnding, Pace.Gradual);

    /// <summary>Switches to a scene by its name, behind a loading view.</summary>
    public void LoadSceneAsync(string name, SceneLoading.LoadingType loadingType)
        => LoadSceneAsyncWithBundlePath(SceneFolder + name, name);
}
