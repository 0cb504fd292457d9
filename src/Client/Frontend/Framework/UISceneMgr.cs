using System.Collections;
using Sideline;

/// <summary>Switches between the scenes of the game.</summary>
public partial class UISceneMgr
{
    private const string SceneEnding = ".scene";
    private const string SceneFolder = "assets/zanralobby/scene/";

    private const string ViewPath = "assets/zanralobby/res2/prefabs/SceneLoading.prefab";

    private SceneLoading? _view;

    public static UISceneMgr instance { get; } = new();

    /// <summary>What covers the screen between two scenes.</summary>
    private SceneLoading? View
    {
        get
        {
            if (_view == null)
            {
                _view = AssetBundleLoader.LoadPrefab(ViewPath)?.Copy<SceneLoading>();
                _view.OrNull()?.Object.Persist();
            }

            return _view;
        }
    }

    /// <summary>Loads a scene from its bundle in place of the others, or beside them.</summary>
    public Sideline.SceneLoading LoadSceneWithBundlePath(string path, string name, bool isAdded = false)
        => isAdded ? Scene.Add(path + SceneEnding) : Scene.Load(path + SceneEnding);

    /// <summary>The same across frames.</summary>
    public Sideline.SceneLoading LoadSceneAsyncWithBundlePath(string path, string name, bool isAdded = false)
        => isAdded ? Scene.Add(path + SceneEnding, Pace.Gradual) : Scene.Load(path + SceneEnding, Pace.Gradual);

    /// <summary>Switches to a scene by its name, behind a loading view.</summary>
    /// <param name="name">The scene.</param>
    /// <param name="loadingType">What is seen meanwhile.</param>
    /// <param name="onLoading">Told in every frame how far it is, from 0 to 1.</param>
    /// <param name="onLoaded">Called when the scene stands.</param>
    /// <param name="beforeLoad">Called first.</param>
    public void LoadSceneAsync(
        string name,
        SceneLoading.LoadingType loadingType,
        Action<float>? onLoading = null,
        Action? onLoaded = null,
        Action? beforeLoad = null)
    {
        beforeLoad?.Invoke();
        Sideline.SceneLoading loading = LoadSceneAsyncWithBundlePath(SceneFolder + name, name);
        if (View is { } view)
        {
            view.Object.Active = true;
            view.SetLoadingType(loadingType);
            view.SetProgress(0.5f);
            view.Run(Cover(view, loading, onLoading, onLoaded));
        }
    }

    private static IEnumerator Cover(SceneLoading view, Sideline.SceneLoading loading, Action<float>? onLoading, Action? onLoaded)
    {
        while (!loading.IsDone)
        {
            view.SetProgress(MathF.Max(0.5f, loading.Progress / 1.2f));
            onLoading?.Invoke(loading.Progress);
            yield return null;
        }

        // Last, because a view that rests ends its routines.
        onLoaded?.Invoke();
        view.Object.Active = false;
    }
}
