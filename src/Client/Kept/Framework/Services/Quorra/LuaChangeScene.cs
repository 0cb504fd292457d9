namespace Quorra;

/// <summary>Lets scripts switch scenes.</summary>
public static class LuaChangeScene
{
    /// <summary>Goes to a scene behind a loading view.</summary>
    public static void OnChangeScene(string scene, int type)
        => UISceneMgr.instance.LoadSceneAsync(scene, (SceneLoading.LoadingType)type);
}
