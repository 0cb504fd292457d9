using Sideline;

/// <summary>Brings the menu of the skill training and the editor of the controls into its scene.</summary>
public sealed class TrainingUIAdd : Component
{
    private const string Menu = "Assets/ZanraGame/Res/UIResources/Prefabs/Training.prefab";
    private const string Editor = "Assets/ZanraGame/Res/UIResources/Prefabs/Button DIY.prefab";

    protected override void OnCreated()
    {
        AssetBundleLoader.LoadPrefab(Menu)?.Copy();
        AssetBundleLoader.LoadPrefab(Editor)?.Copy();
    }
}
