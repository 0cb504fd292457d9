using Sideline;

/// <summary>Brings the screen of the lessons into their scene.</summary>
public sealed class BasicTrainingUIAdd : Component
{
    private const string Screen = "Assets/ZanraGame/Res/UIResources/Prefabs/BasicTraining.prefab";

    protected override void OnCreated() => AssetBundleLoader.LoadPrefab(Screen)?.Copy();
}
